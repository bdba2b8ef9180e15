import { cfg, madeOf } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE, type TaskState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { isForAnotherDay, mayBeForAnotherDay } from './familyAway';
import { FIRST_EVENINGS } from './firstEvenings';
import { dateOfTomorrow, isBedFirst, isTooLate, priceOf, whyTaskWaits } from './outlook';
import type { SmallWishRow } from './rows';
import { beganToday, nightsSince, onlyCounts } from './steps';
import { isLeftLying } from './urgency';

const { locked, Executing, Finished, GetedReward } = E_TASK_STATE;

/** Game seconds for which a new wish keeps others away. */
const ALONE = DAY;
/** The most wishes at once, so that there is one for every taste. */
const MAX_WISHES = 3;
/** The most unfinished daily stories. A second one comes only when the first has been left for days. */
const MAX_UNREAD_PAGES = 2;
/** Until `FIRST_DAYS` a second daily story may come from `AFTERNOON` on, because a newcomer doesn't know yet what to do with an afternoon. */
const FIRST_DAYS = 10;
const AFTERNOON = 13 * HOUR;
/** On the second day one more daily story comes at this hour. */
const [SECOND_DAY, LATE] = [2, 14 * HOUR];
const MAX_LARGE_WISHES = 2;
/** Hours between which somebody invites the player. */
const [EVENING, NIGHT] = [17, 21] as const;
/** Hour from which no daily story comes any more, because the player wouldn't get there in time. */
const LAST_PAGE_HOUR = 19;
/** Message for a wish that leaves the card on a day when money or time is needed elsewhere. */
const PUT_OFF = '今天先放一放，过了今晚再惦记';
/** Message for a half-finished step whose last day is over. */
const LEFT_OFF = '没做完，也不要紧';
/** Hour from which the card announces the evening. */
const ANNOUNCING_HOUR = 15;
/** Wishes that the player could pay at once, listed beside the large ones: the most expensive. */
const MAX_PAYABLE_WISHES = 2;

const isOpen = (state: TaskState): boolean => state === Executing || state === Finished;
const startOf = (id: number): number => game.mgrPlot.getTaskInfo(id)?.taskStartTime ?? 0;
const holds = (condition: string | undefined, id: number): boolean => Condition.holds(condition, `small_wish_db ${id}`);

/** Returns the current step of the main story. While the next step waits for its day, that is the previous one. */
function stepOfLine(): number {
  const next = game.mgrTask.getMainTaskPoltTaskId();
  return game.mgrPlot.getTaskInfo(next)?.curTaskId ?? next;
}
/** Whether the main story has something that the player can do right now, or hasn't begun. */
function leadsOn(): boolean {
  const { mgrPlot } = game;
  const taskId = stepOfLine();
  const state = cfg.get_plot_main_task_db(taskId) ? mgrPlot.getTaskState(taskId) : locked;
  if (state !== Executing) return state !== GetedReward;
  const way = cfg.get_plot_main_task_db(taskId)!.receiveTaskPathPointId;
  return way !== undefined && wayTo(way) !== undefined && !whyTaskWaits(taskId);
}

type Kind = 'price' | 'bPage' | 'bFirst' | 'bEvening' | 'bHour' | undefined;
const kindOf = ({ price, bPage, bFirst, bEvening, bHour }: SmallWishRow): Kind =>
  bFirst ? 'bFirst' : bPage ? 'bPage' : bEvening ? 'bEvening' : bHour ? 'bHour' : price ? 'price' : undefined;
const byPrice = (a: SmallWishRow, b: SmallWishRow): number => a.price! - b.price!;
/** Wishes by kind. Those to save for are sorted by price. */
const wishes = madeOf('small_wish_db', (rows) => {
  const ofKind = (kind: Kind) => rows.filter((row) => kindOf(row) === kind);
  const kinds = new Map((['bFirst', 'bEvening', 'bHour', undefined] as const).map((kind): [Kind, SmallWishRow[]] => [kind, ofKind(kind)]));
  kinds.set('price', ofKind('price').sort(byPrice));
  const pages = ofKind('bPage').sort((a, b) => Number(b.bSoon ?? false) - Number(a.bSoon ?? false));
  return { rows, kinds, pages, evenings: rows.filter(({ bEvening }) => bEvening) };
});
/** Whether the time of a wish has come. A wish with the brother waits while he is away, and one with the parents while they work late. */
function isDue({ id, when }: SmallWishRow): boolean {
  const step = cfg.get_plot_main_task_db(id);
  return game.mgrPlot.getTaskState(id) === locked && holds(when, id) && !(step && game.mgrBrother.isMissedIn(step)) && !isForAnotherDay(id);
}
/** Whether the player has bought a wish today. The next one comes in the morning at the earliest. */
const hasGotHisWish = (): boolean => game.mgrPlot.doneToday().some((id) => cfg.get_small_wish_db(id)?.price);
/**
 * Returns the invitation that comes next. After the first evenings it is from a different neighbour each day, so that one who was ignored doesn't
 * stand there again.
 */
function nextAsker(comes: (row: SmallWishRow) => boolean): SmallWishRow | undefined {
  const free = wishes().evenings.filter(comes);
  const once = isFirstEvening() ? [] : free.filter(({ bAgain }) => !bAgain);
  return once[game.mgrGameTimer.getCurDayIndex() % once.length] ?? free[0];
}
/** Returns a filter for invitations that would come at an hour of this evening. */
const comesAt =
  (hour: number) =>
  ({ id, when }: SmallWishRow): boolean =>
    game.mgrPlot.getTaskState(id) === locked && Condition.holds(when, `small_wish_db ${id}`, (name) => (name === 'HOUR' ? hour : null));
/** Returns the invitation that comes now. A neighbour whom the card has announced for an earlier hour waits for a player who was at work. */
function askerNow(): SmallWishRow | undefined {
  const now = game.mgrGameTimer.getHour();
  for (let hour: number = isFirstEvening() ? NIGHT : EVENING; hour <= now; hour++) {
    const named = nextAsker(comesAt(hour));
    if (named && isDue(named)) return named;
  }
  return nextAsker(isDue);
}
/** Begins the first wish of a kind whose time has come. */
function offer(kind?: Kind): void {
  const next = kind === 'bEvening' ? askerNow() : wishes().kinds.get(kind)!.find(isDue);
  if (next) game.mgrPlot.unlockNewTaskId(next.id);
}

/**
 * Keeps things to save for in the list: the one that was on the card, then the cheapest that need saving, some that the player could pay now, and a
 * small one beside a large sum.
 */
function offerToSave(open: readonly SmallWishRow[]): void {
  const { mgrPlot } = game;
  const isKept = ({ id }: SmallWishRow) => id === mgrPlot.dream || mgrPlot.isTop(id);
  const spare = game.mgrTask.spareGold();
  // A thing for less than half of the free money in the purse needs no saving.
  const isDream = (price: number) => 2 * price > spare;
  const dreams = open.filter(({ price }) => isDream(price!)).sort(byPrice);
  const atHand = open.filter(({ price, bSmall }) => !bSmall && !isDream(price!)).sort(byPrice);
  const priced = wishes().kinds.get('price')!;
  const others = priced.filter(({ bSmall }) => !bSmall);
  const nearest = others.find((row) => isDream(row.price!) && isDue(row));
  const farthest = dreams.findLast((row) => !isKept(row));
  // A wish that takes some days replaces one that takes weeks.
  const bNearer = dreams.length === MAX_LARGE_WISHES && farthest && nearest && nearest.price! < farthest.price!;
  const next = dreams.length < MAX_LARGE_WISHES ? (others.find((row) => isKept(row) && isDue(row)) ?? nearest) : bNearer && nearest;
  const near = atHand.length < MAX_PAYABLE_WISHES && others.findLast((row) => !isDream(row.price!) && isDue(row));
  if (bNearer) mgrPlot.resetTask(farthest.id);
  const isTrifle = game.mgrTask.trifles();
  const isSmall = ({ price, bSmall }: SmallWishRow) => bSmall || isTrifle(price!);
  const cameToday = ({ id, bSmall }: SmallWishRow) => bSmall && mgrPlot.getTaskState(id) !== locked && beganToday(id);
  const small = !open.some(isSmall) && !priced.some(cameToday) && !mgrPlot.hasJustTreated() && priced.find((row) => isSmall(row) && isDue(row));
  // A small wish that was ignored yesterday makes room for another one.
  const stale = open.find(({ id, bSmall }) => bSmall && !beganToday(id) && !mgrPlot.isTop(id) && !mgrPlot.isLedTo(id));
  const waiting = stale ? priced.filter((row) => row.bSmall && isDue(row)) : [];
  const other = waiting.find((row) => priced.indexOf(row) > priced.indexOf(stale!)) ?? waiting[0];
  if (other) mgrPlot.resetTask(stale!.id);
  for (const row of [next, near, small, other]) if (row) mgrPlot.unlockNewTaskId(row.id);
  // The cheapest one that was ignored leaves the list. The shops still have it.
  const least = atHand.find((row) => !isKept(row) && !isSmall(row));
  if (least && atHand.length > MAX_PAYABLE_WISHES) mgrPlot.resetTask(least.id);
}

/** Whether the main story has brought something new today, or asks for more than a number. */
function tellsToday(): boolean {
  const taskId = game.mgrTask.getMainTaskPoltTaskId();
  return (beganToday(taskId) || !onlyCounts(taskId)) && leadsOn();
}

/** Returns the message for a wish that leaves the card unfinished; '' if none is needed. */
export function tellEnd(taskId: number): string {
  const { ends, price, bEvening } = cfg.get_small_wish_db(taskId) ?? {};
  return ends ?? (price && !game.mgrDay.isQuietDay() ? PUT_OFF : bEvening ? '今晚散了，改天傍晚再来' : '');
}

/** Removes a wish that is over. Some may come again. `bQuiet`: no money is needed this evening, so the player may save for something. */
function dropWhenOver({ id, over, until = Infinity, bAgain, price, bFirst, bEvening, bOfNight, days }: SmallWishRow, bQuiet: boolean): void {
  const { mgrPlot, mgrGameTimer } = game;
  if (bOfNight && mgrPlot.getTaskState(id) === Finished) mgrPlot.obtainTaskReward(id, true);
  const state = mgrPlot.getTaskState(id);
  const bTooLate = mgrGameTimer.getHour() >= until;
  const isPast = (): boolean => bTooLate || Boolean(over && holds(over, id));
  const isOver = () => isPast() || (price && !bQuiet);
  // An invitation may return on another evening, a daily task on another day, and a thing to save for when its season is over.
  const mayReturn = () => (bEvening ? bAgain && isOver() : bFirst || (bAgain && !beganToday(id) && (!price || isPast())));
  const bEnds = state === Executing && isOver();
  const says = bEnds && (!bEvening || mgrPlot.isLedTo(id)) ? tellEnd(id) : '';
  if (says) {
    if (!bTooLate && mgrPlot.isOnTheWayTo(id)) return;
    // No message about what wasn't on the card, or to a player who has gone to bed.
    if (mgrPlot.isOnCard(id) && !game.mgrDay.bOffToBed) game.mgrTip.showMsgTip(`${cfg.get_plot_main_task_db(id)?.title}：${says}`);
  }
  if (bEnds || (state === GetedReward && mayReturn())) mgrPlot.resetTask(id);
  else if (state === Executing && days && nightsSince(id) >= days) {
    // The last day of a step ends in the morning, and a player who has done a part of it is told.
    if (mgrPlot.isHalfDone(id)) game.mgrTip.showMsgTip(`${cfg.get_plot_main_task_db(id)?.title}：${LEFT_OFF}`);
    mgrPlot.finishSeriesTask(id);
  }
}

/** Returns the daily stories that may come beside these unfinished ones. A story for one day of the week doesn't wait for others. */
function pagesBeside(unread: readonly SmallWishRow[]): readonly SmallWishRow[] {
  const bRoom = unread.length < MAX_UNREAD_PAGES && unread.every(({ id }) => isLeftLying(id));
  return bRoom ? wishes().pages : wishes().pages.filter(({ days }) => days === 1);
}
/** Whether a daily story has already come today; in the first days, in this half of the day. */
function isTurned(pages: readonly SmallWishRow[]): boolean {
  const { mgrGameTimer, mgrPlot } = game;
  const time = mgrGameTimer.getTodayTime();
  const day = mgrGameTimer.getCurDayIndex();
  const begins = day > FIRST_DAYS ? [] : day === SECOND_DAY ? [LATE, AFTERNOON] : [AFTERNOON];
  const since = time - (begins.find((begin) => time >= begin) ?? 0);
  return pages.some(({ id }) => mgrPlot.getTaskState(id) !== locked && mgrGameTimer.elapsed(startOf(id)) < since);
}

/**
 * Whether another invitation may come this evening. Usually there is one; in the first days there is one each hour, unless the player is on the way
 * to the last one. None comes while the flood is near.
 */
function isEveningFree(): boolean {
  const { mgrGameTimer, mgrPlot, mgrCataclysm2 } = game;
  if (mgrCataclysm2.isInCountDown()) return false;
  const came = wishes().evenings.filter(({ id }) => mgrPlot.getTaskState(id) !== locked && beganToday(id));
  if (!isFirstEvening()) return came.length === 0;
  const thisHour = mgrGameTimer.getTodayTime() % HOUR;
  const isOnTheWayTo = (id: number) => mgrPlot.isTaskExecuting(id) && mgrPlot.isLedTo(id) && whyTaskWaits(id) === undefined;
  return came.every(({ id }) => !isOnTheWayTo(id) && mgrGameTimer.elapsed(startOf(id)) > thisHour);
}
interface Ahead {
  hour: number;
  taskId: number;
}
const isFirstEvening = (): boolean => game.mgrGameTimer.getCurDayIndex() <= FIRST_EVENINGS;
/**
 * Returns the invitations that are still to come this evening, with their hours, the next one first. After the first evenings there is only one an
 * evening, announced from the afternoon on.
 */
export function eveningAhead(): Ahead[] {
  const { mgrGameTimer } = game;
  const ahead: Ahead[] = [];
  if (!isFirstEvening() && (mgrGameTimer.getHour() < ANNOUNCING_HOUR || !isEveningFree())) return ahead;
  for (let hour = Math.max(EVENING, Math.floor(mgrGameTimer.getHour()) + Number(isFirstEvening())); hour < NIGHT; hour++) {
    // An invitation that ends in the middle of this hour doesn't come any more.
    const comes = comesAt(Math.max(hour, mgrGameTimer.getHour()));
    const next = nextAsker((row) => !ahead.some(({ taskId }) => taskId === row.id) && comes(row));
    if (next) ahead.push({ hour, taskId: next.id });
    if (next && !isFirstEvening()) break;
  }
  return ahead;
}

/** Called about once a second: makes sure that there is always a next small wish on the player's card. */
export function keepSmallWishes(): void {
  const { mgrPlot, mgrGameTimer, mgrDay } = game;
  const bQuiet = mgrDay.isQuietDay();
  const { rows, pages: allPages } = wishes();
  const begun = rows.filter(({ id }) => mgrPlot.getTaskState(id) !== locked);
  for (const row of begun) dropWhenOver(row, bQuiet);
  const open = begun.filter(({ id }) => isOpen(mgrPlot.getTaskState(id)));
  if (bQuiet) {
    offer('bFirst');
    if (!hasGotHisWish()) offerToSave(open.filter(({ id, price }) => price && mgrPlot.isTaskExecuting(id)));
  }
  if (isEveningFree()) offer('bEvening');
  const sequel = allPages.find((row) => row.bSameDay && isDue(row));
  if (sequel) mgrPlot.unlockNewTaskId(sequel.id);
  const bTurns = mgrGameTimer.getHour() < LAST_PAGE_HOUR && !game.mgrCataclysm2.isDayOfWater();
  const page = bTurns && !isTurned(allPages) && !tellsToday() && pagesBeside(open.filter(({ bPage }) => bPage)).find(isDue);
  if (page) mgrPlot.unlockNewTaskId(page.id);
  const others = open.filter((row) => !kindOf(row));
  const bNew = others.some(({ id }) => mgrGameTimer.elapsed(startOf(id)) < ALONE);
  // A missing bed is brought up even while the main story goes on.
  const bed = rows.find(({ id }) => isBedFirst(id));
  if (bed && isDue(bed) && !mgrPlot.getAllNeedShowTaskIds().some(({ curTaskId }) => isBedFirst(curTaskId))) mgrPlot.unlockNewTaskId(bed.id);
  if (leadsOn()) return;
  offer('bHour');
  if (!bNew && others.length < MAX_WISHES) offer();
}

/**
 * Returns what comes later today, a daily story or an invitation, as the card names it: "13点：一截铅笔头". `bInFull`: what there will be to do, and where.
 */
export function tellLaterToday(bInFull = false): string {
  return leadsOn() ? '' : tell(nextPage() ?? (isFirstEvening() ? eveningAhead()[0] : undefined), bInFull);
}
/**
 * Returns the flood or the invitation of this evening, for a line of its own on the task card: "17点：四张桌子拼一张". Invitations of the first evenings have
 * none.
 */
export const tellEveningAhead = (bInFull = false): string =>
  game.mgrCataclysm2.tellWater(bInFull) || (isFirstEvening() ? '' : tell(eveningAhead()[0], bInFull));
function tell(next: Ahead | undefined, bInFull: boolean): string {
  const { title, shortDesc } = (next && cfg.get_plot_main_task_db(next.taskId)) ?? {};
  return next ? `${next.hour}点：${bInFull ? shortDesc : title}` : '';
}
function nextPage(): Ahead | undefined {
  const hour = game.mgrGameTimer.getHour();
  const { pages } = wishes();
  const bTurned = pages.some(({ id }) => game.mgrPlot.getTaskState(id) !== locked && beganToday(id));
  for (const { id, when } of bTurned ? pages.filter(({ bSameDay }) => bSameDay) : pages) {
    const from = Number(/HOUR>=(\d+)/.exec(when)?.[1] ?? 0);
    const isThen = () => Condition.holds(when, `small_wish_db ${id}`, (name) => (name === 'HOUR' ? from : null));
    if (hour < from && game.mgrPlot.getTaskState(id) === locked && isThen()) return { taskId: id, hour: from };
  }
  return undefined;
}

/** Whether a wish comes at that hour of tomorrow. In a challenge none does. */
function comesTomorrow({ id, when }: SmallWishRow, hour: number): boolean {
  if (game.mgrGameTimer.isInChallenge()) return false;
  const then: Readonly<Record<string, number>> = { ...dateOfTomorrow(), HOUR: hour };
  return Condition.holds(when, `small_wish_db ${id}`, (name) => then[name] ?? null);
}
/**
 * Returns the id of tomorrow evening's first invitation. After the first evenings it is 0, because the invitation then depends on what the player
 * does during the day.
 */
export function eveningOfTomorrow(): number {
  const { mgrPlot, mgrGameTimer } = game;
  if (mgrGameTimer.getCurDayIndex() >= FIRST_EVENINGS) return 0;
  // A neighbour who was ignored tonight asks again.
  const mayCome = ({ id }: SmallWishRow) => mgrPlot.getTaskState(id) === locked || mgrPlot.isTaskExecuting(id);
  return wishes().evenings.find((row) => mayCome(row) && comesTomorrow(row, EVENING))?.id ?? 0;
}

/** Returns the step of the main story for which it is only too late today, so that it is there in the morning; 0 for none. */
export function leftForTomorrow(): number {
  const taskId = stepOfLine();
  return game.mgrPlot.isTaskExecuting(taskId) && !onlyCounts(taskId) && isTooLate(taskId) ? taskId : 0;
}
/**
 * Returns the daily story that comes tomorrow; 0 while the main story goes on, while unfinished ones leave no room, or if it depends on who works
 * late.
 */
export function pageOfTomorrow(): number {
  const { mgrPlot, mgrGameTimer } = game;
  if (tellsToday() || leftForTomorrow()) return 0;
  const unread = wishes().pages.filter(({ id }) => isOpen(mgrPlot.getTaskState(id)));
  const comes = (row: SmallWishRow) => [mgrGameTimer.dayStartTime, AFTERNOON].some((time) => comesTomorrow(row, time / HOUR));
  const next = pagesBeside(unread).find((row) => mgrPlot.getTaskState(row.id) === locked && comes(row))?.id ?? 0;
  return mayBeForAnotherDay(next) ? 0 : next;
}

/** 元 from which on savings are meant for a home. Such wishes are weeks away. */
const MIN_HOME_PRICE = 10_000;
function isForHome(taskId: number): boolean {
  const { shortDesc = '', baseTaskId = 0 } = cfg.get_plot_main_task_db(taskId) ?? {};
  const { exeMsg, exeValue = 0 } = cfg.get_base_task_db(baseTaskId) ?? {};
  return shortDesc.includes('%down') || (exeMsg === 'MSG_SAVED_NUM' && exeValue >= MIN_HOME_PRICE);
}

/** Whether a wish helps the flooded town and the player can pay it. It goes before the player's own wishes, such as a car. */
const isForTown = (taskId: number): boolean =>
  cfg.get_plot_main_task_db(taskId)?.shortDesc?.includes('%give') === true && priceOf(taskId) <= game.mgrBag.gold;

/** Whether the next wish waits for the morning. A pinned one doesn't, nor the home for which the player has been saving all along. */
export const isForTomorrow = (dream: number): boolean => hasGotHisWish() && !game.mgrPlot.isTop(dream) && !isForHome(dream);

const isToSaveFor = (id: number): boolean => game.mgrPlot.getTaskState(id) === Executing && priceOf(id) > 0 && !game.mgrRentHouse.wayByVoucher(id);
const byPriceOf = (listed: readonly number[]): number[] => listed.filter(isToSaveFor).sort((a, b) => priceOf(a) - priceOf(b));

/**
 * Returns the wish for which the card has the player save next: a pinned one, else a treat, a home, or help for the town.
 * Otherwise the last wish stays until it is bought, or until a much nearer one comes. The next one is the cheapest that the player can't pay yet, so
 * that nothing empties the purse at once.
 * While a debt is due within days, it is something small. Once the player has the money for the debt, it is something that this money could buy
 * instead.
 */
export function nextDream(listed: readonly number[], kept: number): number {
  const { mgrPlot, mgrDay } = game;
  // A debt or a story only interrupts the saving.
  if (!mgrDay.isQuietDay()) return kept;
  // The wish is paid, but the parcel hasn't arrived yet.
  if (mgrPlot.orderedFor(kept)) return kept;
  const wanted = byPriceOf(listed);
  const home = listed.find((id) => mgrPlot.getTaskState(id) === Executing && isForHome(id));
  const small = wanted.find((id) => cfg.get_small_wish_db(id)?.bSmall);
  const isTrifle = game.mgrTask.trifles();
  const first =
    wanted.find((id) => mgrPlot.isTop(id)) ??
    wanted.find((id) => game.mgrTask.takesFromBill(priceOf(id))) ??
    small ??
    home ??
    wanted.find(isForTown) ??
    wanted.find((id) => isTrifle(priceOf(id)));
  if (first) return first;
  const spare = game.mgrTask.spareGold();
  const next = wanted.find((id) => priceOf(id) > spare);
  const bNearer = next !== undefined && priceOf(next) < MIN_HOME_PRICE && priceOf(kept) >= MIN_HOME_PRICE;
  if (wanted.includes(kept) && !bNearer) return kept;
  return next ?? wanted.at(-1) ?? kept;
}

/** Returns the wish for which the player saves, and one that could follow or replace it. */
export function wishesAhead(listed: readonly number[], dream: number): number[] {
  const wanted = byPriceOf(listed);
  const others = wanted.filter((id) => id !== dream);
  const next = others.find((id) => priceOf(id) > priceOf(dream)) ?? others.at(-1);
  return [...wanted.filter((id) => id === dream), ...(next ? [next] : [])];
}
