/*
 * Sets the title, the seller's greeting and the empty-bucket texts of a selling grid.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '收海货',
  { who: 'NPCFishMan', says: '先过秤，再夸它。顺序不能反。' },
  { says: '桶是空的。海可不空。', missing: 'oyster', at: 'beach', leads: '去赶海', to: 'NPCFishMan' },
);
