import { rows } from '@/cfg';
import type { InfluenceGoodsRow } from '@/game/cataclysm/rows';

type Good = readonly [itemId: number, amount: number, weight: number];
const [ALWAYS, KNOWN, ESTEEMED] = ['', 'INFLUENCE>=350', 'INFLUENCE>=700'];

// Free goods for the player: a lunch and some building material. Five of them together sell for the price of a bus ticket. Players with much
// influence get better things.
const table: readonly (readonly [condition: string, bMust: boolean, goods: readonly Good[]])[] = [
  [
    ALWAYS,
    true,
    [
      [104_001_001, 6, 0],
      [10_002_115, 3, 0],
    ],
  ],
  [
    ALWAYS,
    false,
    [
      [104_001_104, 1, 10],
      [104_001_605, 2, 10],
      [104_001_603, 2, 10],
      [104_001_010, 3, 10],
      [104_001_008, 2, 10],
      [104_001_102, 1, 10],
      [104_001_401, 2, 10],
      [104_001_803, 2, 10],
      [104_003_105, 2, 10],
      [104_003_108, 1, 10],
      [104_003_013, 1, 10],
      [104_003_111, 1, 10],
      [10_002_118, 1, 10],
      [10_002_121, 2, 10],
    ],
  ],
  [
    KNOWN,
    false,
    [
      [10_002_116, 2, 12],
      [104_001_501, 2, 12],
      [104_001_018, 1, 12],
    ],
  ],
  [
    ESTEEMED,
    false,
    [
      [104_001_016, 1, 14],
      [104_001_802, 1, 14],
      [115_000_004, 1, 8],
    ],
  ],
];

export default rows(
  'influence_goods_db',
  'slot1',
  table.flatMap(([condition, bMust, goods], i) =>
    goods.map(([itemId, amount, weight], n): InfluenceGoodsRow => ({ id: 100 * (i + 1) + n + 1, condition, bMust, weight, item: [itemId, amount] })),
  ),
);
