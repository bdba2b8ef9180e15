import { rows } from '@/cfg';
import type { MoveBrickBasketRow } from '@/game/bricks/rows';

const [red, paving, tile] = [1, 2, 3];

/**
 * Baskets for a crew are larger than those for a player alone. They have no time limit and pay nothing, because the bricks are counted in the
 * evening.
 */
const baskets: [goup: number, weight: number, ...demand: MoveBrickBasketRow['demand']][] = [
  [21, 3, [red, 6, 9]],
  [21, 1, [red, 10, 12]],
  [22, 3, [red, 6, 9]],
  [22, 2, [paving, 5, 8]],
  [23, 3, [red, 6, 9]],
  [23, 3, [paving, 5, 8]],
  [23, 2, [tile, 4, 7]],
];

export default rows(
  'move_brick_basket_db',
  'common',
  baskets.map(([goup, weight, ...demand], i) => ({ id: 708005001 + i, goup, weight, type: 0, demand, timeRange: [60, 60] })),
);
