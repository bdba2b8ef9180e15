/*
 * Sets up the sell grid with its keeper and its text for having nothing to sell.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '稀罕物',
  { who: 'NPCRecycleWife', says: '这个我不称，我猜。', face: 'smile' },
  { says: '都是普通石头，一颗稀罕的也没有。', missing: 'gem-stone', at: 'woods', leads: '去桃源', to: 'BuildingPeachGarden' },
);
