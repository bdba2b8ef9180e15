import { rows } from '@/cfg';

/** The better a driver is spoken of, the nearer his next passenger waits, and the farther he wants to go. */
const levels: readonly [praiseNum: number, near: number[], far: number[]][] = [
  [0, [40, 60, 101], [5, 15, 35, 101]],
  [3, [48, 70, 101], [12, 28, 55, 101]],
  [9, [56, 80, 101], [20, 42, 75, 101]],
  [18, [64, 90, 101], [30, 60, 101]],
  [32, [72, 101], [40, 80, 101]],
  [50, [80, 101], [50, 101]],
];

export default rows(
  'didi_level_db',
  'common',
  levels.map(([praiseNum, startPlaceRatios, endPlaceRatios], i) => ({ id: i + 1, level: i + 1, praiseNum, startPlaceRatios, endPlaceRatios })),
);
