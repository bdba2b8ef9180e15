import { amountPicker } from '@/kit/fields';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, image, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
/** One kind of crops in the drum. */
const slot = <const N extends (typeof SLOTS)[number]>(n: N) =>
  area({ width: 62, height: 58 }, [
    bubble('card', [], { width: 60, height: 56, x: 0, y: 0 }),
    group(
      `nodePut${n}`,
      area({ width: 60, height: 56 }, [image(`putIcon${n}`, 34, { x: 0, y: 6 }), text(`putAmount${n}`, 'number', { size: 15, x: 0, y: -18 })]),
      {
        x: 0,
        y: 0,
      },
    ),
  ]);

export default windowDialog({ title: '种子合成', width: 900, row: true, gap: 14, keeper: { who: 'Agronomist', says: '谁先进去？一个一个来。' } }, [
  inset([say('背包里的菜', 'label'), list('nodeListSelect', { width: 168, height: 270, cell: [84, 84], columns: 2, gap: -4 })], {
    width: 190,
    gap: 6,
    padding: 10,
  }),
  column(
    [
      row(
        [
          image('spriteSelectIcon', 52),
          column([text('labelSelectName', 'name'), row([say('选择数量：', 'note'), text('labelSelectAmount', 'number')], { gap: 0 })], {
            gap: 0,
            items: 'start',
          }),
        ],
        {
          gap: 12,
          height: 60,
        },
      ),
      row([text('labelMin', 'note'), amountPicker('picker', { width: 300, onKnob: true }), text('labelMax', 'note')], { gap: 6 }),
      plainButton('buttonPut', '放进去', { width: 130, height: 46 }),
      group(
        'nodePutItems',
        column([row([slot(1), slot(2), slot(3), slot(4), slot(5)], { gap: 4 }), row([slot(6), slot(7), slot(8), slot(9), slot(10)], { gap: 4 })], {
          gap: 4,
        }),
      ),
      row([say('已放入种类：', 'note'), text('labelPutAmount', 'number'), say('10', 'note')], { gap: 0 }),
    ],
    { gap: 8, width: 372 },
  ),
  column(
    [
      inset(
        [
          area({ width: 230, height: 24 }, [
            group('nodeTitle', say('大概会出来', 'label'), { x: 0, y: 0 }),
            group('nodeTitleProcessing', say('正在里头翻身……', 'label', { color: color.leafDark }), { x: 0, y: 0 }),
          ]),
          list('nodeListPre', { width: 231, height: 196, cell: [75, 75], columns: 3, gap: 0 }),
        ],
        { width: 250, gap: 6, padding: 8 },
      ),
      area({ width: 190, height: 58 }, [mainButton('buttonStart', '摇一摇', { width: 180, height: 56, x: 0, y: 0 })]),
    ],
    { gap: 12 },
  ),
]);
