import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, row, say, text, touchable } from '@/kit/words';

/** A card on the list of foods to offer: name, price, profit and portions left. */
export const foodCell = touchable(
  'buttonFood',
  area({ width: 176, height: 110 }, [
    bubble('card', [], { width: 172, height: 106, x: 0, y: 0 }),
    group('nodeSelected', bubble('cardOn', [], { width: 172, height: 106 }), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', { width: 48, height: 48 }, { x: -54, y: 16 }),
    group(
      'nodeOption',
      area({ width: 176, height: 110 }, [
        column(
          [
            text('labelName', 'title', { width: 100, overflow: 'shrink' }),
            row([icon('coin', 18), text('labelPrice', 'number'), say('/份', 'note')], { gap: 2 }),
            row(
              [
                group('nodePriceUp', say('赚', 'note', { color: color.tomatoDark, size: 14 })),
                group('nodePriceDown', say('亏', 'note', { color: color.leafDark, size: 14 })),
                text('labelProfit', 'number', { size: 15 }),
              ],
              { gap: 2 },
            ),
          ],
          { x: 30, y: 12, gap: 0, items: 'start', width: 108 },
        ),
        row([say('还有', 'note'), text('labelRestAmount', 'number', { size: 15 }), say('份', 'note')], { x: -44, y: -33, gap: 2 }),
      ]),
      { x: 0, y: 0 },
    ),
    group(
      'nodeLock',
      column(
        [
          area({ width: 52, height: 48 }, [image('spriteTeacher', 46, { x: 0, y: 0 }), icon('locked', 22, { x: 20, y: -13 })]),
          text('labelLockedName', 'title', { width: 104, textAlign: 'center', overflow: 'shrink' }),
          say('还没学会', 'note'),
        ],
        { gap: 0 },
      ),
      { x: 30, y: 0, hidden: true },
    ),
  ]),
);
