import type { AnniversaryNormalTaskRow } from '@/game/anniversary/rows';
import type { BaseTaskRow } from '@/game/tasks/rows';

/** A task of the festival: its title, how often the work must be done, and the tickets that it brings. */
type Share = readonly [title: string, times: number, tickets: number];
interface Work {
  exeMsg: BaseTaskRow['exeMsg'];
  param?: string;
  icon: string;
  pathPoint: string;
  shares: readonly Share[];
}

// Each task asks for a little more than the one before. A ticket is worth 3 元, and the tickets for a work are worth at most a fifth of its wages.
const works: readonly Work[] = [
  {
    exeMsg: 'MSG_FINISH_JOB',
    param: '2',
    icon: 'brick',
    pathPoint: 'BuildingConstrabutionSite',
    shares: [
      ['替永兴搬一班砖', 1, 3],
      ['再搬两班，凑面墙', 2, 6],
    ],
  },
  {
    exeMsg: 'MSG_TAKE_GARBAGE',
    icon: 'wastebasket',
    pathPoint: 'litter',
    shares: [
      ['给街道梳梳头：捡十件废品', 10, 2],
      ['梳到发梢：捡二十件废品', 20, 4],
    ],
  },
  {
    exeMsg: 'MSG_FINISH_DELIVERY_ORDER_ANY',
    icon: 'motor-scooter',
    pathPoint: 'riderApp',
    shares: [
      ['趁热送到两单外卖', 2, 3],
      ['送到四单，汤一滴不少', 4, 6],
    ],
  },
  {
    exeMsg: 'MSG_STALL_SELL_ITEM',
    icon: 'shopping-bags',
    pathPoint: 'BuildingStall',
    shares: [
      ['在摊上卖掉三样东西', 3, 3],
      ['卖掉八样，再吆喝一声', 8, 6],
    ],
  },
  {
    exeMsg: 'MSG_FARM_WATER',
    icon: 'watering-can',
    pathPoint: 'farmField',
    shares: [
      ['给地里送水：浇五次', 5, 2],
      ['渴的不止一块：浇十次', 10, 4],
    ],
  },
  {
    exeMsg: 'MSG_FISHING',
    icon: 'fishing-pole',
    pathPoint: 'NPCFishMan',
    shares: [
      ['请一条鱼上岸过节', 1, 2],
      ['请三条，让它们做个伴', 3, 5],
    ],
  },
];
const FIRST_BASE = 629_021_010;

const shares = works.flatMap(({ shares: own, ...work }, i) => own.map((share, k) => ({ ...work, workId: i + 1, share, at: 2 * i + k })));

export const workTasks: AnniversaryNormalTaskRow[] = shares.map(({ workId, icon, pathPoint, share: [title, , rewardTicketNum], at }) => ({
  id: at + 1,
  workId,
  baseTaskId: FIRST_BASE + 10 * at,
  title,
  pathPoint,
  icon: `icon/${icon}`,
  rewardTicketNum,
}));
export const workBaseTasks: BaseTaskRow[] = shares.map(({ exeMsg, param = '', share: [, exeValue], at }) => ({
  id: FIRST_BASE + 10 * at,
  exeMsg,
  param,
  symbol: 'ACCUMULATE',
  exeValue,
}));
