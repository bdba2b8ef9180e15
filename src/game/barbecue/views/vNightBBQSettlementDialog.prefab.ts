/*
 * Lays out the bill of the night: a singer on the left, and on the right the income, two counts, a
 * comment and one button. The labels whose names are given here start without figures, and the
 * dialog class fills them through those names when it opens.
 */
import { windowDialog } from '@/kit/screens';
import { area, column, image, inset, mainButton, price, row, say, text } from '@/kit/words';

/**
 * The const type parameter keeps the field's name as a literal, so `labelSellAmount` stays a typed
 * member of the dialog class instead of a plain string.
 */
const line = <const C extends string>(says: string, count: C, unit: string) =>
  row([say(says, 'title', { width: 120 }), row([text(count, 'number', { size: 22 }), say(unit, 'label')], { gap: 6 })], { width: 300, spread: true });

export default windowDialog(
  {
    title: '收摊了',
    width: 640,
    closable: false,
    row: true,
    gap: 22,
    padding: { left: 26, right: 26, top: 46, bottom: 26 },
  },
  [
    area({ width: 150, height: 236 }, [image('spriteSinger', { width: 132, height: 216 }, { path: 'game/barbecue/singer', x: 0, y: 0 })]),
    column(
      [
        inset(
          [
            row([say('总营业额：', 'title'), price('labelIncome', { big: true })], { width: 300, spread: true }),
            text('labelPaidLast', 'label', { width: 312 }),
            say('今天晚上你一共：', 'label'),
            line('卖出烧烤：', 'labelSellAmount', '份'),
            line('教育他人：', 'labelHitAmount', '次'),
          ],
          { width: 340, gap: 8, padding: 14, items: 'start' },
        ),
        row([say('评价：', 'title'), text('labelComment', 'body', { width: 280 })], { gap: 4, items: 'start' }),
        mainButton('buttonOk', '收钱收摊', { width: 200, height: 56 }),
      ],
      { gap: 12 },
    ),
  ],
);
