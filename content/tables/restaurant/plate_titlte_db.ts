import { titleNeeds } from '#content/goods/titles';
import { rows } from '@/cfg';

/** Experience for the first titles: so little that each of the first shifts brings something new. */
const FIRST_NEEDS = [60, 200, 330, 600];
/**
 * With each title guests pay more, and the waiter carries more, finds dishes sooner and serves more tables. So each title also pays slow players more
 * than the last.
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
/**
 * Factor for the time that guests wait. `each`: for every open table, so that guests who are served in their turn still pay the full price. `least`:
 * number of tables that counts if fewer are open, which gives beginners time.
 */
const PATIENCE = { each: 0.46, least: 4 };

// A shift can begin until 19:00, so that it ends before the day does.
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
