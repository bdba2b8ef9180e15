/*
 * Lays out the shop window. On the left are the player's points and the list of shelves; on the
 * right is a panel for the chosen good, with its icon, price, description, amount picker, total
 * cost and the button to exchange. The same panel also holds a hint for when nothing is chosen.
 * The texts and numbers are empty here and are filled by the dialog's class, which finds the parts
 * by their quoted names.
 */
import { amountPicker } from '@/kit/fields';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, icon, image, inset, mainButton, plainButton, price, row, say, space, text } from '@/kit/words';
import { KEEPER } from '../desk';

/**
 * One icon for all prices of the window, so that the balance, the price of a piece and the total
 * show the same currency.
 */
const POINTS = 'coin-classical-building';

/**
 * nodeItem and nodeNothing share the inset, and the dialog shows exactly one of them. The list's
 * cell size of 450 by 150 equals the size of a shelf in vMuseumShop and has to change together
 * with it. nodeRatio is a group of its own, because its button is shown for the blind box only.
 */
export default area({ width: 1024, height: 576 }, [
  windowDialog(
    {
      title: '积分兑换',
      keeper: { who: KEEPER, says: '积分不能吃，可是能换。', face: 'smile' },
      width: 852,
      height: 466,
      row: true,
      items: 'start',
      gap: 14,
    },
    [
      column(
        [
          row([say('手里的博物馆积分', 'note'), price('labelCoin', { coin: POINTS })], { gap: 10 }),
          list('nodeList', { width: 458, height: 362, cell: [450, 150], gap: 10, padding: 5 }),
        ],
        {
          gap: 6,
          items: 'start',
        },
      ),
      inset(
        [
          group(
            'nodeItem',
            column(
              [
                row(
                  [
                    bubble('insetLight', [image('spriteIcon', 64)], { width: 88, height: 88, padding: 12 }),
                    column(
                      [
                        text('labelName', 'name', { width: 196, overflow: 'shrink' }),
                        row([text('labelTag', 'note'), price('labelPrice', { coin: POINTS })], { gap: 12 }),
                      ],
                      {
                        gap: 6,
                        items: 'start',
                        width: 200,
                      },
                    ),
                  ],
                  { gap: 12 },
                ),
                text('labelDesc', 'label', { width: 300 }),
                group('nodeRatio', plainButton('buttonRatio', '盒里有什么', { width: 150, height: 42, size: 16 })),
                space(),
                amountPicker('amount', { width: 304, onKnob: true }),
                row([text('labelMin', 'note'), text('labelMax', 'note')], { width: 240, spread: true, align: 'start', padding: { left: 66 } }),
                row(
                  [
                    row([say('换', 'title'), text('labelBuy', 'title'), say('件', 'title')], { gap: 4 }),
                    price('labelCost', { big: true, coin: POINTS }),
                  ],
                  { width: 300, spread: true },
                ),
                mainButton('buttonConfirm', '兑换', { width: 300, height: 54 }),
              ],
              { gap: 7, items: 'start', height: 372, width: 306 },
            ),
          ),
          group('nodeNothing', column([icon('classical-building', 72), say('点一样，看看它值多少积分。', 'label')], { gap: 12 })),
        ],
        { width: 336, height: 396, padding: 12, justify: 'center' },
      ),
    ],
  ),
]);
