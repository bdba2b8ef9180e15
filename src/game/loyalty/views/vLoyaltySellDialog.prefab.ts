/*
 * Supplies the shared selling grid with this shop's words and picture.
 */
import { sellGrid } from '@/kit/sellGrid';

export default sellGrid(
  '旧东西换积分',
  { who: 'p12', face: 'talk', says: '舍不得就再想想，想通了就是积分。' },
  { says: '翻了两遍，没有一样是多余的。', missing: 'wrapped-gift', at: 'street', leads: '去捡点什么', to: 'BuildingRecycle' },
  'star',
);
