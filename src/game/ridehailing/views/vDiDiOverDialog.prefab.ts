import { windowDialog } from '@/kit/screens';
import { card, icon, mainButton, row, rule, say, space, text } from '@/kit/words';

const line = <const N extends string>(which: string, says: string, field: N, big = false) =>
  row([icon(which, 30), say(says, big ? 'name' : 'body'), space(), text(field, big ? 'bigNumber' : 'number')], { gap: 10, width: 380 });

export default windowDialog({ title: '小滴出行收益', closable: false, width: 460, keeper: { who: 'CarRentKeeper', says: '辛苦了。水在桌上。' } }, [
  card(
    [
      line('busts-in-silhouette', '本次完成订单数：', 'labelFinishOrderNum'),
      line('coin', '本次订单收益：', 'labelOrderIncome'),
      line('fuel-pump', '加油花费：', 'labelFuelCost'),
      line('police-car-light', '违规扣除：', 'labelFine'),
      line('key', '租车：', 'labelRent'),
      rule(380),
      line('money-bag', '本次总收益：', 'labelIncome', true),
      text('labelHour', 'note', { width: 380 }),
    ],
    { gap: 10, width: 420 },
  ),
  mainButton('buttonOk', '确定', { width: 200, height: 58 }),
]);
