import { titleNeeds } from '#content/goods/titles';
import { rows } from '@/cfg';

/** Experience to the first titles: each of somebody's first shifts brings something new. */
const FIRST_NEEDS = [60, 200, 330, 600];
/**
 * Who is better gets more for each table, carries more, finds it sooner on the belt, and looks after more tables: also for slow hands each title
 * brings more than the last.
 */
const titles: [name: string, hours: number, add: number, pays: number, carries: number, pace: number, tables: number, word: string][] = [
  ['端盘新手', 2, 1, 1, 6, 0.7, 3, ''],
  ['跑堂小工', 2, 1, 1.1, 7, 0.68, 4, '升了？我这碗面还没坨呢。'],
  ['跑堂熟手', 2, 1, 1.2, 8, 0.55, 5, '老板说你熟了。放心，不是锅里那种熟。'],
  ['四盘好手', 2, 1, 1.24, 8, 0.54, 5, '一手四盘！另一只手，记得给我端面。'],
  ['八盘高手', 2, 1, 1.28, 9, 0.53, 5, '八个盘子！远看像棵树，近看还是你。'],
  ['端汤稳手', 2, 1, 1.32, 9, 0.52, 5, '汤一滴没洒。桌布头一回放假。'],
  ['大堂红人', 1.75, 1, 1.36, 10, 0.5, 5, '今天有人进门不问菜，先问你在不在。'],
  ['跑堂师傅', 1.75, 1, 1.4, 10, 0.46, 6, '叫师傅了。师傅，我的面。'],
  ['端菜宗师', 1.75, 1.25, 1.45, 11, 0.43, 6, '厨子说，菜是他炒的，香是你端出来的。'],
  ['永兴第一端', 1.75, 1.25, 1.5, 12, 0.4, 6, '第一了。往后比你稳的，只有桌子。'],
];
/** So much longer each table more lets guests wait: whoever is served in his turn still pays the full price. The first have time for a beginner. */
const PATIENCE = { each: 0.46, least: 4 };

// A shift begins until 19:00, so that it is over when the day is.
export default rows(
  'plate_titlte_db',
  'common',
  titles.map(([name, workUseTime, add, pays, baseAmount, dishPace, tables, word], i) => ({
    id: i + 1,
    name,
    levelUpNeedExp: FIRST_NEEDS[i] ?? titleNeeds[i]!,
    openStartTime: 10,
    openEndTime: 19,
    workUseTime,
    full: -6,
    health: -2,
    add,
    pays,
    baseSpeed: 150 + 9 * i,
    baseAmount,
    dishPace,
    tables,
    patience: PATIENCE.each * Math.max(PATIENCE.least, tables),
    word,
  })),
);
