import { rows } from '@/cfg';
import type { DiversionStageRow } from '@/game/sorting/rows';

const LEFT = [1, 2, 3];
const ALL = [1, 2, 3, 4, 5, 6];
/** Number of kinds of parcels in each stage. */
const kinds = [1, 1, 1, 2, 2, 3, 4, 5, 6, 7];

/** The animal that rides on a parcel, for each stage. */
const riders: [who: string, icon: string][] = [
  ['猫', 'icon/cat'],
  ['小鸡', 'icon/hatching-chick'],
  ['鸭子', 'icon/duck'],
  ['刺猬', 'icon/hedgehog'],
  ['兔子', 'icon/rabbit'],
  ['树懒', 'icon/sloth'],
  ['浣熊', 'icon/raccoon'],
  ['水獭', 'icon/otter'],
  ['鹦鹉', 'icon/parrot'],
  ['孔雀', 'icon/peacock'],
];

/** Weights of groups of three, four and five parcels, and of waves of one to four groups. */
type Weights = [number, number, number];
type Waves = [number, number, number, number];

const stage = (
  id: number,
  minExp: number,
  maxExp: number,
  exits: number[],
  expressMoveSpeed: [number, number],
  [ThreeCarriageRatio, FourCarriageRatio, FiveCarriageRatio]: Weights,
  [OneEveryRoundRatio, TwoEveryRoundRatio, ThreeEveryRoundRatio, FourEveryRoundRatio]: Waves,
  waveInterval: [number, number],
  guideStoryId = 0,
): DiversionStageRow => ({
  id,
  minExp,
  maxExp,
  guideStoryId,
  totalExpressAmount: 24,
  statis: `sorting${id}`,
  expressMoveSpeed,
  ThreeCarriageRatio,
  FourCarriageRatio,
  FiveCarriageRatio,
  OneEveryRoundRatio,
  TwoEveryRoundRatio,
  ThreeEveryRoundRatio,
  FourEveryRoundRatio,
  goods: kinds.flatMap((since, i) => (since <= id ? i + 1 : [])),
  exits,
  waveInterval,
  goodsInterval: [3, 5],
  rider: riders[id - 1]!,
});

// In the first stage all groups come from the left, and from the second on from both sides. Then they get longer, faster and more.
const stages = [
  stage(1, 0, 99, LEFT, [70, 74], [8, 2, 0], [7, 3, 0, 0], [9, 11]),
  stage(2, 100, 379, ALL, [70, 76], [7, 3, 0], [5, 5, 0, 0], [10, 12], 309_002_010),
  stage(3, 380, 899, ALL, [70, 78], [6, 3, 1], [4, 6, 0, 0], [10, 13]),
  stage(4, 900, 1699, ALL, [72, 80], [6, 3, 1], [5, 5, 0, 0], [11, 14], 309_002_020),
  stage(5, 1700, 2819, ALL, [73, 82], [6, 3, 1], [5, 5, 0, 0], [11, 14]),
  stage(6, 2820, 4289, ALL, [74, 84], [5, 4, 1], [3, 5, 2, 0], [12, 15], 309_002_030),
  stage(7, 4290, 6139, ALL, [76, 86], [5, 4, 1], [3, 5, 2, 0], [12, 15]),
  stage(8, 6140, 8399, ALL, [78, 88], [5, 3, 2], [3, 4, 2, 0], [12, 15]),
  stage(9, 8400, 11_099, ALL, [80, 90], [5, 3, 2], [3, 5, 2, 0], [14, 17]),
  stage(10, 11_100, 1e9, ALL, [82, 90], [4, 4, 2], [3, 4, 3, 0], [15, 18]),
];

/** Added to the ids of the same stages with better pay. */
const WELL_PAID = 9999;

export default rows('diversion_stage_db', 'common', [
  ...stages,
  ...stages.map((row) => ({ ...row, id: row.id + WELL_PAID, guideStoryId: 0, statis: `${row.statis}gold` })),
]);
