import { cfg, madeOf, rowsBy } from '@/cfg';
import type { HouseLoan } from '@/game/housing/houseRecord';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { isInReachToday } from '@/zvframework/leadTo';
import { exact } from '@/zvframework/tools/data';
import type { ForceTaskRow } from '../rows';

/** `type` and `chatType` of an evening call about money. */
const EVENING = 2;
const CHAT = 1;
/** Days before a call: from `A_WEEK` on a wish has to make room for the debt, and from `NEAR` on the task card speaks of it. */
export const [A_WEEK, NEAR] = [7, 3] as const;
/** The least days that the family's story takes from one debt to the next. */
const FROM_SUM_TO_SUM = 2;

/** A sum of money, and the evening on which it is due. */
export interface Due {
  amount: number;
  /** `SOME_DAY` if that day has passed and the family's story hasn't reached the debt yet. */
  day: number;
  /** The name of a bill, and a sentence about it. Debts have neither. */
  title?: string;
  why?: string;
  /** The name of a debt: "还婶婶", "老屋". */
  called?: string;
  /** Whether it is the first debt of a life, which is saved day by day. */
  bFirst?: boolean;
  /** Whether the player has asked for time, which costs a tenth more. */
  bGrown?: boolean;
  /** Whether some of it is due on a later evening. */
  bSpread?: boolean;
  /** Whether `day` is only the earliest possible day, because the family's story has yet to reach the debt, or reaches it late. */
  bSoonest?: boolean;
}
/** A debt or bill that is asked for on the phone, from that evening on. */
export interface Owed extends Due {
  /** The base task that waits for the payment. */
  baseTaskId: number;
  /** Whether the family's story hasn't reached this debt. Then there is no call, whatever the day, and no wish has to make room for the debt. */
  bAhead?: boolean;
}
export const SOME_DAY = Number.POSITIVE_INFINITY;
/** Returns the base task that is done as soon as the player has asked for time. */
export const graceOf = (baseTaskId: number): number => baseTaskId + 5;

const isCall = ({ type, chatType }: ForceTaskRow): boolean => type === EVENING && chatType === CHAT;
/** An evening call: the day from which it may come, and the other conditions for it. */
interface Call {
  row: ForceTaskRow;
  day: number;
  condition: string;
}
/** Evening calls about debts. Read from the rows only once, because the task card asks for them several times a second. */
const debtCalls = madeOf('force_task_db', (rows) =>
  rows.flatMap((row): Call[] => {
    const { condition = '', bill } = row;
    const [due, day] = /DAY>=(\d+)&&/.exec(condition) ?? [];
    return isCall(row) && due && !bill ? [{ row, day: Number(day), condition: condition.replace(due, '') }] : [];
  }),
);
/** Rows of each bill. Only one or two of a hundred bills are announced at a time. */
const billRows = rowsBy('force_task_db', ({ bill, baseTaskId }) => (bill ? baseTaskId : 0));
function callsToCome(): Call[] {
  const { mgrTask } = game;
  // The player knows of a bill only after the call that announces it.
  const bills = mgrTask
    .announced()
    .filter((id) => mgrTask.hasHeardOf(id))
    .flatMap((id) => billRows(id).map((row) => ({ row, day: mgrTask.eveningOfBill(id)!, condition: row.condition ?? '' })));
  return [...debtCalls(), ...bills];
}

/** Returns the day by which a debt is sorted. A debt without a day counts as due tomorrow. */
export const placeOf = ({ day }: Pick<Due, 'day'>): number => (day === SOME_DAY ? game.mgrGameTimer.getCurDayIndex() + 1 : day);
/**
 * Returns all debts and bills that are still to be paid, the next one first. A debt that was put off may have grown.
 * @piece stories
 */
export function getDebts(): Owed[] {
  const { mgrTask } = game;
  if (game.mgrGameTimer.isInChallenge()) return [];
  const debts = new Map<number, Owed>();
  const line = cfg.get_plot_main_task_db(mgrTask.getMainTaskPoltTaskId());
  const onLine = line?.baseTaskId;
  const afterLine = cfg.get_plot_main_task_db(line?.nextId ?? 0)?.baseTaskId;
  for (const { row, day, condition } of callsToCome()) {
    const { storyId = 0, baseTaskId, bNew, bill, called, bFirst } = row;
    const amount = cfg.get_chat_db(storyId)?.repaymentNum;
    const state = mgrTask.getBaseTaskState(baseTaskId);
    // The main line may be at this step already, while the player has yet to take the reward of the step before.
    const bBegun = state >= E_TASK_STATE.Executing || onLine === baseTaskId;
    if (!amount || state >= E_TASK_STATE.Finished || (bNew && !bBegun)) continue;
    if (!Condition.holds(condition, `debt ${baseTaskId}`)) continue;
    const bGrown = mgrTask.isBaseTaskFinised(graceOf(baseTaskId));
    debts.set(baseTaskId, { baseTaskId, amount, day, called, bFirst, bGrown, title: bill?.title, why: bill?.why });
  }
  const today = game.mgrGameTimer.getCurDayIndex();
  const inOrder = [...debts.values()].sort((a, b) => a.day - b.day);
  // Only the family's next debt can have been put off, and all others wait for it.
  const next = inOrder.find(({ title }) => title === undefined);
  let earliest = today;
  for (const owed of inOrder) {
    if (owed.title) {
      owed.day = Math.max(owed.day, today);
      continue;
    }
    const bBegun = owed.baseTaskId === onLine;
    const own = owed === next ? mgrTask.eveningOfCall(owed.day) : owed.day;
    const evening = Math.max(own, earliest);
    // For the first debt of a life the player puts money aside from the first morning on, whatever the story is about before it.
    owed.bAhead = !bBegun && !(owed.bFirst && evening > today);
    // A debt that is the very next step of the story can be due tonight, or tomorrow if its own day is over.
    const soonest = owed.baseTaskId === afterLine ? today + Number(owed.day < today) : SOME_DAY;
    owed.day = bBegun || evening > today ? evening : soonest;
    earliest = placeOf(owed) + FROM_SUM_TO_SUM;
    owed.bSoonest = owed.bAhead && (evening > own || daysUntil(evening) <= NEAR);
  }
  return inOrder.sort((a, b) => placeOf(a) - placeOf(b));
}

export const owesTonight = (): number => game.mgrTask.getDebts().find(({ day }) => day === game.mgrGameTimer.getCurDayIndex())?.amount ?? 0;

const askedFor = madeOf('force_task_db', (rows) => [...new Set(rows.filter(isCall).map(({ baseTaskId }) => baseTaskId))]);
/** Returns how many debts are paid that were asked for on the phone. */
export const countPaidDebts = (): number => askedFor().filter((id) => game.mgrTask.isBaseTaskFinised(id)).length;

/** Returns what the bank pays: the whole price if the purse doesn't hold enough, else nothing. */
const fromBank = (spent: number): number => (game.mgrBag.affords(spent) ? 0 : spent);
/** Returns the 元 in the purse, or those that would be left after paying `spent`. */
export const goldHeld = (spent = 0): number => Math.floor(exact(game.mgrBag.gold - spent + fromBank(spent)));
/** Returns all the player's money in the purse and in the bank, after paying `spent`; below 0 if they owe more. */
export const heldInAll = (spent = 0): number => Math.floor(exact(game.mgrBag.gold + Math.max(0, game.mgrBank.getBalance()) - spent));

export const daysUntil = (day: number): number => day - game.mgrGameTimer.getCurDayIndex();
export const missingOf = (amount: number, spent = 0): number => Math.max(0, amount - goldHeld(spent));
/** Returns what is still missing after the rewards on the task card have been claimed. */
export const missingAfterCard = (missing: number): number => Math.max(0, missing - game.mgrPlot.getGoldToTake());

/**
 * Returns what is paid out of the purse tonight before the call about a debt: the wages of the farm workers, and the family's bill; 0 for a later
 * day.
 */
export const paidBefore = ({ day }: Pick<Due, 'day'>): number =>
  daysUntil(day) > 0 ? 0 : game.mgrFarmWorker.getTotalWages() + game.mgrHouseBuy.getBillTonight();

/**
 * Whether the whole sum can be paid from the bank. Rent and wages are paid out of the purse alone, so what it lacks for them has to be fetched first.
 */
export const isInBank = (owed: Owed, spent = 0): boolean =>
  game.mgrBank.getBalance() - fromBank(spent) - missingOf(paidBefore(owed), spent) >= owed.amount;
/** Returns what leaves the purse tonight for a debt, with what is paid before it. */
export const fromPurse = (owed: Owed): number => paidBefore(owed) + (isInBank(owed) ? 0 : owed.amount);

/**
 * Returns what an instalment needs in the purse. Tonight's is on one bill with the family's food and wages, and is paid after the wages of the farm
 * workers.
 */
const wantedForLoan = ({ periodPrice, nextRepayDayIndex: day }: HouseLoan): number =>
  daysUntil(day) <= 0 && game.mgrHouseBuy.getBillTonight() > 0 ? paidBefore({ day }) : periodPrice;

/** Returns the debt that is asked for within this many days, whatever else the player does. */
export const askedWithin = (days: number): Owed | undefined => getDebts().find(({ day, bAhead }) => !bAhead && daysUntil(day) <= days);
/** Returns the instalment that the player has missed, if they can still pay it at the bank today. */
export function missedLoan(): HouseLoan | undefined {
  const loan = game.mgrHouseBuy.getLoanDue();
  return loan && loan.sellDayIndex > 0 && heldInAll() >= loan.periodPrice && isInReachToday('BuildingBank') ? loan : undefined;
}
/** Returns the debt of the next days that the player should think of now. A missed instalment comes first, because the house is sold in the morning. */
export const nearDebt = (): Owed | undefined => (missedLoan() ? undefined : askedWithin(NEAR));
/**
 * Returns the next debt if it is due within this many days, even if the story has yet to reach it. `bGrows`: leaves out a debt that has grown
 * already, because a debt grows only once.
 */
export function savedWithin(days: number, bGrows = false): Owed | undefined {
  const next = getDebts().find(({ bGrown }) => !(bGrows && bGrown));
  return next && daysUntil(placeOf(next)) <= days ? next : undefined;
}

/** Returns the sum that a debt and the house need within this many days, and the first day on which some of it is due. */
export function dueWithin(days: number, debt: Owed | null = askedWithin(days) ?? null): Due | undefined {
  const loan = game.mgrHouseBuy.getLoanDue();
  const sums: Due[] = [];
  if (debt) sums.push({ ...debt, amount: debt.amount + paidBefore(debt) });
  // Tonight's instalment is already counted, with the bill that is paid before the call.
  const bCounted = debt && daysUntil(debt.day) <= 0 && loan && daysUntil(loan.nextRepayDayIndex) <= 0;
  if (loan && !bCounted && daysUntil(loan.nextRepayDayIndex) <= days) sums.push({ amount: wantedForLoan(loan), day: loan.nextRepayDayIndex });
  if (sums.length === 0) return undefined;
  const first = sums.reduce((one, other) => (other.day < one.day ? other : one));
  return { ...first, amount: sums.reduce((all, { amount }) => all + amount, 0), bSpread: sums.some(({ day }) => day > first.day) };
}
export const missedAfter = (price: number, { amount }: Due): number => Math.max(0, amount - heldInAll(price));

/** Returns what the purse lacks for a debt, after everything that is paid before it. */
export const lackingFor = (owed: Owed, spent = 0): number => (isInBank(owed, spent) ? 0 : missingOf(owed.amount + paidBefore(owed), spent));
/** Returns what the purse lacks for an instalment. `beside`: what else is paid on the same bill. */
export function lackingForLoan(loan: HouseLoan): { missing: number; beside: number } {
  const wanted = wantedForLoan(loan);
  return { missing: missingOf(wanted), beside: wanted - loan.periodPrice };
}
/** Returns the 元 that still have to be earned for a debt. */
export const toEarnFor = (owed: Owed): number => Math.max(0, owed.amount + paidBefore(owed) - heldInAll());
/** Returns what the player still has to pay for a bed tonight, which can't be saved for a debt. */
export const bedTonight = (): number => (game.mgrNight.hasBed() || game.mgrGameTimer.isDayOver() ? 0 : game.mgrHotel.priceOfBed());
/** Returns what a bed will cost tomorrow, as the task card counts it in the morning. */
export const bedTomorrow = (): number => (game.mgrNight.hasOwnDoor() && !game.mgrNight.tellLastNight() ? 0 : game.mgrHotel.usualPrice);
/** Returns what each of this many days has to put aside. */
export const partOf = (missing: number, days: number): number => Math.max(0, Math.ceil(missing / days));
