import { windowDialog } from '@/kit/screens';
import { area, group, icon, image, inset, mainButton, row, say, text } from '@/kit/words';

/** A workshop to enter, or the turnover that it still needs, and its terms. During the rebuilding: its pay, and who waits for its goods. */
const workshop = <const N extends 1 | 2 | 3>(n: N) =>
  inset(
    [
      text(`labelName${n}`, 'name'),
      image(`spriteIcon${n}`, 76),
      area({ width: 214, height: 46 }, [
        group(`nodeNeed${n}`, row([say('流水:', 'label'), text(`labelProgress${n}`, 'number')], { gap: 6 }), { x: 0, y: 12 }),
        text(`labelTerms${n}`, 'note', { width: 214, textAlign: 'center', x: 0, y: 0 }),
      ]),
      area({ width: 190, height: 58 }, [
        mainButton(`button${n}`, '选 择', { width: 150, height: 54, x: 0, y: 0 }),
        group(`nodeLock${n}`, row([icon('locked', 26), say('上一车间达到指定流水开启', 'note', { width: 152 })], { gap: 8 }), { x: 0, y: 0 }),
      ]),
    ],
    { width: 234, height: 266, gap: 10, padding: 12 },
  );

export default windowDialog(
  { title: '建材厂', width: 780, row: true, gap: 14, keeper: { who: 'FactoryHead', says: '三个车间，三种脾气。挑一个。', face: 'smile' } },
  [workshop(1), workshop(2), workshop(3)],
);
