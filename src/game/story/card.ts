import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { isForThisEvening, isLine, isPromised, onlyCounts, URGENCY, urgencyOf, whyTaskWaits } from './urgency';

export const ROWS = 3;
/** Rows for what there is to do, once somebody also knows what he wishes for. */
const TO_DO = 2;

/** Stories that the card has shown today, the first one first. */
const today = slot.memory(() => ({ day: 0, stories: [] as number[] }));
const storyOf = (taskId: number): number => game.mgrPlot.map2Start.get(taskId) ?? taskId;
export function noteOnCard(tasks: readonly number[]): void {
  const day = game.mgrGameTimer.getCurDayIndex();
  const stories = today.day === day ? today.stories : [];
  Object.assign(today, { day, stories: [...new Set([...stories, ...tasks.map(storyOf)])] });
}

/** Whether the task is a meeting in town this evening. */
const isInTown = (taskId: number): boolean => cfg.get_small_wish_db(taskId)?.bEvening === true;

/**
 * Chooses the tasks for the rows, by importance: the main story, what the player follows, in the evening a meeting, a finished task, what he has pinned, a page of
 * his own life, what the hour wants, the most important one, promises. Whoever has found his feet reads two of them and what he saves for; the rest is in
 * the list. Of several the card prefers those that it has shown today: what stands there in the morning stays until it is done, and a task that had
 * to make room comes back. Finished tasks are on top.
 */
export function chooseRows(tasks: readonly number[]): number[] {
  const { mgrPlot, mgrTask, mgrOptions, mgrGameTimer } = game;
  const open = tasks.filter((id) => mgrPlot.getTaskState(id) === E_TASK_STATE.Executing);
  const dream = open.find((id) => cfg.get_small_wish_db(id)?.bFirst) ?? open.find((id) => id === mgrPlot.dream);
  const isOther = (id: number) => id !== dream && open.includes(id) && cfg.get_small_wish_db(id)?.price !== undefined;
  const listed = tasks.filter((id) => !isOther(id));
  const stories = today.day === mgrGameTimer.getCurDayIndex() ? today.stories : [];
  // Nobody is reminded of a bicycle while today's part of the first debt is missing and there is anything else to do.
  const bOwes = mgrTask.tellFirstDebt() !== '';
  const bMayWish = !bOwes || mgrTask.keepsUp() || (dream !== undefined && (mgrPlot.isTop(dream) || stories.includes(storyOf(dream))));
  const rest = listed.length > 1 && !bMayWish ? listed.filter((id) => id !== dream) : listed;
  const done = rest.filter((id) => !open.includes(id));
  const pending = rest.filter((id) => open.includes(id));
  const shown = stories.flatMap((story) => rest.filter((id) => storyOf(id) === story));
  const queue = [...shown.filter((id) => open.includes(id) && !whyTaskWaits(id)), ...pending];
  // Of his own lines one leads: rather one on which he can do something now.
  const leads = (id: number) => (open.includes(id) ? Number(!whyTaskWaits(id)) + Number(!onlyCounts(id)) : 3);
  const lines = [...new Set([...shown, ...rest])].filter(isLine);
  const line = lines.sort((a, b) => leads(b) - leads(a)).slice(0, 1);
  const urgent = [
    ...line,
    // The task that the player follows, or has just accepted.
    ...pending.filter(mgrPlot.isLedTo),
    ...[...pending.filter(isForThisEvening), ...pending.filter(isInTown)].slice(0, 1),
  ];
  const toDo = [
    ...urgent,
    ...pending.filter(mgrPlot.isTop),
    ...queue.filter((id) => urgencyOf(id) === URGENCY.own && !isLine(id)).slice(0, 1),
    ...queue.filter((id) => cfg.get_small_wish_db(id)?.bHour && !whyTaskWaits(id)).slice(0, 1),
    ...queue.slice(0, 1),
    ...queue.filter(isPromised),
  ].filter((id) => id !== dream);
  const wish = rest.filter((id) => id === dream);
  const bWishes = wish.length > 0 && (mgrOptions.isSkilled() || bOwes);
  const wanted = [
    ...urgent,
    // The task just finished, even while the main story also waits to be claimed.
    ...done.filter((id) => !line.includes(id)).slice(0, 1),
    ...[...new Set(toDo)].slice(0, bWishes ? TO_DO : ROWS),
    ...done,
    ...wish,
    ...queue,
  ];
  const chosen = [...new Set(wanted)].slice(0, ROWS);
  return [...done, ...pending].filter((id) => chosen.includes(id));
}
