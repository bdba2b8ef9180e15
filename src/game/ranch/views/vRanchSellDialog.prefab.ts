/*
 * Sets the texts of the shared selling grid, also for an empty one.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '卖奶卖毛',
  { who: 'RanchOwner', says: '放这儿。……嗯，是花花它表妹的奶。' },
  { says: '一滴奶也没有。它们还在等我的手。', missing: 'glass-of-milk', at: 'fields', leads: '去牧场', to: 'BuildingRanchPlace' },
);
