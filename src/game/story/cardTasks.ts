import { cfg } from '@/cfg';
import { EVENING } from '@/world/home/household';
import { E_TASK_STATE, type TaskState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { HOUR } from '@/zvframework/tools/time';
import { isForBed, type Outlook } from './outlook';
import { beganToday, isLine, isOwn, onlyCounts } from './steps';
import { isGoingOn, isLeftLying, isPromised } from './urgency';

// Questions of the card about a task: whether the player has begun it, can go on with it now, and can pay for it.

const { locked, Executing, Finished } = E_TASK_STATE;
export const storyOf = (taskId: number): number => game.mgrPlot.map2Story.get(taskId) ?? taskId;
/** `taskId`: 0 for a free row, which counts as `locked`. */
const stateOf = (taskId: number): TaskState => (taskId ? game.mgrPlot.getTaskState(taskId) : locked);
export const isExecuting = (taskId: number): boolean => stateOf(taskId) === Executing;
/** Whether the task is done, and somebody waits to hear of it. */
const isToHandIn = (taskId: number): boolean => stateOf(taskId) === Finished && !game.mgrPlot.isToClaim(taskId);
/** Whether the player still has to go somewhere for the task. A reward is only one tap away. */
export const isOpen = (taskId: number): boolean => isExecuting(taskId) || isToHandIn(taskId);

const isBlocked = ({ at, lacks }: Outlook): boolean => at > 0 || lacks !== undefined;
/** Whether the player can't go on with the task now, or can't pay for it. */
export const isIdle = (one: Outlook): boolean => isBlocked(one) || one.bUnpaid;
/** Hours for which a task may wait without resting. */
const MAX_WAIT_HOURS = 4;
/** Whether the player can't go on with the task for hours. */
export const isResting = ({ at }: Outlook): boolean => at > game.mgrGameTimer.getHour() + MAX_WAIT_HOURS;

/** Whether the task is something to save for. */
export function isWish(taskId: number): boolean {
  if (stateOf(taskId) === Finished) return false;
  const { price, bFirst } = cfg.get_small_wish_db(taskId) ?? {};
  return price !== undefined || bFirst === true || (taskId === game.mgrPlot.dream && !isOwn(taskId));
}
/**
 * Whether the player is in the middle of this task: they have done an earlier step or a part of this one, or have accepted it, and haven't neglected
 * it for days.
 */
export const isBegun = (taskId: number): boolean =>
  isToHandIn(taskId) || (isExecuting(taskId) && (isGoingOn(taskId) || (!isLeftLying(taskId) && (storyOf(taskId) !== taskId || isPromised(taskId)))));
/** Whether the player has set out for this task or has just accepted it, or whether it is the next step of such a task. */
export function isFollowed(one: Outlook): boolean {
  const { taskId } = one;
  const { ledTo } = game.mgrPlot;
  const bNext = taskId !== ledTo && storyOf(taskId) === storyOf(ledTo) && !one.bUnpaid;
  return isOpen(taskId) && (taskId === ledTo || bNext) && !isBlocked(one);
}

/** Family members who come home in the evening. */
const family: readonly (string | undefined)[] = ['NPCFather', 'NPCMother', 'NPCSister'];
/** Whether the task is for this evening: a meeting, a missing bed, a talk with somebody at home, or showing something that was bought at noon. */
export function isThisEvening(one: Outlook): boolean {
  const { taskId } = one;
  const { bEvening, bSameDay } = cfg.get_small_wish_db(taskId) ?? {};
  if (isOpen(taskId) && (bEvening || (bSameDay && beganToday(taskId)))) return true;
  if (game.mgrGameTimer.getHour() < EVENING) return false;
  const { executeTaskNpcTag, waits } = cfg.get_plot_main_task_db(taskId) ?? {};
  if (isExecuting(taskId)) return isForBed(taskId) || (family.includes(executeTaskNpcTag) && !isBlocked(one));
  return waits !== undefined && stateOf(taskId) === Finished && !isBlocked(one);
}
/** Whether the task exists for some hours only. */
export const isBrief = (taskId: number): boolean => isOpen(taskId) && cfg.get_plot_main_task_db(taskId)?.bBrief === true;
/** Whether the task is today's daily story. */
export const isPageOfToday = (taskId: number): boolean => cfg.get_small_wish_db(taskId)?.bPage === true && isOpen(taskId) && beganToday(taskId);

/**
 * Returns the step of the main story or, while that rests, the daily story. Of several, the one on the card comes first, then one with which the
 * player can go on now.
 */
export function findMain(tasks: readonly Outlook[]): number[] {
  const own = tasks.filter(({ taskId }) => isOwn(taskId));
  const lines = own.filter(({ taskId }) => isLine(taskId));
  const leads = (one: Outlook) =>
    (isOpen(one.taskId) ? Number(!isBlocked(one)) + Number(!onlyCounts(one.taskId)) : 3) + (isOnCard(one.taskId) ? 4 : 0);
  // A daily story that is left from another day doesn't lead while it has to wait.
  const leading = lines.length > 0 ? lines : own.filter((one) => isPageOfToday(one.taskId) || !isBlocked(one));
  return leading
    .sort((a, b) => leads(b) - leads(a))
    .slice(0, 1)
    .map(({ taskId }) => taskId);
}

/** Until when the story of this task stood on the card; 0 if it never did. */
export const leftAt = (taskId: number): number => game.mgrPlot.card.left[storyOf(taskId)] ?? 0;
/** Whether the task has a row on the card now. */
export const isOnCard = (taskId: number): boolean => game.mgrPlot.card.rows.includes(taskId);
/** Whether the task may take a row from another one: not in the hour after it has made room. */
export const mayEnter = (taskId: number): boolean => game.mgrGameTimer.elapsed(leftAt(taskId)) >= HOUR;
