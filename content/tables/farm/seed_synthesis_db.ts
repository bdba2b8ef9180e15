/*
 * Lists the crop mixtures and the drop pool that each one leads to.
 */
import { cropOf } from '#content/goods/crops';
import { rows } from '@/cfg';

/**
 * Shared with drop_db.ts, so that recipe and pool can't drift apart.
 */
export const POOLS = { gold: 711_001_001, late: 711_001_002, fruit: 711_001_003 };

/**
 * Four 番茄 and four 黄瓜 have the lowest ratio, 0.3, and lead to golden crops.
 */
export default rows('seed_synthesis_db', 'common', [
  {
    id: 1,
    combination: [
      [cropOf('白菜').itemId, 3],
      [cropOf('萝卜').itemId, 3],
    ],
    successRatio: 0.5,
    dropId: POOLS.late,
  },
  {
    id: 2,
    combination: [
      [cropOf('草莓').itemId, 2],
      [cropOf('葡萄').itemId, 2],
    ],
    successRatio: 0.6,
    dropId: POOLS.fruit,
  },
  {
    id: 3,
    combination: [
      [cropOf('番茄').itemId, 4],
      [cropOf('黄瓜').itemId, 4],
    ],
    successRatio: 0.3,
    dropId: POOLS.gold,
  },
]);
