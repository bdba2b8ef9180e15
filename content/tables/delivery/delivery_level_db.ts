import { rows } from '@/cfg';

/** Three-star reviews that are needed to leave each level. */
const needed = [6, 18, 40, 75, 125];
const titles = ['见习腿', '热汤信使', '不洒选手', '街巷活地图', '准点之光', '永兴风火轮'];

export default rows(
  'delivery_level_db',
  'common',
  titles.map((title, i) => ({ id: i + 1, title, evaluate: [[3, 3, needed[i - 1] ?? 0, needed[i] ?? -1]] })),
);
