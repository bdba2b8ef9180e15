import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, mainButton, plainButton, price, richText, row, say, space, text } from '@/kit/words';

/** A kind of coupon: whether it is used, how many the player has, and what they save. */
const coupon = <const K extends 7 | 8 | 9>(kind: K) =>
  group(
    `nodeDiscount${kind}`,
    bubble(
      'card',
      [
        area({ width: 30, height: 30 }, [group(`nodeDiscount${kind}Select`, icon('check-mark-button', 30), { x: 0, y: 0 })]),
        richText(`richTextDiscount${kind}Desc`, 'label', { width: 250 }),
        space(),
        group(`nodeDiscount${kind}Value`, text(`labelDiscount${kind}Value`, 'number', { color: color.leafDark })),
      ],
      { row: true, width: 440, height: 46, gap: 8, padding: { left: 10, right: 14, top: 4, bottom: 4 } },
    ),
  );

export default windowDialog({ title: '订一辆车', width: 490, gap: 9, keeper: { who: 'CarSeller', says: '签这儿。手别抖，我的也在抖。' } }, [
  row(
    [
      image('spriteCar', { width: 150, height: 88 }),
      column([text('labelName', 'name'), row([say('原价', 'note'), price('labelPrice')], { gap: 8 })], { gap: 6, items: 'start' }),
    ],
    { gap: 18 },
  ),
  row(
    [
      plainButton('buttonSub', '−', { width: 60, height: 46 }),
      text('labelAmount', 'bigNumber', { width: 70, textAlign: 'center' }),
      plainButton('buttonAdd', '+', { width: 60, height: 46 }),
    ],
    { gap: 16 },
  ),
  coupon(7),
  coupon(8),
  coupon(9),
  row([say('手里', 'note'), price('labelMoney'), space(), say('实付', 'title'), price('labelDiscountPrice', { big: true })], { width: 430, gap: 10 }),
  mainButton('buttonPay', '付钱', { width: 220, height: 54 }),
]);
