import { rows } from '@/cfg';
import type { MoveBrickBasketRow } from '@/game/bricks/rows';

type Demand = MoveBrickBasketRow['demand'];
type Basket = Omit<MoveBrickBasketRow, 'id'>;

/** Returns an ordinary basket of group `goup`. `weight`: how often it comes, compared with the others of the group. */
const waits = (goup: number, weight: number, ...demand: Demand): Basket => ({ goup, weight, type: 0, demand, timeRange: [60, 60] });
/** Seconds until a hurried basket leaves. Plain bricks are near, so one trip fills it; later loads are larger and come from farther away. */
const secondsOf = (goup: number): [number, number] => (goup < 4 ? [14, 18] : [35, 50]);
/** Returns a hurried basket: it pays double, and leaves when its time is over. */
const hurries = (goup: number, weight: number, ...demand: Demand): Basket => ({ goup, weight, type: 1, demand, timeRange: secondsOf(goup) });

const red = 1;
const paving = 2;
const tile = 3;

// Red bricks pay least, so from stage to stage fewer baskets want them. Mixed orders are rare, because they need planning and not speed.
const baskets: Basket[] = [
  // A basket pays only when it is full, and a newcomer carries three bricks: one load fills it.
  waits(1, 5, [red, 3, 3]),
  waits(1, 4, [red, 2, 2]),
  hurries(1, 1, [red, 3, 3]),
  waits(2, 4, [red, 3, 3]),
  waits(2, 5, [paving, 3, 3]),
  hurries(2, 1, [paving, 2, 3]),
  hurries(2, 1, [red, 3, 3]),
  waits(3, 5, [red, 3, 4]),
  waits(3, 5, [paving, 3, 4]),
  hurries(3, 1, [paving, 3, 3]),
  hurries(3, 1, [red, 3, 3]),
  waits(4, 5, [red, 3, 6]),
  waits(4, 3, [paving, 3, 5]),
  hurries(4, 1, [paving, 3, 4]),
  waits(5, 3, [red, 3, 6]),
  waits(5, 4, [paving, 3, 5]),
  waits(5, 1, [red, 2, 3], [paving, 2, 3]),
  hurries(5, 1, [paving, 2, 4]),
  waits(6, 1, [red, 4, 6]),
  waits(6, 5, [paving, 4, 6]),
  waits(6, 4, [tile, 3, 4]),
  hurries(6, 1, [paving, 3, 4]),
  waits(7, 2, [red, 5, 6]),
  waits(7, 4, [paving, 4, 6]),
  waits(7, 2, [tile, 3, 5]),
  hurries(7, 1, [paving, 4, 5]),
  waits(8, 7, [paving, 4, 6]),
  waits(8, 3, [tile, 3, 5]),
  hurries(8, 1, [paving, 4, 5]),
  waits(9, 6, [paving, 4, 6]),
  waits(9, 8, [tile, 5, 5]),
  waits(9, 1, [paving, 2, 3], [tile, 2, 3]),
  hurries(9, 1, [paving, 4, 5]),
  waits(10, 6, [paving, 5, 6]),
  waits(10, 6, [tile, 4, 6]),
  hurries(10, 1, [paving, 3, 5]),
];

export default rows(
  'move_brick_basket_db',
  'common',
  baskets.map((basket, i) => ({ id: i + 1, ...basket })),
);
