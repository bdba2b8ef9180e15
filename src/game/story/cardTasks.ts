import { cfg } from '@/cfg';
import { EVENING } from '@/world/home/household';
import { E_TASK_STATE, type TaskState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { HOUR } from '@/zvframework/tools/time';
import { isForBed, type Outlook } from './outlook';
import { beganToday, isLine, isOwn, onlyCounts } from './steps';
import { isGoingOn, isLeftLying, isPromised } from './urgency';

// What a task is to the card: by what the player is in the middle of, what he can do now, and what he can pay.

const { locked, Executing, Finished } = E_TASK_STATE;
export const storyOf = (taskId: number): number => game.mgrPlot.map2Story.get(taskId) ?? taskId;
/** Also of a free row. */
const stateOf = (taskId: number): TaskState => (taskId ? game.mgrPlot.getTaskState(taskId) : locked);
export const isExecuting = (taskId: number): boolean => stateOf(taskId) === Executing;
/** It is done, and somebody waits to hear of it. */
const isToHandIn = (taskId: number): boolean => stateOf(taskId) === Finished && !game.mgrPlot.isToClaim(taskId);
/** He has to go somewhere for it, while a reward is one tap away. */
export const isOpen = (taskId: number): boolean => isExecuting(taskId) || isToHandIn(taskId);

const isWaiting = ({ at, lacks }: Outlook): boolean => at > 0 || lacks !== undefined;
/** There is nothing that he could do for it now. */
export const isIdle = (one: Outlook): boolean => isWaiting(one) || one.bUnpaid;
/** Hours for which a task may wait without resting. */
const LONG = 4;
/** Nobody can go on with it for hours. */
export const isResting = ({ at }: Outlook): boolean => at > game.mgrGameTimer.getHour() + LONG;

/** Something to save for. */
export function isWish(taskId: number): boolean {
  if (stateOf(taskId) === Finished) return false;
  const { price, bFirst } = cfg.get_small_wish_db(taskId) ?? {};
  return price !== undefined || bFirst === true || (taskId === game.mgrPlot.dream && !isOwn(taskId));
}
/** The player is in the middle of it: a step lies behind him, or a part of this one, or he has given his word, and has not let it lie for days. */
export const isBegun = (taskId: number): boolean =>
  isToHandIn(taskId) || (isExecuting(taskId) && (isGoingOn(taskId) || (!isLeftLying(taskId) && (storyOf(taskId) !== taskId || isPromised(taskId)))));
/** The task for which the player has set out, or that he has just accepted, and how it goes on. */
export function isFollowed(one: Outlook): boolean {
  const { taskId } = one;
  const { ledTo } = game.mgrPlot;
  const bNext = taskId !== ledTo && storyOf(taskId) === storyOf(ledTo) && !one.bUnpaid;
  return isOpen(taskId) && (taskId === ledTo || bNext) && !isWaiting(one);
}

/** Family members who come home in the evening. */
const family: readonly (string | undefined)[] = ['NPCFather', 'NPCMother', 'NPCSister'];
/** It is there in this evening alone, or there is no bed yet, or somebody at home can be spoken to, or what was bought at noon is shown now. */
export function isThisEvening(one: Outlook): boolean {
  const { taskId } = one;
  const { bEvening, bSameDay } = cfg.get_small_wish_db(taskId) ?? {};
  if (isOpen(taskId) && (bEvening || (bSameDay && beganToday(taskId)))) return true;
  if (game.mgrGameTimer.getHour() < EVENING) return false;
  const { executeTaskNpcTag, waits } = cfg.get_plot_main_task_db(taskId) ?? {};
  if (isExecuting(taskId)) return isForBed(taskId) || (family.includes(executeTaskNpcTag) && !isWaiting(one));
  return waits !== undefined && stateOf(taskId) === Finished && !isWaiting(one);
}
/** It is there for some hours only. */
export const isBrief = (taskId: number): boolean => isOpen(taskId) && cfg.get_plot_main_task_db(taskId)?.bBrief === true;
/** It makes this day unlike the last one. */
export const isPageOfToday = (taskId: number): boolean => cfg.get_small_wish_db(taskId)?.bPage === true && isOpen(taskId) && beganToday(taskId);

/** The story of the player's own life, and while that rests, its page. Of several the one on the card leads, else one on which he can do something now. */
export function findMain(tasks: readonly Outlook[]): number[] {
  const own = tasks.filter(({ taskId }) => isOwn(taskId));
  const lines = own.filter(({ taskId }) => isLine(taskId));
  const leads = (one: Outlook) => (isOpen(one.taskId) ? Number(!isWaiting(one)) + Number(!onlyCounts(one.taskId)) : 3) + (isGone(one.taskId) ? 0 : 4);
  // A page that is left from another day leads to nobody while it waits.
  const leading = lines.length > 0 ? lines : own.filter((one) => isPageOfToday(one.taskId) || !isWaiting(one));
  return leading
    .sort((a, b) => leads(b) - leads(a))
    .slice(0, 1)
    .map(({ taskId }) => taskId);
}

/** Until when its story stood on the card, or 0. */
export const leftAt = (taskId: number): number => game.mgrPlot.card.left[storyOf(taskId)] ?? 0;
export const isGone = (taskId: number): boolean => !game.mgrPlot.card.rows.includes(taskId);
/** What has made room takes no other row for an hour. */
export const mayEnter = (taskId: number): boolean => game.mgrGameTimer.elapsed(leftAt(taskId)) >= HOUR;
