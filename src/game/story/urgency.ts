import { cfg } from '@/cfg';
import { TASK_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { isBedFirst, type Outlook, outlookOf } from './outlook';
import { beganToday, deedOf, isAboutBeds, isAsked, isLine, nightsSince, onlyCounts } from './steps';

/**
 * How urgent a step is. `own`: the player's own story. `today`: a wish of this day. `somebody`: a person who waits. `deed`: something to do. `count`:
 * a number to reach. `everyday`: something that can be done every day. `later`: a step that can't be done now.
 */
export const URGENCY = { own: 6, today: 5, somebody: 4, deed: 3, count: 2, everyday: 1, later: 0 } as const;
export type Urgency = (typeof URGENCY)[keyof typeof URGENCY];

/**
 * Labels of steps that belong to the day or the evening on which they came. On a later day such a step goes on or, if it is done, still waits to be
 * claimed.
 */
const onLaterDays: Readonly<Record<string, readonly [goesOn: string, yesterday: string, before: string]>> = {
  '今天：': ['接着：', '昨天：', '那天：'],
  '今晚：': ['接着：', '昨晚：', '那晚：'],
};
/** Returns the label of a step, which the card shows before its name. */
export function preTitleOf(taskId: number): string {
  const { preTitle = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
  const words = beganToday(taskId) ? undefined : onLaterDays[preTitle];
  if (!words) return preTitle;
  const [goesOn, yesterday, before] = words;
  if (!game.mgrPlot.isTaskFinished(taskId)) return goesOn;
  return nightsSince(taskId) === 1 ? yesterday : before;
}

/** Midnights after which a neglected step makes room for others. */
const NIGHTS_UNTIL_NEGLECTED = 3;
/** Whether the player has done a part of the step in the last days. */
export const isGoingOn = (taskId: number): boolean =>
  game.mgrPlot.isHalfDone(taskId) && game.mgrTask.daysIdle(deedOf(taskId)?.id ?? 0) < NIGHTS_UNTIL_NEGLECTED;
/**
 * Returns the urgency of a neglected step. It changes from day to day, now above and now below daily tasks, so that no neighbour stays above another
 * one for long.
 */
function turnOf(taskId: number): number {
  const day = game.mgrGameTimer.getCurDayIndex();
  return URGENCY.everyday - 0.5 + ((0.618 * day + 0.7549 * taskId) % 1);
}
/**
 * Whether the player has neglected a step for days. The main line can wait for ever. Days on which the player went there or couldn't go on don't
 * count.
 */
export function isLeftLying(taskId: number): boolean {
  const { mgrGameTimer, mgrPlot } = game;
  const since = mgrPlot.card.tended[taskId] ?? 0;
  return !isLine(taskId) && nightsSince(taskId) >= NIGHTS_UNTIL_NEGLECTED && mgrGameTimer.getCurDayIndex() - since > NIGHTS_UNTIL_NEGLECTED;
}

/** Whether the player has promised to do a step, and has neither done it nor neglected it for days. */
export function isPromised(taskId: number): boolean {
  const { mgrPlot } = game;
  if (!mgrPlot.isTaskExecuting(taskId) || isLeftLying(taskId)) return false;
  // The player has just listened to a neighbour and said yes.
  const bNeighbour = (cfg.get_plot_task_sort_db(taskId)?.sort ?? 0) === 0;
  const { taskType, firstReceiveStoryId } = cfg.get_plot_main_task_db(taskId)!;
  return isAsked(taskId) || taskType === TASK_TYPE.commission || (bNeighbour && (Boolean(firstReceiveStoryId) || wentOnToday(taskId)));
}

/** Whether the player finished the previous step of this story today, and looks where it goes on. */
function wentOnToday(taskId: number): boolean {
  return game.mgrPlot.map2Start.get(taskId) !== taskId && beganToday(taskId);
}

/**
 * Returns how urgent a step is today, for the order of the list. `whyTaskWaits` says what keeps the player from it now.
 * @piece stories
 */
export function urgencyOf(taskId: number, one = outlookOf(taskId)): Urgency {
  const sort = cfg.get_plot_task_sort_db(taskId)?.sort ?? 0;
  if (sort > 0) return URGENCY.own;
  if (one.waits ?? one.lacks) return URGENCY.later;
  if (sort < 0) return URGENCY.everyday;
  // Daily and evening wishes are urgent only on the day on which they came.
  const { bAgain, bEvening } = cfg.get_small_wish_db(taskId) ?? {};
  if ((bAgain || bEvening) && beganToday(taskId)) return URGENCY.today;
  if (onlyCounts(taskId)) return URGENCY.count;
  return cfg.get_plot_main_task_db(taskId)?.executeTaskStoryId ? URGENCY.somebody : URGENCY.deed;
}

/**
 * Returns the place of a step in the list, the highest first. On the card it decides between steps of the same rank. Late in the evening a bed comes
 * first; rewards come before steps, because they are one tap away; a main step that only counts makes room for the daily story.
 */
export function placeInList(taskId: number, one?: Outlook): number {
  if (game.mgrPlot.isTaskExecuting(taskId) && isBedFirst(taskId)) return Number.MAX_VALUE;
  const urgency = urgencyOf(taskId, one);
  const bOwn = urgency === URGENCY.own;
  // A reward that the player has just earned comes before one that was left there.
  if (game.mgrPlot.isTaskFinished(taskId))
    return URGENCY.own + (bOwn ? 2 : 1) + game.mgrTask.getFreshness(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0);
  // Missing beds for the family come before the main story and before work.
  if (isAboutBeds(taskId) && urgency > URGENCY.later) return URGENCY.own + 0.5;
  if (urgency > URGENCY.everyday && isLeftLying(taskId)) return turnOf(taskId);
  // A daily story comes first only on its own day. Later it counts like any person who waits for the player.
  if (cfg.get_small_wish_db(taskId)?.bPage && !beganToday(taskId)) return Math.min(urgency, URGENCY.somebody);
  if (bOwn && onlyCounts(taskId)) return URGENCY.own - 0.5;
  return urgency > URGENCY.later && wentOnToday(taskId) ? Math.max(urgency, URGENCY.today) : urgency;
}
