import type { TaskState } from '@/zvframework/Const';
import type { BaseTaskRow, TaskSymbol } from './rows';

export interface BaseTaskInfo {
  taskId: number;
  state: TaskState;
  /** The last number, a sum, or the length of a streak: as the task's symbol says. */
  curProgress: number;
  /** Last day on which something counted. */
  lastDayIndex: number;
  /** What has counted, where each thing does so once. */
  seen: string[];
}

type Test = (task: BaseTaskInfo, wanted: number, value: number, today: number) => boolean;

/** Counts what was reported, and answers whether the task is done. */
export const tests: Record<TaskSymbol, Test> = {
  NONE: () => true,
  LESS: (_task, wanted, value) => value < wanted,
  LESSEQUAL: (_task, wanted, value) => value <= wanted,
  GREATOR: (_task, wanted, value) => value > wanted,
  EQUAL: (_task, wanted, value) => value === wanted,
  GREATOREQUAL: (task, wanted, value) => {
    task.curProgress = value;
    return value >= wanted;
  },
  ACCUMULATE: (task, wanted, value) => {
    task.curProgress += value;
    return task.curProgress >= wanted;
  },
  CONTINUE_ACCUMULATE: (task, wanted, value) => {
    task.curProgress = value === 0 ? 0 : task.curProgress + value;
    return task.curProgress >= wanted;
  },
  DAY_CONTINUE: (task, wanted, _value, today) => {
    if (task.lastDayIndex === today) return false;
    task.curProgress = task.lastDayIndex + 1 === today ? task.curProgress + 1 : 1;
    task.lastDayIndex = today;
    return task.curProgress >= wanted;
  },
};

const counted: readonly TaskSymbol[] = ['ACCUMULATE', 'CONTINUE_ACCUMULATE', 'DAY_CONTINUE'];
/** What these have gathered must outlive the page; all others are told anew how things stand. */
export const isCounted = (symbol: TaskSymbol): boolean => counted.includes(symbol);
/** These go up and down while he does something else. */
const passing: readonly BaseTaskRow['exeMsg'][] = ['MSG_PLAYER_STATE', 'MSG_MONEY_NUM', 'MSG_SAVED_NUM'];
/** It looks at what he has reached so far, such as what lies in his bag, or his level: each rise is a part of the deed. */
export const isReached = ({ exeMsg, exeValue, symbol }: BaseTaskRow): boolean =>
  symbol === 'GREATOREQUAL' && exeValue > 1 && !passing.includes(exeMsg);

/** In place of a name: any. A task without a name counts deeds told without one. */
export const ANY = '*';
/** Whether the task is about this thing, where it wants a certain one. */
export const isMeant = ({ only }: BaseTaskRow, thing: string): boolean => !only || only === thing;

/** Three trees are three different ones, and three days are not one afternoon. */
export function countsAnew({ each, bDaily }: BaseTaskRow, task: BaseTaskInfo, thing: string, today: number): boolean {
  if (bDaily && task.lastDayIndex === today) return false;
  if (each && (task.seen.includes(thing) || (each !== 'any' && !each.includes(thing)))) return false;
  if (each) task.seen.push(thing);
  return true;
}
