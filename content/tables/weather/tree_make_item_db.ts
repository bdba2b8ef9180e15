import { rows } from '@/cfg';

const [CONE, LEAF, FEATHER] = [104003401, 104003402, 104003403];

export default rows('tree_make_item_db', 'common', [
  { id: 5010, partItems: [[5006, 9]], beMakeUnit: '朵', unit: '个' },
  { id: 103001001, partItems: [[FEATHER, 5]], beMakeUnit: '根', unit: '个' },
  // A potted plant, grown from 婷儿's seeds.
  {
    id: 104002008,
    partItems: [
      [9111, 5],
      [9115, 5],
    ],
    beMakeUnit: '粒',
    unit: '盆',
  },
  {
    id: 103001002,
    partItems: [
      [CONE, 5],
      [LEAF, 3],
    ],
    beMakeUnit: '个',
    unit: '串',
  },
]);
