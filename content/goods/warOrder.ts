/*
 * Spreads the grouped deeds over two parallel tables: `passTasks` has the texts and groups,
 * `passBaseTasks` the message and the number of times. Both map over `all`, so the same index
 * gives matching ids.
 */
import type { BaseTaskRow } from '@/game/tasks/rows';
import type { TheWarOrderTaskRow } from '@/game/warorder/rows';

type Deed = readonly [says: string, exeMsg: BaseTaskRow['exeMsg'], times: number];

/** Tasks for a day: one from each list, about work, the street, fun, and the player's own good. Newcomers can do them all. */
const groups: readonly (readonly Deed[])[] = [
  [
    ['干完一份活', 'MSG_FINISH_SHIFT', 1],
    ['今天也上班', 'MSG_FINISH_SHIFT', 1],
  ],
  [
    ['捡五件废品', 'MSG_TAKE_GARBAGE', 5],
    ['卖一次废品', 'MSG_SALE_GARBAGE', 1],
    ['摇一棵树', 'MSG_SHAKE_TREE', 1],
  ],
  [
    ['玩一样好玩的', 'MSG_FINISH_FUN_ANY', 1],
    ['钓上来一样东西', 'MSG_FISHING', 1],
  ],
  [
    ['和街坊说说话', 'MSG_TALK_WITH_NEIGHBOUR', 1],
    ['在屋里睡一觉', 'MSG_SLEEP_INDOORS', 1],
  ],
];
const FIRST_BASE = 631_001_010;
/**
 * Groups count from 1. A deed put in early shifts the ids of those after it in both tables.
 */
const all = groups.flatMap((deeds, group) => deeds.map((deed) => [group + 1, deed] as const));
/**
 * Ids go up in tens: the third deed, 捡五件废品, gets 631001030.
 */
const baseId = (i: number): number => FIRST_BASE + 10 * i;

export const passTasks: TheWarOrderTaskRow[] = all.map(([groupId, [taskDesc]], i) => ({
  id: i + 1,
  poolId: 1,
  groupId,
  baseTaskId: baseId(i),
  maxFinishCount: 3,
  unitExp: 10,
  taskDesc,
}));
export const passBaseTasks: BaseTaskRow[] = all.map(([, [, exeMsg, exeValue]], i) => ({
  id: baseId(i),
  exeMsg,
  param: '*',
  symbol: 'ACCUMULATE',
  exeValue,
}));
