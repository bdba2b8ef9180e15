import { inPlace, standing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, icon, inset, mainButton, price, row, say, text } from '@/kit/words';

const line = <const N extends string>(which: string, says: string, field: N) =>
  row([row([icon(which, 26), say(says, 'label')], { gap: 8 }), text(field, 'number')], { width: 280, spread: true });

export default windowDialog({ title: '卖猪账单', closable: false, width: 640, row: true, gap: 18 }, [
  inPlace(
    'fields',
    area({ width: 200, height: 274 }, [
      standing('keeper', { who: 'VillageHead', says: '数好了！没数错！', face: 'happy' }, { width: 180, widest: 170, x: 0, y: -33 }),
    ]),
    { width: 216, height: 290 },
  ),
  column(
    [
      inset(
        [
          line('clipboard', '完成订单', 'labelOrders'),
          line('pig-face', '卖出', 'labelSold'),
          line('dashing-away', '跑掉', 'labelLost'),
          line('balance-scale', '一共', 'labelWeight'),
          line('cut-of-meat', '肥瘦加减', 'labelMeat'),
        ],
        { width: 316, gap: 9, padding: 16 },
      ),
      row([say('到手', 'name'), price('labelTotal', { big: true })], { gap: 12 }),
      mainButton('buttonSure', '收钱', { width: 180, height: 56 }),
    ],
    { gap: 14 },
  ),
]);
