import { cfg } from '@/cfg';
import { EVENING } from '@/world/home/household';
import { game } from '@/zvframework/game';
import {
  findMain,
  isBegun,
  isBrief,
  isExecuting,
  isFollowed,
  isGone,
  isIdle,
  isInTheWay,
  isOpen,
  isPage,
  isPageOfToday,
  isResting,
  isThisEvening,
  isUnpaid,
  isWish,
  leftAt,
  mayEnter,
  storyOf,
} from './cardTasks';
import { isBedFirst, outlookOf } from './outlook';
import { beganToday, isAboutBeds, isLine, isNoted, isOwn, onlyCounts } from './steps';
import { isGoingOn } from './urgency';

const ROWS = 3;
/** In the first days two of them are filled until the evening: nobody is to choose between four things yet. The third is for what can't wait. */
const [FIRST_DAYS, FIRST_ROWS] = [7, 2] as const;
export function roomOnCard(): number {
  const { mgrGameTimer } = game;
  return mgrGameTimer.getCurDayIndex() <= FIRST_DAYS && mgrGameTimer.getHour() < EVENING ? FIRST_ROWS : ROWS;
}
/** Rows for what there is to do, once somebody also knows what he wishes for. */
const TO_DO = 2;

/**
 * Who stands in which row today, 0 for nobody. `left`: until when other stories stood there. `tended`: the last day on which he has set out for a step, or
 * could not go on with it.
 */
export interface Card {
  day: number;
  rows: number[];
  left: Record<number, number>;
  tended: Record<number, number>;
}

/** In the morning he goes on with what he was in the middle of. Then whoever asked today is not forgotten: he comes up as soon as there is room. */
const findNoted = (ready: readonly number[], bMorning: boolean): number | undefined => (bMorning ? undefined : ready.find(isNoted));
/** What of all that there is to do now comes first. */
const findFirst = (ready: readonly number[], bMorning: boolean): number | undefined =>
  ready.find((id) => isOwn(id) && (beganToday(id) || (isLine(id) && !onlyCounts(id)))) ??
  ready.find(isAboutBeds) ??
  findNoted(ready, bMorning) ??
  ready.filter(isBegun).sort((a, b) => leftAt(b) - leftAt(a) || Number(isGoingOn(b)) - Number(isGoingOn(a)))[0] ??
  ready.find((id) => cfg.get_small_wish_db(id)?.bHour) ??
  ready[0];

/** What he saves for: beds for his family, and what he was in the middle of and can't pay comes before what he dreams of. */
const findWish = (coming: readonly number[]): number | undefined =>
  coming.find((id) => cfg.get_small_wish_db(id)?.bFirst) ??
  coming.find((id) => (isAboutBeds(id) || isBegun(id)) && isUnpaid(id)) ??
  coming.find((id) => id === game.mgrPlot.dream);

/** Whom a free row goes to: what is there this evening only, a reward, then what there is to do, and once that has its rows, what he saves for. */
function findNext(tasks: readonly number[], main: readonly number[], bMorning: boolean): number {
  const { mgrPlot, mgrTask, mgrOptions, mgrCataclysm2 } = game;
  const { rows } = mgrPlot.card;
  const coming = tasks.filter(isGone);
  const evening = coming.find(isThisEvening);
  if (evening) return evening;
  const rewards = coming.filter((id) => !isOpen(id)).sort((a, b) => leftAt(b) - leftAt(a));
  if (rewards[0] && rows.every((id) => !id || isOpen(id) || main.includes(id))) return rewards[0];
  const bSaves = rows.some((id) => id && (isWish(id) || (!main.includes(id) && isUnpaid(id))));
  const wish = bSaves ? undefined : findWish(coming);
  const bWishes = wish !== undefined && (mgrOptions.isSkilled() || mgrTask.tellFirstDebt() !== '');
  const toDo = coming.filter((id) => isOpen(id) && !isWish(id) && id !== wish);
  // A page, and what he was in the middle of, have their rows from the morning on, also where they wait for their hour: later nobody would make room for them.
  const ready = toDo.filter((id) => !isIdle(id) || isPageOfToday(id) || (isBegun(id) && !isResting(id) && !isUnpaid(id)));
  // He wishes for something when the page of the day is turned, and once what he was in the middle of stands there, too.
  const bWaits = findNoted(ready, bMorning) !== undefined || ready.some((id) => isBegun(id) || isPageOfToday(id) || isAboutBeds(id));
  // As soon as a reward is claimed its row has something to do again.
  const shown = rows.filter(Boolean);
  // Nobody saves for himself, or buys for a house, before he has taken what a day of work gives him for it.
  if (bWishes && !bWaits && shown.length >= TO_DO && shown.some((id) => main.includes(id) || isOpen(id)))
    return ready.find((id) => id === mgrCataclysm2.presentForNext()) ?? wish;
  // In the first days more work is what the debt is about anyway, and the wish comes before it.
  const bCounted = wish !== undefined && roomOnCard() < ROWS;
  const first = findFirst(bCounted ? ready.filter((id) => isBegun(id) || !onlyCounts(id)) : ready, bMorning);
  return first ?? wish ?? rewards[0] ?? toDo[0] ?? (rows.some(isWish) ? undefined : coming[0]) ?? 0;
}

function closeUp(rows: number[]): void {
  rows.sort((a, b) => Number(a === 0) - Number(b === 0));
}

/**
 * The row of the least important task that can wait: one that has to anyway, else the lowest, then what he saves for, and what is half done at last. -1 if
 * none can. For what there is `bTonight` what he saves for goes first: he may have set his mind on the others, and nobody saves in an evening.
 */
function findRowOfLeast(urgent: readonly number[], bTonight: boolean): number {
  const { card } = game.mgrPlot;
  const others = card.rows.filter((id) => isOpen(id) && !urgent.includes(id));
  const deeds = others.filter((id) => !isWish(id) && !isPageOfToday(id));
  const toDo = deeds.filter((id) => !isPage(id) && !isBegun(id));
  const saved = others.find(isWish);
  return card.rows.indexOf(
    deeds.find(isInTheWay) ?? (bTonight ? saved : undefined) ?? toDo.at(-1) ?? saved ?? deeds.find(isUnpaid) ?? others.at(-1) ?? -1,
  );
}

/**
 * Who makes room for what can be done now: whoever rests until the evening or another day; and where nothing on the card can be done, somebody with whom he
 * has not begun, then what he saves for, then whoever has to wait for his hour. -1 if nobody does.
 */
function findIdleRow(urgent: readonly number[], main: readonly number[]): number {
  const { rows } = game.mgrPlot.card;
  const others = rows.filter((id) => id && !urgent.includes(id));
  const deeds = others.filter((id) => isOpen(id) && !isWish(id) && !isPageOfToday(id));
  const resting = deeds.find(isResting);
  if (resting) return rows.indexOf(resting);
  const waits = (id: number) => isOpen(id) && ((main.includes(id) && onlyCounts(id)) || isWish(id) || isIdle(id));
  if (!rows.every((id) => !id || waits(id))) return -1;
  const [saved, page] = roomOnCard() === ROWS ? [others.find(isWish), others.find(isPageOfToday)] : [];
  return rows.indexOf(deeds.find(isInTheWay) ?? saved ?? deeds.find(isUnpaid) ?? deeds[0] ?? page ?? -1);
}

/**
 * The tasks on the card by their rows, 0 for a free one. Whoever stands there stays in his row until he is done or the day ends, and his reward until it
 * is claimed; the next step of a story takes the row of the one before, and others come into free rows. Only his own story, what he has turned to
 * and what is there for some hours only take the row of somebody who can wait, and so does what can be done now where somebody rests,
 * or where nothing can be done at all.
 * `bUnseen`: a window has covered the card until now. Then, and in the morning, his own story and what he has pinned move up. `bCloseUp`: rows below a
 * free one move up.
 */
export function getCard(bUnseen = false, bCloseUp = false): readonly number[] {
  const { mgrPlot } = game;
  const before = mgrPlot.card.rows.join();
  const rows = fillCard(bUnseen, bCloseUp);
  if (rows.join() !== before) mgrPlot.keepCard();
  return rows;
}
/** In the morning: until when stories stood on the card. */
function rememberRows(tasks: readonly number[]): Card['left'] {
  const { mgrGameTimer } = game;
  const midnight = mgrGameTimer.getCurTime() - mgrGameTimer.getTodayTime();
  const seen = tasks.filter((id) => !isGone(id) || leftAt(id) > 0);
  return Object.fromEntries(seen.map((id) => [storyOf(id), isGone(id) ? leftAt(id) : midnight]));
}
/** In the morning: who is for another day, or costs more than he has. */
function rememberWaits(tasks: readonly number[]): Card['tended'] {
  const { mgrGameTimer, mgrPlot } = game;
  const day = mgrGameTimer.getCurDayIndex();
  const waits = (id: number) => isExecuting(id) && storyOf(id) !== id && (isUnpaid(id) || outlookOf(id).at === Number.POSITIVE_INFINITY);
  const last = tasks.map((id): [number, number] => [id, waits(id) ? day : (mgrPlot.card.tended[id] ?? 0)]);
  return Object.fromEntries(last.filter(([, on]) => on > 0));
}
function fillCard(bUnseen: boolean, bCloseUp: boolean): readonly number[] {
  const { mgrPlot, mgrGameTimer } = game;
  const { card } = mgrPlot;
  const tasks = mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId);
  const day = mgrGameTimer.getCurDayIndex();
  const bMorning = card.day !== day || card.rows.length !== ROWS;
  if (bMorning) Object.assign(card, { day, left: rememberRows(tasks), tended: rememberWaits(tasks), rows: Array<number>(ROWS).fill(0) });
  const { rows, left } = card;
  if (mgrPlot.ledTo) card.tended[mgrPlot.ledTo] = day;
  // The next step comes in its place, if there is something to do for it; one for which he has to save comes in that of a wish.
  for (const [row, id] of rows.entries()) {
    if (!id || tasks.includes(id)) continue;
    const next = tasks.find((other) => isGone(other) && storyOf(other) === storyOf(id) && !isResting(other)) ?? 0;
    rows[row] = 0;
    const place = !isOwn(next) && isUnpaid(next) ? rows.findIndex((other) => other && isWish(other) && !mgrPlot.isTop(other)) : row;
    if (place >= 0) rows[place] = next;
  }

  const main = findMain(tasks);
  const leading = [...tasks.filter(mgrPlot.isTop), ...main];
  // What he only looks at in a shop does not stand beside the wish that he has pinned.
  const followed = tasks.filter((id) => isFollowed(id) && !(isWish(id) && leading.some(isWish)));
  const urgent = [...leading, ...followed, ...tasks.filter(isBrief), ...tasks.filter(isThisEvening)];
  const findRow = (id: number): number => {
    // One thing to save for is enough.
    const other = isWish(id) ? rows.findIndex((one) => one && isWish(one)) : -1;
    const least = other >= 0 ? other : rows.includes(0) ? rows.indexOf(0) : findRowOfLeast(urgent, isThisEvening(id));
    // What is handed in this evening comes before a reward that he can take at any hour.
    return least >= 0 || isExecuting(id) ? least : rows.findLastIndex((one) => one && !isOpen(one));
  };
  const enter = (id: number, row = findRow(id)) => {
    if (row < 0) return;
    if (rows[row]) left[storyOf(rows[row])] = mgrGameTimer.getCurTime();
    rows[row] = id;
  };
  const isFull = () => rows.filter(Boolean).length >= roomOnCard();
  // He can save on any day: what he saves for makes room for the page of this one, and for what he can go on with. Where the page can be read now, so does
  // somebody with whom he has not begun.
  if (isFull()) {
    const others = rows.filter((id) => id && isOpen(id) && !urgent.includes(id));
    const page = tasks.find((id) => isPageOfToday(id) && mayEnter(id));
    const saved = others.find(isWish) ?? others.find(isUnpaid);
    const makesRoom = saved ?? (page && !isIdle(page) ? others.findLast((id) => !isBegun(id) && !isPage(id)) : undefined);
    const comes = makesRoom && (page ?? tasks.find((id) => mayEnter(id) && isBegun(id) && !isWish(id) && !isIdle(id)));
    if (comes) enter(comes, rows.indexOf(makesRoom));
  }
  for (const id of urgent) if (isGone(id)) enter(id);
  // What he has pinned comes also where he is on his way to something else, and that or a reward waits in the list.
  for (const id of tasks.filter(mgrPlot.isTop))
    if (isGone(id)) {
      const others = rows.filter((other) => !leading.includes(other));
      enter(id, rows.lastIndexOf(others.findLast((other) => !other || !isThisEvening(other)) ?? others.at(-1) ?? -1));
    }
  if (bMorning) {
    // All that was earned yesterday is there when he gets up, beside one thing to do.
    const free = roomOnCard() - rows.filter(Boolean).length - Number(!rows.some((id) => id && isOpen(id)));
    const earned = tasks.filter((id) => isGone(id) && mgrPlot.isToClaim(id));
    for (const id of earned.slice(0, Math.max(0, free))) enter(id, rows.indexOf(0));
  }
  while (!isFull()) {
    const next = findNext(tasks, main, bMorning);
    if (!next) break;
    enter(next, rows.indexOf(0));
  }
  const idle = findIdleRow(urgent, main);
  const ready = idle < 0 ? [] : tasks.filter((id) => mayEnter(id) && isOpen(id) && !isIdle(id) && !isWish(id));
  const instead = findFirst(ready, bMorning);
  if (instead) enter(instead, idle);
  if (bCloseUp || bMorning) closeUp(rows);
  const bed = tasks.find((id) => isOpen(id) && isBedFirst(id));
  if (bed) {
    // Something to do makes room for it rather than a reward.
    const last = rows.findLastIndex((id) => id && isOpen(id));
    if (isGone(bed)) enter(bed, Math.max(0, last));
    const from = rows.indexOf(bed);
    [rows[0], rows[from]] = [bed, rows[0]!];
  }
  if (bed || (!bUnseen && !bMorning)) return rows;

  for (const [place, id] of leading.entries()) {
    const from = rows.indexOf(id);
    // A page that is turned at noon takes nobody's row.
    if (from > place && (bMorning || isLine(id) || mgrPlot.isTop(id))) [rows[place], rows[from]] = [id, rows[place]!];
  }
  return rows;
}

/** Whether the player has it before his eyes. */
export const isOnCard = (taskId: number): boolean => !isGone(taskId);
/** Rewards for which the card has no row now: they wait in the list. */
export const rewardsInList = (): number =>
  game.mgrPlot.getAllTaskIds().filter(({ curTaskId }) => !isOnCard(curTaskId) && game.mgrPlot.isToClaim(curTaskId)).length;
