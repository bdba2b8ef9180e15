import { cfg } from '@/cfg';
import { E_TASK_STATE, type TaskState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { HOUR } from '@/zvframework/tools/time';
import { outlookOf, spentOn } from './outlook';
import { beganToday, isLine, isOwn, onlyCounts } from './steps';
import { isForThisEvening, isGoingOn, isLeftLying, isPromised } from './urgency';

// What a task is to the card: by what the player is in the middle of, what he can do now, and what he can pay.

const { locked, Executing, Finished } = E_TASK_STATE;
export const storyOf = (taskId: number): number => game.mgrPlot.map2Story.get(taskId) ?? taskId;
/** Also of a free row. */
const stateOf = (taskId: number): TaskState => (taskId ? game.mgrPlot.getTaskState(taskId) : locked);
export const isExecuting = (taskId: number): boolean => stateOf(taskId) === Executing;
/** He has done it, and somebody waits to hear of it. */
const isToHandIn = (taskId: number): boolean => stateOf(taskId) === Finished && !game.mgrPlot.isToClaim(taskId);
/** He has to go somewhere for it, while a reward is one tap away. */
export const isOpen = (taskId: number): boolean => isExecuting(taskId) || isToHandIn(taskId);
/** He has to save for it first, or would take it from a debt. */
export function isUnpaid(taskId: number): boolean {
  const { mgrBag, mgrTask } = game;
  const price = isExecuting(taskId) ? spentOn(taskId) : 0;
  return !(mgrBag.affords(price) || mgrTask.fetchesFor(price)) || (mgrTask.isDear(price) && mgrTask.tellHitch(price) !== '');
}
const isWaiting = (taskId: number): boolean => {
  const { at, lacks } = outlookOf(taskId);
  return at > 0 || lacks !== undefined;
};
export const isIdle = (taskId: number): boolean => isWaiting(taskId) || isUnpaid(taskId);
/** Something to save for. */
export function isWish(taskId: number): boolean {
  if (stateOf(taskId) === Finished) return false;
  const { price, bFirst } = cfg.get_small_wish_db(taskId) ?? {};
  return price !== undefined || bFirst === true || (taskId === game.mgrPlot.dream && !isOwn(taskId));
}
export function isThisEvening(taskId: number): boolean {
  const { bEvening, bSameDay } = cfg.get_small_wish_db(taskId) ?? {};
  return isForThisEvening(taskId) || (isOpen(taskId) && (bEvening === true || (bSameDay === true && beganToday(taskId))));
}
/** The player is in the middle of it: a step lies behind him, or a part of this one, or he has given his word, and has not let it lie for days. */
export const isBegun = (taskId: number): boolean =>
  isToHandIn(taskId) || (isExecuting(taskId) && (isGoingOn(taskId) || (!isLeftLying(taskId) && (storyOf(taskId) !== taskId || isPromised(taskId)))));

/** Hours for which a step may wait without resting. */
const LONG = 4;
/** Nobody can go on with it for hours. */
export const isResting = (taskId: number): boolean => outlookOf(taskId).at > game.mgrGameTimer.getHour() + LONG;

/** Somebody who only waits, and with whom he has not begun or can't go on for hours. */
export const isInTheWay = (taskId: number): boolean => isIdle(taskId) && (!isBegun(taskId) || isResting(taskId));

/** The story of the player's own life, and while that rests, its page. Of several the one on the card leads, else one on which he can do something now. */
export function findMain(tasks: readonly number[]): number[] {
  const own = tasks.filter(isOwn);
  const lines = own.filter(isLine);
  const leads = (id: number) => (isOpen(id) ? Number(!isWaiting(id)) + Number(!onlyCounts(id)) : 3) + (game.mgrPlot.card.rows.includes(id) ? 4 : 0);
  // A page that is left from another day leads to nobody while it waits.
  const leading = lines.length > 0 ? lines : own.filter((id) => isPageOfToday(id) || !isWaiting(id));
  return leading.sort((a, b) => leads(b) - leads(a)).slice(0, 1);
}
export const isPage = (taskId: number): boolean => cfg.get_small_wish_db(taskId)?.bPage === true && isOpen(taskId);
/** It makes this day unlike the last one. */
export const isPageOfToday = (taskId: number): boolean => isPage(taskId) && beganToday(taskId);
/** It is there for some hours only. */
export const isBrief = (taskId: number): boolean => isOpen(taskId) && cfg.get_plot_main_task_db(taskId)?.bBrief === true;
/** The task for which the player has set out, or that he has just accepted, and how it goes on. */
export function isFollowed(taskId: number): boolean {
  const { ledTo } = game.mgrPlot;
  const bNext = taskId !== ledTo && storyOf(taskId) === storyOf(ledTo) && !isUnpaid(taskId);
  return isOpen(taskId) && (taskId === ledTo || bNext) && !isWaiting(taskId);
}

/** Until when its story stood on the card, or 0. */
export const leftAt = (taskId: number): number => game.mgrPlot.card.left[storyOf(taskId)] ?? 0;
export const isGone = (taskId: number): boolean => !game.mgrPlot.card.rows.includes(taskId);
/** Whoever has made room takes nobody else's row for an hour. */
export const mayEnter = (taskId: number): boolean => isGone(taskId) && game.mgrGameTimer.elapsed(leftAt(taskId)) >= HOUR;
