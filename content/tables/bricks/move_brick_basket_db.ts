import { rows } from '@/cfg';
import type { MoveBrickBasketRow } from '@/game/bricks/rows';

type Demand = MoveBrickBasketRow['demand'];

/** The baskets of one stage: those that wait, and those that go again after so many seconds. Each with its weight. */
const group = (goup: number, waiting: [weight: number, ...Demand][], hurried: [weight: number, ...Demand][] = []): MoveBrickBasketRow[] =>
  [...waiting, ...hurried].map(([weight, ...demand], i) => {
    const type = i < waiting.length ? 0 : 1;
    return { id: goup * 10 + i, goup, weight, type, demand, timeRange: type ? [35, 50] : [60, 60] };
  });

const red = 1;
const paving = 2;
const tile = 3;

export default rows('move_brick_basket_db', 'common', [
  ...group(1, [
    [3, [red, 3, 5]],
    [2, [red, 4, 6]],
  ]),
  ...group(2, [[3, [red, 3, 6]]], [[1, [red, 3, 5]]]),
  ...group(
    3,
    [
      [4, [red, 3, 6]],
      [1, [red, 2, 3], [paving, 1, 2]],
    ],
    [[1, [red, 3, 5]]],
  ),
  ...group(
    4,
    [
      [3, [red, 3, 6]],
      [2, [red, 2, 3], [paving, 2, 3]],
    ],
    [[1, [red, 3, 5]]],
  ),
  ...group(
    5,
    [
      [2, [red, 4, 6]],
      [3, [red, 2, 3], [paving, 2, 3]],
    ],
    [[1, [paving, 2, 3]]],
  ),
  ...group(
    6,
    [
      [3, [red, 3, 6]],
      [3, [red, 2, 3], [paving, 2, 3]],
      [1, [red, 3, 4], [tile, 1, 1]],
    ],
    [[1, [paving, 2, 4]]],
  ),
  ...group(
    7,
    [
      [2, [red, 4, 6]],
      [3, [red, 2, 3], [paving, 2, 3]],
      [1, [red, 2, 3], [tile, 1, 2]],
    ],
    [[1, [paving, 3, 4]]],
  ),
  ...group(
    8,
    [
      [2, [red, 4, 6]],
      [3, [paving, 3, 5]],
      [1, [red, 2, 3], [tile, 1, 2]],
    ],
    [[1, [paving, 3, 4]]],
  ),
  ...group(
    9,
    [
      [4, [paving, 3, 6]],
      [1, [paving, 2, 3], [tile, 1, 2]],
    ],
    [[1, [paving, 3, 4]]],
  ),
  ...group(
    10,
    [
      [4, [paving, 4, 6]],
      [2, [paving, 2, 3], [tile, 1, 2]],
    ],
    [[1, [paving, 3, 5]]],
  ),
]);
