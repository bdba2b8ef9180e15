import type { Year2024TaskRow } from '@/game/newyear/rows';
import type { BaseTaskRow } from '@/game/tasks/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** A task for one day of the New Year festival: title, what is counted and how often, the place, and the condition for drawing it. */
type DayTask = readonly [title: string, exeMsg: BaseTaskRow['exeMsg'], times: number, pathPoint: string, condition?: string];

/** Until midnight on New Year's Eve. */
const BEFORE = 'YEARTIME(4)==1';
/** The player can buy three of the cheapest fireworks. */
const KNOTS = `ITEM(${Item.ITEM_ID_YEAR2024_FU_JIE})>=3`;

// The first task comes each day. All others can be done on any day of the festival, even by newcomers.
const tasks: readonly DayTask[] = [
  ['把龙木交给花灯摊', 'MSG_SUBMIT_DRAGON_CLOUD', 1, 'BuildingYearLantern'],
  ['给三位街坊拜年', 'MSG_YEAR_GREET_NPC', 3, 'NPCBaozi'],
  ['在新年街上拜两次年', 'MSG_YEAR_GREET_PLAYER', 2, 'yearNeighbour'],
  ['塞出去一个红包', 'MSG_GIVE_PLAYER_RED_PACKET', 1, 'yearNeighbour'],
  ['放三支烟花', 'MSG_YEAR2024_FIREWORKS_PLAY', 3, 'BuildingFireworksSaler', KNOTS],
  ['年前把活干完一份', 'MSG_FINISH_SHIFT', 1, 'work', BEFORE],
  ['扫扫旧年，捡八件废品', 'MSG_TAKE_GARBAGE', 8, 'litter', BEFORE],
  ['给远处的人寄封信', 'MSG_POST_TASK_SEND', 1, 'BuildingPostbox', 'POST==1'],
  ['让龙灯打一个嗝', 'MSG_RECEIVE_DRAGON_LIGHT_OFFLINE_REWARD', 1, 'BuildingDragonLightReal', 'DRAGONLIGHT==1'],
  ['捡龙灯吐出来的礼物', 'MSG_OPEN_DRAGON_LIGHT_GIFT', 1, 'year2024GragonLightDropPos', 'DRAGONLIGHT==1'],
  ['看一场晚会', 'MSG_YEAR_WATCH_GALA', 1, 'yearPedestrainPos9', 'GALA==1'],
];
const FIRST_BASE = 629_002_010;
const baseId = (i: number): number => FIRST_BASE + 10 * i;

export const dayTasks: Year2024TaskRow[] = tasks.map(([title, , , pathPoint, condition], i) => ({
  id: i + 1,
  title,
  pathPoint,
  ...(condition && { condition }),
  ...(i === 0 && { bMust: 1 }),
  baseTaskId: baseId(i),
  rewards: [
    [Item.ITEM_ID_DRAGON_WOOD, 30],
    [Item.ITEM_ID_YEAR2024_FU_JIE, 5],
  ],
}));
export const dayBaseTasks: BaseTaskRow[] = tasks.map(([, exeMsg, exeValue], i) => ({
  id: baseId(i),
  exeMsg,
  param: '',
  symbol: 'ACCUMULATE',
  exeValue,
  ...(exeMsg === 'MSG_YEAR_GREET_NPC' && { each: 'any' }),
}));
