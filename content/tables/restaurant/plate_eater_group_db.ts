import { rows } from '@/cfg';
import type { Demand, PlateEaterGroupRow } from '@/game/restaurant/rows';

const [greens, tofu, dumplings, noodles, fish, chicken] = [1, 2, 3, 4, 5, 6];

/** How often they come, how long they wait, and what each of them wants. */
const groups: [weight: number, waitTime: number, demand1: Demand, demand2?: Demand][] = [
  // 一个人, 一碗面
  [
    10,
    45,
    [
      [noodles, 1, 1],
      [greens, 0, 1],
    ],
  ],
  [8, 45, [[dumplings, 1, 2]]],
  // 省着吃的和不省的
  [
    10,
    50,
    [
      [greens, 1, 1],
      [tofu, 0, 1],
    ],
    [[fish, 1, 1]],
  ],
  [
    10,
    50,
    [[noodles, 1, 1]],
    [
      [dumplings, 1, 1],
      [greens, 0, 1],
    ],
  ],
  [8, 55, [[chicken, 1, 1]], [[tofu, 1, 2]]],
  [
    6,
    55,
    [
      [fish, 1, 1],
      [greens, 1, 1],
    ],
    [[chicken, 1, 1]],
  ],
  [8, 40, [[tofu, 1, 1]], [[noodles, 1, 1]]],
];

export default rows('plate_eater_group_db', 'common', [
  ...groups.map(([weight, waitTime, demand1, demand2 = []], i): PlateEaterGroupRow => ({ id: i + 1, type: 0, weight, waitTime, demand1, demand2 })),
  {
    id: 101,
    type: 1,
    weight: 4,
    waitTime: 70,
    demand1: [
      [fish, 2, 3],
      [tofu, 2, 3],
    ],
    demand2: [],
  },
  {
    id: 102,
    type: 1,
    weight: 4,
    waitTime: 70,
    demand1: [
      [dumplings, 3, 4],
      [chicken, 1, 2],
    ],
    demand2: [],
  },
]);
