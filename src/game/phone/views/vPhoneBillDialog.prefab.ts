/*
 * Lays out the evening bill inside the phone: the purse and today's figures on top, a scrolling
 * list of lines, then the buttons that settle it. The helpers build node and label names from a
 * person's key such as `Ma`, and vPhoneBillDialog.ts builds the same names again to fill or hide
 * each line. A name changed here must therefore change there too. The dialog class also takes its
 * typed fields from the type of the default export.
 */
import { scroll } from '@/kit/fields';
import { PHONE_PAGE, phonePage } from '@/kit/phoneApp';
import { phoneBody } from '@/kit/phoneBody';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, mainButton, plainButton, row, say, text } from '@/kit/words';

/**
 * Grows to fill the line, which pushes the amount after it to the right end.
 */
const left = { gap: 8, grow: 1 } as const;
/** A line of the bill. A whole family needs seven, which can be read without scrolling. */
const line = { row: true, width: 280, height: 33, padding: { left: 12, right: 12, top: 0, bottom: 0 } } as const;
/**
 * Marks money that leaves the purse; wages keep the colour of their text style.
 */
const owed = { color: color.tomatoDark } as const;

/**
 * `const N` keeps the literal name, such as 'labelPriceMa', in the type of the result; a plain
 * string type would lose it.
 */
const note = <const N extends string>(says: string, field: N) => row([say(says, 'note'), text(field, 'note')], { gap: 4 });

/**
 * The minus sign is fixed here, so the dialog sets a bare number: 50 is shown as -50. In
 * `foodLine` the dialog's own string brings the sign.
 */
const takes = <const N extends string>(field: N) => row([say('-', 'number', owed), text(field, 'number', owed)], { gap: 0 });

/** A line with a person's food and its price. */
const foodLine = <const N extends string>(who: N, says: string) =>
  group(
    `nodeFoodPay${who}`,
    bubble('card', [row([say(says, 'label'), note('吃掉', `labelFoodPay${who}`)], left), text(`labelFoodPay${who}2`, 'number', owed)], line),
  );
/**
 * Wage and overtime are separate groups, so that overtime can be hidden alone. For 'Ma' the
 * overtime amount is `labelPriceMaExtra2`.
 */
const workLines = <const N extends string>(who: N) =>
  [
    group(
      `nodeTransfer${who}`,
      bubble(
        'cardDone',
        [row([text(`labelWorkDesc${who}`, 'label'), note('转账', `labelPrice${who}`)], left), text(`labelPrice${who}2`, 'number')],
        line,
      ),
    ),
    group(
      `nodeOverTime${who}`,
      bubble(
        'cardDone',
        [row([say('加班费', 'label'), note('转账', `labelPrice${who}Extra`)], left), text(`labelPrice${who}Extra2`, 'number')],
        line,
      ),
    ),
  ] as const;

/**
 * Shared by the two wide buttons, which are never shown together.
 */
const button = { width: 276, height: 48 } as const;

/** The family's bill, shown every evening. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeRoot',
    phoneBody([
      area({ ...PHONE_PAGE, x: 0, y: 2 }, [
        phonePage({ title: '掌心钱包', tint: color.gem, gap: 8 }, [
          row([icon('coin', 30), text('labelRestMoney', 'bigNumber')], { gap: 8 }),
          row([say('今天挣了', 'note'), text('labelTodayIncome', 'number'), say('花了', 'note'), text('labelTodayExpend', 'number')], { gap: 8 }),
          scroll('scrollBill', { width: 288, height: 236, grow: 1, gap: 4, items: 'center', padding: 2 }, [
            group('nodeRent', bubble('card', [row([say('今晚的房租', 'label')], left), takes('labelPrice1')], line)),
            group('nodeHousingLoan', bubble('card', [row([text('labelRestPeriod', 'label')], left), takes('labelPrice2')], line)),
            group('nodeRepayLoan', bubble('card', [row([say('下一期房贷', 'label')], left), text('labelRepayLoan', 'note')], line)),
            ...workLines('Ma'),
            ...workLines('Fa'),
            foodLine('Ma', '妈妈的午饭'),
            foodLine('Fa', '爸爸的午饭'),
            foodLine('Sister', '小禾的午饭'),
            group('nodeFamily', bubble('card', [row([text('labelFamily', 'label')], left), text('labelFamilyIncome', 'number')], line)),
          ]),
          mainButton('buttonOk', '知道了', button),
          mainButton('buttonRepayment', '付清', button),
          group(
            'nodeNoPay',
            column(
              [
                say('口袋里不够付今天的账', 'note', owed),
                row([plainButton('buttonNoRepay', '先不付', { width: 134 }), mainButton('buttonAd', '请他免一天', { width: 142, size: 17 })], {
                  gap: 6,
                }),
              ],
              {
                gap: 4,
              },
            ),
          ),
        ]),
      ]),
    ]),
  ),
]);
