import { noteLine } from '@/kit/words';
import { deliveryNote } from '../workshop/deliveryNote';

export default deliveryNote(
  '瓷砖结账',
  { who: 'FactoryHead', says: '四行字，一行都不能少。' },
  [noteLine('材料成本：', 'labelTotalCost'), noteLine('出售金额:', 'labelSellPrice'), noteLine('次品罚款:', 'labelFine')],
  '最终利润：',
);
