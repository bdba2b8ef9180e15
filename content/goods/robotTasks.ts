import type { DropRow } from '@/game/bag/rows';
import type { HappyFightTaskRow } from '@/game/robotfight/rows';
import type { BaseTaskRow } from '@/game/tasks/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import { pool } from './drops';
import { propNamed } from './robotProps';

const [FIRST_BASE, FIRST_DROP] = [633_001_000, 733_012_000];
const GOLD = ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD;

/** A task. `reward`: robot coins, or the name of a prop. */
type Wish = readonly [title: string, exeMsg: BaseTaskRow['exeMsg'], wanted: number, reward: number | string];
const daily: readonly Wish[] = [
  ['训练两场', 'MSG_HAPPY_FIGHT_DO_TRAIN', 2, 10],
  ['打一场排位赛', 'MSG_HAPPY_FIGHT_JOIN_RANK', 1, 10],
  ['打三场排位赛', 'MSG_HAPPY_FIGHT_JOIN_RANK', 3, 20],
  ['补给三次', 'MSG_HAPPY_FIGHT_SUPPLY', 3, 15],
  ['上筒子楼敲一次门', 'MSG_HAPPY_FIGHT_JOIN_TOWER', 1, 10],
  ['扭一颗蛋', 'MSG_HAPPY_FIGHT_DO_LOTTERY', 1, 5],
];
const lasting: readonly Wish[] = [
  ['往肚子里放一件道具', 'MSG_HAPPY_FIGHT_PUT_PROP_TO_BAG', 1, '六点闹钟'],
  ['机器人升到3级', 'MSG_HAPPY_FIGHT_UPGRADE_ROBOT', 3, '大黑伞'],
  ['机器人升到10级', 'MSG_HAPPY_FIGHT_UPGRADE_ROBOT', 10, '外婆来电'],
  ['机器人升到20级', 'MSG_HAPPY_FIGHT_UPGRADE_ROBOT', 20, '无影脚'],
  ['强化道具一次', 'MSG_HAPPY_FIGHT_UPGRADE_LOTTERY', 1, 30],
  ['强化道具十次', 'MSG_HAPPY_FIGHT_UPGRADE_LOTTERY', 10, '吸铁石'],
  ['训练三十场', 'MSG_HAPPY_FIGHT_DO_TRAIN', 30, '霸体'],
  ['打五十场排位赛', 'MSG_HAPPY_FIGHT_JOIN_RANK', 50, '叫人'],
  ['扭五十颗蛋', 'MSG_HAPPY_FIGHT_DO_LOTTERY', 50, '拉闸'],
];
const wishes = [...daily.map((wish) => ({ wish, bDayRefresh: true })), ...lasting.map((wish) => ({ wish, bDayRefresh: false }))];

/**
 * Returns the number of a task: daily tasks begin at 1, lasting ones at 51. New tasks go to the end of their list, because saves remember the
 * numbers.
 */
const numberOf = (i: number): number => (i < daily.length ? i + 1 : 51 + i - daily.length);

export const robotTasks: HappyFightTaskRow[] = wishes.map(({ wish: [title, , , reward], bDayRefresh }, i) => ({
  id: numberOf(i),
  baseTaskId: FIRST_BASE + numberOf(i),
  bDayRefresh,
  dropId: FIRST_DROP + numberOf(i),
  icon: typeof reward === 'number' ? 'icon/coin-robot' : 'icon/wrapped-gift',
  count: typeof reward === 'number' ? reward : 1,
  title,
}));
export const robotBases: BaseTaskRow[] = wishes.map(({ wish: [, exeMsg, exeValue] }, i) => ({
  id: FIRST_BASE + numberOf(i),
  exeMsg,
  param: '',
  // The robot's level is compared with the wanted level. For all other tasks the game counts events.
  symbol: exeMsg === 'MSG_HAPPY_FIGHT_UPGRADE_ROBOT' ? 'GREATOREQUAL' : 'ACCUMULATE',
  exeValue,
}));
export const robotTaskDrops: DropRow[] = wishes.map(({ wish: [, , , reward] }, i) =>
  pool(FIRST_DROP + numberOf(i), FIRST_DROP + numberOf(i), [typeof reward === 'number' ? [GOLD, reward, reward, 1] : [propNamed(reward), 1, 1, 1]]),
);
