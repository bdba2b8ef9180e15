import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { blueButton, bubble, column, group, icon, inset, row, say, text } from '@/kit/words';

/** A column of the table; each entry is a line of its text. */
const lines = <const N extends string>(field: N, width: number, ink: number, textAlign: 'left' | 'right' = 'right') =>
  text(field, 'note', { width, textAlign, color: ink });
const head = (says: string, width: number, textAlign: 'left' | 'right' = 'right') => say(says, 'note', { size: 14, width, textAlign });

/** A row with a way to earn or spend money, and a button that leads there. */
const way = <const G extends string, const L extends string, const B extends string>(field: G, sign: string, label: L, button: B) =>
  group(
    field,
    bubble(
      'insetLight',
      [icon(sign, 30), text(label, 'note', { width: 728, textAlign: 'left' }), blueButton(button, '前往', { width: 92, height: 48 })],
      {
        row: true,
        width: 908,
        gap: 10,
        padding: { left: 14, right: 12, top: 7, bottom: 8 },
      },
    ),
  );

export default windowDialog({ title: '口袋里的钱', width: 944, gap: 8 }, [
  row(
    [
      group(
        'nodeDays',
        inset(
          [
            row([head('', 108, 'left'), head('挣了', 66), head('花了', 66)], { gap: 6 }),
            row([lines('labelDays', 108, color.ink2, 'left'), lines('labelEarned', 66, color.leafDark), lines('labelSpent', 66, color.ink)], {
              gap: 6,
            }),
          ],
          { width: 276, gap: 2, padding: 12 },
        ),
      ),
      inset(
        [head('钱是怎么来的', 228, 'left'), row([lines('labelSources', 156, color.ink, 'left'), lines('labelSums', 66, color.leafDark)], { gap: 6 })],
        { width: 252, gap: 2, padding: 12 },
      ),
      inset(
        [
          head('要付的钱', 332, 'left'),
          row([lines('labelDue', 104, color.ink2, 'left'), lines('labelToPay', 150, color.ink, 'left'), lines('labelOwed', 66, color.tomatoDark)], {
            gap: 6,
          }),
        ],
        { width: 356, gap: 2, padding: 12 },
      ),
    ],
    { gap: 12, items: 'start' },
  ),
  column(
    [
      way('nodeBest', 'hammer', 'labelBest', 'buttonBest'),
      way('nodeWish1', 'star', 'labelWish1', 'buttonWish1'),
      way('nodeWish2', 'star', 'labelWish2', 'buttonWish2'),
    ],
    {
      gap: 6,
    },
  ),
]);
