import { noteLine } from '@/kit/words';
import { billLine } from '@/world/work/billLine';
import { deliveryNote } from '../workshop/deliveryNote';

export default deliveryNote(
  '木头结账',
  { who: 'FactoryHead', says: '木头归木头，刀钱归刀钱。' },
  [noteLine('卖出木头', 'labelSellPrice'), noteLine('锯木费用', 'labelCuttingPrice'), billLine('nodeAdded', '加成', 'labelAdded')],
  '结余',
);
