import type { TaskState } from '@/zvframework/Const';
import type { BaseTaskRow, TaskSymbol } from './rows';

export interface BaseTaskInfo {
  taskId: number;
  state: TaskState;
  /** What has been counted so far. The task's symbol decides whether it is the last number, a sum or the length of a streak. */
  curProgress: number;
  /** Last day on which something counted. */
  lastDayIndex: number;
  /** The things that have counted, for tasks that count each thing once. */
  seen: string[];
}

type Test = (task: BaseTaskInfo, wanted: number, value: number, today: number) => boolean;

/** Counts a reported value, and returns whether the task is done. */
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
/** Whether the task adds up what is reported, so that its progress has to be saved. All other tasks get the whole present value with each report. */
export const isCounted = (symbol: TaskSymbol): boolean => counted.includes(symbol);
/** Events whose value also goes up and down while the player does other things. */
const passing: readonly BaseTaskRow['exeMsg'][] = ['MSG_PLAYER_STATE', 'MSG_MONEY_NUM', 'MSG_SAVED_NUM'];
/**
 * Whether the task looks at a state that the player raises bit by bit, such as a level or the items in the bag. Each rise then counts as progress.
 */
export const isReached = ({ exeMsg, exeValue, symbol }: BaseTaskRow): boolean =>
  symbol === 'GREATOREQUAL' && exeValue > 1 && !passing.includes(exeMsg);

/** `param` of a task that counts events with any `param`. A task without `param` only counts events without one. */
export const ANY = '*';
/** Whether this thing can count for the task: some tasks want one particular thing. */
export const isMeant = ({ only }: BaseTaskRow, thing: string): boolean => !only || only === thing;

/** Whether the event counts again: some tasks count each thing once, others once a day. */
export function countsAnew({ each, bDaily }: BaseTaskRow, task: BaseTaskInfo, thing: string, today: number): boolean {
  if (bDaily && task.lastDayIndex === today) return false;
  if (each && (task.seen.includes(thing) || (each !== 'any' && !each.includes(thing)))) return false;
  if (each) task.seen.push(thing);
  return true;
}
