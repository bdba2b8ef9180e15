import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { FIRST_EVENINGS } from './firstEvenings';
import { isForThisEvening, isLeftLying, isLine, isPromised, onlyCounts, URGENCY, urgencyOf, whyTaskWaits } from './urgency';

export const ROWS = 3;
/** Rows for what there is to do, once somebody also knows what he wishes for. */
const TO_DO = 2;

/** Stories on the card now, and all that it has shown today, the last ones first. */
const today = slot.memory(() => ({ day: 0, present: [] as number[], stories: [] as number[] }));
const storyOf = (taskId: number): number => game.mgrPlot.map2Start.get(taskId) ?? taskId;
function noteOnCard(tasks: readonly number[]): void {
  const day = game.mgrGameTimer.getCurDayIndex();
  const present = tasks.map(storyOf);
  Object.assign(today, { day, present, stories: [...new Set([...present, ...(today.day === day ? today.stories : [])])] });
}

/** What he is in the middle of: a step of it lies behind him, and the next one not for days. */
function isBegun(story: number): boolean {
  const taskId = game.mgrPlot.getSeriesExecutingTaskId(story);
  return taskId > 0 && taskId !== story && !isLeftLying(taskId);
}
/** What the card has shown today. In the morning that is what he was in the middle of the evening before. */
function remembered(): Pick<typeof today, 'present' | 'stories'> {
  const day = game.mgrGameTimer.getCurDayIndex();
  if (today.day === day) return today;
  const begun = today.day === day - 1 ? today.present.filter(isBegun) : [];
  return { present: begun, stories: begun };
}

/**
 * Gives the chosen tasks their places: whoever stands on the card stays where he is, and others come into places that are free, or below. Only what
 * the player has pinned and the story of his own life move up, and change places with who stood there. `standing` has 0 for a free place; who is not
 * chosen any more is just saying goodbye.
 */
export function placeRows(standing: readonly number[], chosen: readonly number[]): number[] {
  const rows = [...standing];
  for (const id of chosen.filter((one) => !rows.includes(one))) {
    const free = rows.indexOf(0);
    rows[free < 0 ? rows.length : free] = id;
  }
  const placed = rows.filter((id) => id > 0).slice(0, ROWS);
  const main = chosen.slice(0, 1).filter((id) => urgencyOf(id) === URGENCY.own);
  const leading = new Set([...chosen.filter(game.mgrPlot.isTop), ...main]);
  for (const [place, id] of [...leading].entries()) {
    const from = placed.indexOf(id);
    if (from > place && chosen.includes(placed[place]!)) [placed[place], placed[from]] = [id, placed[place]!];
  }
  noteOnCard(placed);
  return placed;
}

/** Whether the task is a meeting in town this evening. */
const isInTown = (taskId: number): boolean => cfg.get_small_wish_db(taskId)?.bEvening === true;

/**
 * Chooses the tasks for the rows, by importance: the main task, what the player follows, in the evening a meeting, a finished task, what he has pinned,
 * what stands there already and can be done now, a page of his own life, what the hour wants, the most important one, promises. Whoever has found his
 * feet reads two of them and what he saves for; the rest is in the list. Of several the card prefers those that it has shown today, so a task that had
 * to make room comes back. The main task is the story of his own life, and while that rests, its page.
 */
export function chooseRows(tasks: readonly number[]): number[] {
  const { mgrPlot, mgrTask, mgrOptions } = game;
  const open = tasks.filter((id) => mgrPlot.getTaskState(id) === E_TASK_STATE.Executing);
  const dream = open.find((id) => cfg.get_small_wish_db(id)?.bFirst) ?? open.find((id) => id === mgrPlot.dream);
  const isOther = (id: number) => id !== dream && open.includes(id) && cfg.get_small_wish_db(id)?.price !== undefined;
  const listed = tasks.filter((id) => !isOther(id));
  const { present, stories } = remembered();
  const done = listed.filter((id) => !open.includes(id));
  const pending = listed.filter((id) => open.includes(id));
  const shown = stories.flatMap((story) => listed.filter((id) => storyOf(id) === story));
  const goesOn = shown.filter((id) => open.includes(id) && !whyTaskWaits(id));
  const queue = [...goesOn, ...pending];
  const isOwn = (id: number) => urgencyOf(id) === URGENCY.own;
  // Of his own lines one leads: rather one on which he can do something now.
  const leads = (id: number) => (isLine(id) ? 4 : 0) + (open.includes(id) ? Number(!whyTaskWaits(id)) + Number(!onlyCounts(id)) : 3);
  const main = [...new Set([...shown, ...listed])]
    .filter(isOwn)
    .sort((a, b) => leads(b) - leads(a))
    .slice(0, 1);
  const urgent = [
    ...main,
    // The task that the player follows, or has just accepted, and how it goes on.
    ...pending.filter((id) => mgrPlot.isLedTo(id) || (storyOf(id) === storyOf(mgrPlot.ledTo) && !whyTaskWaits(id))),
    ...[...pending.filter(isForThisEvening), ...pending.filter(isInTown)].slice(0, 1),
  ];
  // A page of the new day comes before what is left from yesterday, and not before what stands there since this morning.
  const stands = goesOn.filter((id) => present.includes(storyOf(id)));
  const toDo = [
    ...urgent,
    ...pending.filter(mgrPlot.isTop),
    ...(today.day === game.mgrGameTimer.getCurDayIndex() ? stands : []),
    ...queue.filter((id) => isOwn(id) && !isLine(id)).slice(0, 1),
    ...stands,
    ...queue.filter((id) => cfg.get_small_wish_db(id)?.bHour && !whyTaskWaits(id)).slice(0, 1),
    ...queue.slice(0, 1),
    ...queue.filter(isPromised),
  ].filter((id) => id !== dream);
  const wish = listed.filter((id) => id === dream);
  const bWishes = wish.length > 0 && (mgrOptions.isSkilled() || mgrTask.tellFirstDebt() !== '');
  // In the first days what stands there to be done makes no room for a wish before it is done, or its hour is over.
  const standing = new Set(toDo.filter((id) => present.includes(storyOf(id)))).size;
  const bMakesRoom = game.mgrGameTimer.getCurDayIndex() > FIRST_EVENINGS || present.includes(storyOf(dream ?? 0));
  const places = bWishes ? Math.max(TO_DO, bMakesRoom ? 0 : standing) : ROWS;
  // The task just finished, even while the main story also waits to be claimed. Where a wish stands beside it already, neither makes room for another.
  const toClaim = done.filter((id) => !main.includes(id)).slice(0, 1);
  const bBoth = wish.length > 0 && [...toClaim, ...wish].every((id) => present.includes(storyOf(id)));
  const wanted = [...urgent, ...toClaim, ...[...new Set(toDo)].slice(0, places - (bBoth ? toClaim.length : 0)), ...done, ...wish, ...queue];
  const chosen = [...new Set(wanted)].slice(0, ROWS);
  // What he saves for stands below what there is to do.
  return main.includes(dream!) ? chosen : [...chosen.filter((id) => id !== dream), ...chosen.filter((id) => id === dream)];
}
