import { titleNeeds } from '#content/goods/titles';
import { rows } from '@/cfg';

/** Who is better finishes sooner, runs with more, and is sent where the hungry ones sit. */
const titles: [name: string, hours: number, add: number, carries: number, pace: number][] = [
  ['端盘新手', 2, 1, 6, 0.7],
  ['跑堂小工', 2, 1, 6, 0.67],
  ['跑堂熟手', 2, 1.1, 6, 0.64],
  ['一手四盘', 1.75, 1.15, 7, 0.6],
  ['两手八盘', 1.5, 1.25, 7, 0.57],
  ['不洒汤的', 1.5, 1.25, 7, 0.54],
  ['大堂红人', 1.5, 1.3, 8, 0.5],
  ['跑堂师傅', 1.25, 1.35, 8, 0.47],
  ['端菜宗师', 1.25, 1.4, 8, 0.44],
  ['永兴第一端', 1.25, 1.5, 9, 0.4],
];

/** Beginners have a part of the room, and guests who wait. */
const room = (title: number) =>
  [
    { tables: 4, patience: 1.8 },
    { tables: 5, patience: 1.8 },
    { tables: 6, patience: 1.4 },
  ][title - 1] ?? { tables: 6, patience: 1 };

// A shift begins until 19:00, so that it is over when the day is.
export default rows(
  'plate_titlte_db',
  'common',
  titles.map(([name, workUseTime, add, baseAmount, dishPace], i) => ({
    id: i + 1,
    name,
    levelUpNeedExp: titleNeeds[i]!,
    openStartTime: 10,
    openEndTime: 19,
    workUseTime,
    full: -6,
    health: -2,
    add,
    baseSpeed: Math.round(150 + (30 / 9) * i),
    baseAmount,
    dishPace,
    ...room(i + 1),
  })),
);
