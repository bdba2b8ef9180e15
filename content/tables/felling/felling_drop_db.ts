/*
 * Numbers the finds from 1 by their place in the list. `felling_tree_db` refers to these numbers,
 * so new items belong at the end.
 */
import { rows } from '@/cfg';

const [CONE, SHIITAKE, OYSTER, PINE_MUSHROOM, WOOD, GOOD_WOOD] = [104_003_401, 5019, 5020, 5021, 10_200, 10_201];

export default rows(
  'felling_drop_db',
  'common',
  [CONE, SHIITAKE, OYSTER, PINE_MUSHROOM, WOOD, GOOD_WOOD].map((itemId, i) => ({ id: i + 1, item: [itemId, 1] as [number, number] })),
);
