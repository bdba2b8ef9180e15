import { cfg } from '@/cfg';
import type { BaseTaskRow } from '@/game/tasks/rows';
import { game } from '@/zvframework/game';
import { DAY } from '@/zvframework/tools/time';
import { TRIGGER } from './rows';

// Facts about a step that follow from its row and its day, whatever the hour.

/** Returns the row that counts the progress of a step. */
export const deedOf = (taskId: number): BaseTaskRow | undefined => cfg.get_base_task_db(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0);

/** A step that asks for this many or more is only about the number. */
const LARGE_NUMBER = 10;
const adding: readonly BaseTaskRow['symbol'][] = ['ACCUMULATE', 'CONTINUE_ACCUMULATE', 'DAY_CONTINUE', 'GREATOREQUAL'];
/** Whether the deed is only to count days, work or a large number, or to wait for a call. There is nowhere to go for it. */
const isCount = ({ exeMsg, symbol, exeValue }: BaseTaskRow): boolean =>
  exeMsg === 'MSG_START_NEW_DAY' ||
  exeMsg === 'MSG_PAY_LOAN' ||
  exeMsg === 'MSG_FINISH_SHIFT' ||
  (adding.includes(symbol) && exeValue >= LARGE_NUMBER);
/** Whether a step only counts something, and tells nothing by itself. */
export function onlyCounts(taskId: number): boolean {
  const deed = deedOf(taskId);
  return deed !== undefined && isCount(deed);
}

/** Deeds that are done in a shift, and so only at the hours at which the place has one. */
const shifts: ReadonlySet<BaseTaskRow['exeMsg'] | undefined> = new Set([
  'MSG_FINISH_JOB',
  'MSG_MOVE_A_BRICK',
  'MSG_MOVE_BRICK_LEVEL',
  'MSG_DIDI_WORK_TIME',
  'MSG_CUTTING_WOOD',
  'MSG_DO_STEEL_WORK_ITEM',
  'MSG_MAKE_TILE_SUCCESS',
  'MSG_ACCUMULATED_SELL_BBQ',
  'MSG_JOIN_STALL',
  'MSG_STALL_SELL_ITEM',
  'MSG_FINISH_SUBWAY_CHECK',
  'MSG_SUBWAY_CHECK_PEOPLE',
  'MSG_SECURITY_GUARD_POST_FINISH',
]);
export const isShift = (taskId: number): boolean => shifts.has(deedOf(taskId)?.exeMsg);

/** Whether a step belongs to the player's own story: to its main line, or to the daily stories between the steps of that line. */
export const isOwn = (taskId: number): boolean => (cfg.get_plot_task_sort_db(taskId)?.sort ?? 0) > 0;
/** Whether a step belongs to the main line of the player's own story, and isn't a daily story. */
export const isLine = (taskId: number): boolean => isOwn(taskId) && !cfg.get_small_wish_db(taskId)?.bPage;

/** Whether a step asks for beds, because the family sleeps on the floor of its own home. */
export const isAboutBeds = (taskId: number): boolean => deedOf(taskId)?.exeMsg === 'MSG_BEDS_MISSING';

/** Returns how many midnights have passed since the current step of a story came. */
export function nightsSince(taskId: number): number {
  const { mgrGameTimer, mgrPlot } = game;
  const sinceMidnight = mgrGameTimer.elapsed(mgrPlot.getTaskInfo(taskId)?.taskStartTime ?? 0) - mgrGameTimer.getTodayTime();
  return Math.floor(sinceMidnight / DAY) + 1;
}
export const beganToday = (taskId: number): boolean => nightsSince(taskId) === 0;

/** Whether the task is the first step of a story for which a neighbour has asked the player. */
export const isAsked = (taskId: number): boolean =>
  game.mgrPlot.map2Start.get(taskId) === taskId && cfg.get_task_trigger_condition_db(taskId)?.type === TRIGGER.question;
