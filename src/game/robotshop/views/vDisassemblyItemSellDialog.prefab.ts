import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '卖零件',
  { who: 'NPCJiqirenXiaoGuang', says: '哔哔--（它说，螺丝也有螺丝的价钱）', at: 'warehouse' },
  { says: '口袋里没有零件。旧货里有。', missing: 'gear', at: 'street', leads: '去收旧货', to: 'NPCRepair' },
);
