import { cfg } from '@/cfg';
import type { BaseTaskRow } from '@/game/tasks/rows';
import { game } from '@/zvframework/game';
import { DAY } from '@/zvframework/tools/time';
import { TRIGGER } from './rows';

// What a step is by its row and its day, whatever the clock says.

/** What is counted for it. */
export const deedOf = (taskId: number): BaseTaskRow | undefined => cfg.get_base_task_db(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0);

/** From so many on it is the number that one thinks of. */
const MANY = 10;
const adding: readonly BaseTaskRow['symbol'][] = ['ACCUMULATE', 'CONTINUE_ACCUMULATE', 'DAY_CONTINUE', 'GREATOREQUAL'];
/** Days, work, and a call that comes by itself: nothing to go to. */
const isCount = ({ exeMsg, symbol, exeValue }: BaseTaskRow): boolean =>
  exeMsg === 'MSG_START_NEW_DAY' || exeMsg === 'MSG_PAY_LOAN' || exeMsg === 'MSG_FINISH_SHIFT' || (adding.includes(symbol) && exeValue >= MANY);
/** A step that only counts tells nothing by itself. */
export function onlyCounts(taskId: number): boolean {
  const deed = deedOf(taskId);
  return deed !== undefined && isCount(deed);
}

/** Done in a shift, and so at the hours at which the place gives one. */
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

/** Of the player's own life: its line, and the pages between its steps. */
export const isOwn = (taskId: number): boolean => (cfg.get_plot_task_sort_db(taskId)?.sort ?? 0) > 0;
/** The line of the player's own life, and not one of the pages between its steps. */
export const isLine = (taskId: number): boolean => isOwn(taskId) && !cfg.get_small_wish_db(taskId)?.bPage;

/** The family sleeps on the floor of its own home. */
export const isAboutBeds = (taskId: number): boolean => deedOf(taskId)?.exeMsg === 'MSG_BEDS_MISSING';

/** How many midnights have passed since the present step of a story came. */
export function nightsSince(taskId: number): number {
  const { mgrGameTimer, mgrPlot } = game;
  const sinceMidnight = mgrGameTimer.elapsed(mgrPlot.getTaskInfo(taskId)?.taskStartTime ?? 0) - mgrGameTimer.getTodayTime();
  return Math.floor(sinceMidnight / DAY) + 1;
}
export const beganToday = (taskId: number): boolean => nightsSince(taskId) === 0;

/** Somebody has asked for it, and he has not done the first step yet. */
export const isAsked = (taskId: number): boolean =>
  game.mgrPlot.map2Start.get(taskId) === taskId && cfg.get_task_trigger_condition_db(taskId)?.type === TRIGGER.question;
