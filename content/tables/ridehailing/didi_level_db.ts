import { rows } from '@/cfg';

/** The levels of drivers. On a higher one customers more often wait nearby and want to go farther. */
const levels: readonly [praiseNum: number, near: number[], far: number[]][] = [
  [0, [88, 101], [3, 8, 20, 101]],
  [3, [90, 101], [10, 20, 45, 101]],
  [9, [92, 101], [20, 40, 70, 101]],
  [18, [94, 101], [35, 60, 101]],
  [32, [96, 101], [55, 85, 101]],
  [50, [98, 101], [80, 101]],
];

export default rows(
  'didi_level_db',
  'common',
  levels.map(([praiseNum, startPlaceRatios, endPlaceRatios], i) => ({ id: i + 1, level: i + 1, praiseNum, startPlaceRatios, endPlaceRatios })),
);
