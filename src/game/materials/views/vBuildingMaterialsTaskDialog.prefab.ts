import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area, column, group, image, inset, mainButton, row, say, text } from '@/kit/words';

/** A thing on the list, with the amount handed in. */
const demand = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `nodeDemand${n}`,
    row(
      [
        image(`spriteDemand${n}`, 52),
        column([text(`labelDemand${n}`, 'title'), bar(`bar${n}`, { width: 200, height: 14 })], { gap: 5, items: 'start' }),
        text(`labelProgress${n}`, 'number', { width: 76, textAlign: 'right' }),
      ],
      { gap: 14, width: 372 },
    ),
  );
const reward = <const N extends 1 | 2>(n: N) =>
  group(`nodeReward${n}`, row([image(`spriteReward${n}`, 34), text(`labelReward${n}`, 'number')], { gap: 5 }));

export default windowDialog({ title: '建材单子', width: 560, keeper: { who: 'FactoryHead', says: '有多少先给多少，我记着。' }, gap: 12 }, [
  text('labelFor', 'body', { width: 440, textAlign: 'center' }),
  inset([demand(1), demand(2), demand(3)], { width: 420, gap: 10, padding: 16 }),
  row([say('交齐了', 'label'), reward(1), reward(2)], { gap: 14 }),
  area({ width: 220, height: 60 }, [mainButton('buttonCommit', '交建材', { width: 210, height: 58, x: 0, y: 0 })]),
]);
