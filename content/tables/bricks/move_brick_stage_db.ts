import { rows } from '@/cfg';

const stage = { guideStoryId: 0, firstBuffShowTime: 15, buffRefreshInterval: 20, stageDuration: 150 };

// One stage a title. First only red bricks; then baskets that don't wait; paving from the third, tiles from the sixth.
export default rows('move_brick_stage_db', 'common', [
  { ...stage, id: 1, minExp: 0, maxExp: 99, productionLines: [1, 1], basketGroup: 1, basketAmount: 3, buffGroup: 1, statis: 'brick1' },
  {
    ...stage,
    id: 2,
    guideStoryId: 308_001_010,
    minExp: 100,
    maxExp: 379,
    productionLines: [1, 1],
    basketGroup: 2,
    basketAmount: 3,
    buffGroup: 1,
    statis: 'brick2',
  },
  {
    ...stage,
    id: 3,
    guideStoryId: 308_001_020,
    minExp: 380,
    maxExp: 899,
    productionLines: [1, 2],
    basketGroup: 3,
    basketAmount: 3,
    buffGroup: 1,
    statis: 'brick3',
  },
  { ...stage, id: 4, minExp: 900, maxExp: 1699, productionLines: [1, 2], basketGroup: 4, basketAmount: 4, buffGroup: 1, statis: 'brick4' },
  { ...stage, id: 5, minExp: 1700, maxExp: 2819, productionLines: [1, 2], basketGroup: 5, basketAmount: 4, buffGroup: 2, statis: 'brick5' },
  {
    ...stage,
    id: 6,
    guideStoryId: 308_001_030,
    minExp: 2820,
    maxExp: 4289,
    productionLines: [1, 2, 3],
    basketGroup: 6,
    basketAmount: 4,
    buffGroup: 2,
    statis: 'brick6',
  },
  { ...stage, id: 7, minExp: 4290, maxExp: 6139, productionLines: [1, 2, 3], basketGroup: 7, basketAmount: 5, buffGroup: 2, statis: 'brick7' },
  { ...stage, id: 8, minExp: 6140, maxExp: 8399, productionLines: [2, 2, 3], basketGroup: 8, basketAmount: 5, buffGroup: 2, statis: 'brick8' },
  { ...stage, id: 9, minExp: 8400, maxExp: 11099, productionLines: [2, 2, 3], basketGroup: 9, basketAmount: 5, buffGroup: 2, statis: 'brick9' },
  { ...stage, id: 10, minExp: 11100, maxExp: 1e9, productionLines: [2, 2, 3], basketGroup: 10, basketAmount: 6, buffGroup: 2, statis: 'brick10' },
]);
