/*
 * Gives the sales counter its title, its dealer and the words for having nothing to sell.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '批发市场',
  { who: 'p10', face: 'talk', says: '爱淘买多了，盲盒拆歪了，我半价收。' },
  { says: '这回一样也没买多。有点不习惯。', missing: 'shopping-bags', at: 'street', leads: '去摆摊处', to: 'BuildingStall' },
);
