/*
 * Lays out the result of a parking shift: two columns of counts, a dividing line, the pay and one
 * button. The texts are only named here; the dialog class fills them by those names once the
 * layout has loaded.
 */
import { windowDialog } from '@/kit/screens';
import { column, inset, mainButton, picture, row, rule, say, text } from '@/kit/words';

/**
 * The type parameter keeps the field's name as a literal, so the class can read it as a typed
 * member such as labelParked. Two rows of 236 and the gap of 26 make 498, just within the rule of
 * 500.
 */
const line = <const F extends string>(car: string, says: string, field: F) =>
  row([row([picture(`game/parking/${car}`, { width: 16, height: 26 }), say(says, 'label')], { gap: 10 }), text(field, 'number')], {
    width: 236,
    spread: true,
  });

/**
 * The right column has three counts against four on the left, so an empty label of height 26, as
 * tall as a car picture, fills its fourth row.
 */
export default windowDialog(
  { title: '停车场收工', width: 620, closable: false, gap: 14, keeper: { who: 'GuardChief', says: '车都在，人也都在。行。' } },
  [
    inset(
      [
        row(
          [
            column(
              [
                line('carTaxi', '停好的', 'labelParked'),
                line('carStripe', '送走的', 'labelExited'),
                line('carShell', '白跑一趟的', 'labelFailed'),
                line('carPlain', '碰了没人管', 'labelNotDeal'),
              ],
              { gap: 6 },
            ),
            column(
              [
                line('carOpen', '劝好了的', 'labelGood'),
                line('carLuggage', '没劝好的', 'labelBad'),
                line('carLids', '投诉你的', 'labelComplaint'),
                say('', 'label', { height: 26 }),
              ],
              { gap: 6 },
            ),
          ],
          { gap: 26 },
        ),
        rule(500),
        row([say('工资', 'title'), text('labelPay', 'bigNumber')], { gap: 18 }),
      ],
      { gap: 10, padding: 16 },
    ),
    mainButton('buttonSure', '下班', { width: 180, height: 56 }),
  ],
);
