import { titleNeeds } from '#content/goods/titles';
import { rows } from '@/cfg';

/** Who is better finishes sooner, carries more, finds it on the belt, and looks after more tables: also for slow hands each title brings more than the last. */
const titles: [name: string, hours: number, add: number, carries: number, pace: number, tables: number][] = [
  ['端盘新手', 2, 1, 6, 0.7, 4],
  ['跑堂小工', 2, 1, 7, 0.62, 4],
  ['跑堂熟手', 2, 1, 7, 0.59, 4],
  ['一手四盘', 1.75, 1, 8, 0.5, 5],
  ['两手八盘', 1.75, 1, 9, 0.46, 5],
  ['不洒汤的', 1.5, 1.15, 9, 0.43, 5],
  ['大堂红人', 1.5, 1.15, 10, 0.4, 5],
  ['跑堂师傅', 1.5, 1.2, 10, 0.36, 6],
  ['端菜宗师', 1.25, 1.2, 11, 0.33, 6],
  ['永兴第一端', 1.25, 1.25, 12, 0.3, 6],
];
/** So much longer each table more lets guests wait: whoever is served in his turn still pays the full price. */
const PATIENCE = 0.46;

// A shift begins until 19:00, so that it is over when the day is.
export default rows(
  'plate_titlte_db',
  'common',
  titles.map(([name, workUseTime, add, baseAmount, dishPace, tables], i) => ({
    id: i + 1,
    name,
    levelUpNeedExp: titleNeeds[i]!,
    openStartTime: 10,
    openEndTime: 19,
    workUseTime,
    full: -6,
    health: -2,
    add,
    baseSpeed: 150 + 9 * i,
    baseAmount,
    dishPace,
    tables,
    patience: PATIENCE * tables,
  })),
);
