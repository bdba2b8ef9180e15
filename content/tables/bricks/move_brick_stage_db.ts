import { rows } from '@/cfg';
import type { MoveBrickStageRow } from '@/game/bricks/rows';

const NOVICE_TOOLS = 1;
const ALL_TOOLS = 2;

/**
 * Returns the stage of a title; the first one is for the first shift only. 雷叔 brings tools after 10 seconds, and again 15 seconds after the last ones
 * were taken.
 */
const stage = (id: number, minExp: number, maxExp: number, productionLines: number[], basketAmount: number, guideStoryId = 0): MoveBrickStageRow => ({
  id,
  minExp,
  maxExp,
  guideStoryId,
  productionLines,
  basketGroup: id,
  basketAmount,
  hurryInterval: [26, 18, 18][id - 1] ?? 45,
  buffGroup: id < 5 ? NOVICE_TOOLS : ALL_TOOLS,
  firstBuffShowTime: 10,
  buffRefreshInterval: 15,
  stageDuration: id < 4 ? 70 : 75,
  statis: `brick${id}`,
});

// Hurried baskets are rare. From the second shift on there are paving bricks too, so that players look before they load. Then come larger baskets,
// and tiles from the sixth stage on.
export default rows('move_brick_stage_db', 'common', [
  stage(1, 0, 49, [1, 1], 2),
  stage(2, 50, 239, [1, 2], 2, 308_001_010),
  stage(3, 240, 899, [1, 2], 2, 308_001_020),
  stage(4, 900, 1699, [1, 2], 4),
  stage(5, 1700, 2819, [1, 2], 4),
  stage(6, 2820, 4289, [1, 2, 3], 5, 308_001_030),
  stage(7, 4290, 6139, [1, 2, 3], 5),
  stage(8, 6140, 8399, [2, 2, 3], 5),
  stage(9, 8400, 11_099, [2, 3, 3], 5),
  stage(10, 11_100, 1e9, [2, 3, 3], 6),
]);
