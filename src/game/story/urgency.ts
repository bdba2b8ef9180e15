import { cfg } from '@/cfg';
import { TASK_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { isBedFirst, type Outlook, outlookOf } from './outlook';
import { beganToday, deedOf, isAboutBeds, isAsked, isLine, nightsSince, onlyCounts } from './steps';

/**
 * What the player is shown first: the line of his own life, what the day itself wants, a person who waits for him, something to do, a
 * number to fill, what is there every day, and at last what has to wait itself.
 */
export const URGENCY = { own: 6, today: 5, somebody: 4, deed: 3, count: 2, everyday: 1, later: 0 } as const;
export type Urgency = (typeof URGENCY)[keyof typeof URGENCY];

/** What was of this day or evening when it came. On another day it is something that goes on, or waits for him to take its thanks. */
const onLaterDays: Readonly<Record<string, readonly [goesOn: string, yesterday: string, before: string]>> = {
  '今天：': ['接着：', '昨天：', '那天：'],
  '今晚：': ['接着：', '昨晚：', '那晚：'],
};
/** The story to which a step belongs, as the card says it before its name. */
export function preTitleOf(taskId: number): string {
  const { preTitle = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
  const words = beganToday(taskId) ? undefined : onLaterDays[preTitle];
  if (!words) return preTitle;
  const [goesOn, yesterday, before] = words;
  if (!game.mgrPlot.isTaskFinished(taskId)) return goesOn;
  return nightsSince(taskId) === 1 ? yesterday : before;
}

/** Midnights after which a step that is left lying lets others pass. */
const PATIENCE = 3;
/** He has done a part of it, and lately. */
export const isGoingOn = (taskId: number): boolean => game.mgrPlot.isHalfDone(taskId) && game.mgrTask.daysIdle(deedOf(taskId)?.id ?? 0) < PATIENCE;
/** The story stands now above, now below what is there every day, and never above the same neighbour for long. */
function turnOf(taskId: number): number {
  const day = game.mgrGameTimer.getCurDayIndex();
  return URGENCY.everyday - 0.5 + ((0.618 * day + 0.7549 * taskId) % 1);
}
/** The line waits for the player as long as he likes; its pages and everybody else don't. Days on which he went there, or could not go on, don't count. */
export function isLeftLying(taskId: number): boolean {
  const { mgrGameTimer, mgrPlot } = game;
  const since = mgrPlot.card.tended[taskId] ?? 0;
  return !isLine(taskId) && nightsSince(taskId) >= PATIENCE && mgrGameTimer.getCurDayIndex() - since > PATIENCE;
}

/** The player has told somebody that he will do it, and has neither done it nor let it lie for days. */
export function isPromised(taskId: number): boolean {
  const { mgrPlot } = game;
  if (!mgrPlot.isTaskExecuting(taskId) || isLeftLying(taskId)) return false;
  // The player has just heard somebody out, and said yes.
  const bNeighbour = (cfg.get_plot_task_sort_db(taskId)?.sort ?? 0) === 0;
  const { taskType, firstReceiveStoryId } = cfg.get_plot_main_task_db(taskId)!;
  return isAsked(taskId) || taskType === TASK_TYPE.commission || (bNeighbour && (Boolean(firstReceiveStoryId) || wentOnToday(taskId)));
}

/** The player followed this story a while ago, and looks where it goes on. */
function wentOnToday(taskId: number): boolean {
  return game.mgrPlot.map2Start.get(taskId) !== taskId && beganToday(taskId);
}

/**
 * What a step means for today: the order of the card and the list. `whyTaskWaits` says what keeps somebody from it now.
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
 * Where it stands on the card, the highest first: late in the evening a bed comes before all else, a reward is one tap away, and a line that only counts lets the pages of his own story pass.
 */
export function placeOnCard(taskId: number, one?: Outlook): number {
  if (game.mgrPlot.isTaskExecuting(taskId) && isBedFirst(taskId)) return Number.MAX_VALUE;
  const urgency = urgencyOf(taskId, one);
  const bOwn = urgency === URGENCY.own;
  // What he has just done comes before what he has left lying there.
  if (game.mgrPlot.isTaskFinished(taskId))
    return URGENCY.own + (bOwn ? 2 : 1) + game.mgrTask.getFreshness(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0);
  // Nobody looks for work while his mother has no bed tonight.
  if (isAboutBeds(taskId) && urgency > URGENCY.later) return URGENCY.own + 0.5;
  if (urgency > URGENCY.everyday && isLeftLying(taskId)) return turnOf(taskId);
  // A page has its day; then it is somebody to see among others.
  if (cfg.get_small_wish_db(taskId)?.bPage && !beganToday(taskId)) return Math.min(urgency, URGENCY.somebody);
  if (bOwn && onlyCounts(taskId)) return URGENCY.own - 0.5;
  return urgency > URGENCY.later && wentOnToday(taskId) ? Math.max(urgency, URGENCY.today) : urgency;
}
