import type { AnyPiece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, card, column, group, image, mainButton, roundButton, row, say, text } from '@/kit/words';

const CELLS = [1, 2, 3, 4, 5, 6, 7, 8] as const;
type Cell = (typeof CELLS)[number];
/** One kind of goods: how much the player took, and what the helpers added. */
const cell = <const N extends Cell>(n: N) =>
  group(
    `nodeItem${n}`,
    card([image(`icon${n}`, 52), row([text(`selfAmount${n}`, 'number'), text(`helpAmount${n}`, 'number', { color: color.leafDark })], { gap: 4 })], {
      width: 112,
      height: 92,
      gap: 4,
      padding: 6,
    }),
  );
const sum = <const N extends string>(says: string, field: N, ink: number) =>
  row([say(says, 'label'), text(field, 'bigNumber', { color: ink })], { gap: 8 });

export default windowDialog({ title: '抢完了', width: 600, gap: 14, keeper: { who: 'Supermarket', says: '就剩我和猫了。猫不卖。' } }, [
  column([row([cell(1), cell(2), cell(3), cell(4)], { gap: 10, width: 478 }), row([cell(5), cell(6), cell(7), cell(8)], { gap: 10, width: 478 })], {
    gap: 10,
  }),
  row(
    [
      sum('你', 'labelMyAcount', color.ink),
      sum('帮手', 'labelAmount', color.leafDark),
      area({ width: 50, height: 50 }, [
        roundButton('buttonTip', 'red-question-mark', '', { size: 48, x: 0, y: 0 }),
        group(
          'nodeTip',
          bubble('toast', [say('帮手抢到的，路上吃掉一半多。', 'label', { color: color.white })], {
            padding: { left: 18, right: 18, top: 8, bottom: 12 },
          }),
          {
            x: 0,
            y: 50,
            hidden: true,
          },
        ) as AnyPiece & object,
      ]),
    ],
    { gap: 24 },
  ),
  mainButton('buttonOk', '推回家', { width: 180, height: 54 }),
]);
