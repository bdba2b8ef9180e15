import { cfg, madeOf, rowsBy } from '@/cfg';
import type { HouseLoan } from '@/game/housing/houseRecord';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import type { ForceTaskRow } from '../rows';

/** Somebody calls in the evening about money. */
const EVENING = 2;
const CHAT = 1;
/** Days before a call: from then on a wish has to make room for it, and the card speaks of it. */
export const [A_WEEK, NEAR] = [7, 3] as const;
/** Days in which the family's story comes from one sum to the next at the earliest. */
const FROM_SUM_TO_SUM = 2;

/** A sum, and the evening on which it is wanted. */
export interface Due {
  amount: number;
  /** `SOME_DAY` when that has passed, and the family's story is not that far yet. */
  day: number;
  /** What a bill is called, and a sentence about it; a debt has none. */
  title?: string;
  why?: string;
  /** What a debt is called: "还婶婶", "老屋". */
  called?: string;
  /** The first sum of a life, which is saved day by day. */
  bFirst?: boolean;
  /** The player has asked for time, and it costs a tenth more. */
  bGrown?: boolean;
  /** Some of it is due on a later evening. */
  bSpread?: boolean;
  /** Nobody calls before `day`, and perhaps later: it is near, and the family's story has yet to come to it, or comes to it late. */
  bSoonest?: boolean;
}
/** What somebody will call for, from that evening on. */
export interface Owed extends Due {
  /** The step that waits for it. */
  baseTaskId: number;
  /** The family's story has not come to that step: nobody calls for it, whatever its day, and no wish has to make room for it. */
  bAhead?: boolean;
}
export const SOME_DAY = Number.POSITIVE_INFINITY;
/** Finished as soon as the player has asked for time. */
export const graceOf = (baseTaskId: number): number => baseTaskId + 5;

const isCall = ({ type, chatType }: ForceTaskRow): boolean => type === EVENING && chatType === CHAT;
/** An evening call, from its day on, and on what else it depends. */
interface Call {
  row: ForceTaskRow;
  day: number;
  condition: string;
}
/** The card asks for them several times a second, and no row changes its text. */
const debtCalls = madeOf('force_task_db', (rows) =>
  rows.flatMap((row): Call[] => {
    const { condition = '', bill } = row;
    const [due, day] = /DAY>=(\d+)&&/.exec(condition) ?? [];
    return isCall(row) && due && !bill ? [{ row, day: Number(day), condition: condition.replace(due, '') }] : [];
  }),
);
/** Of a hundred bills one or two have been announced. */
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

/** The day by which it stands among others: what has none may be asked for tomorrow. */
export const placeOf = ({ day }: Pick<Due, 'day'>): number => (day === SOME_DAY ? game.mgrGameTimer.getCurDayIndex() + 1 : day);
/**
 * What the family's story still asks for, the next one first. A debt that has been put off may have grown.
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
    // The line may stand at it already, while the player has yet to take the reward of the step before.
    const bBegun = state >= E_TASK_STATE.Executing || onLine === baseTaskId;
    if (!amount || state >= E_TASK_STATE.Finished || (bNew && !bBegun)) continue;
    if (!Condition.holds(condition, `debt ${baseTaskId}`)) continue;
    const bGrown = mgrTask.isBaseTaskFinised(graceOf(baseTaskId));
    debts.set(baseTaskId, { baseTaskId, amount, day, called, bFirst, bGrown, title: bill?.title, why: bill?.why });
  }
  const today = game.mgrGameTimer.getCurDayIndex();
  const inOrder = [...debts.values()].sort((a, b) => a.day - b.day);
  // Only what the family asks for next can have been put off, and all else waits behind it.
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
    // The first sum of a life is saved from the first morning on, whatever else its story brings before.
    owed.bAhead = !bBegun && !(owed.bFirst && evening > today);
    // One more step of the story, and he is asked for it: on its own day the same evening, and later on the next one.
    const soonest = owed.baseTaskId === afterLine ? today + Number(owed.day < today) : SOME_DAY;
    owed.day = bBegun || evening > today ? evening : soonest;
    earliest = placeOf(owed) + FROM_SUM_TO_SUM;
    owed.bSoonest = owed.bAhead && (evening > own || daysUntil(evening) <= NEAR);
  }
  return inOrder.sort((a, b) => placeOf(a) - placeOf(b));
}

export const owesTonight = (): number => game.mgrTask.getDebts().find(({ day }) => day === game.mgrGameTimer.getCurDayIndex())?.amount ?? 0;

const askedFor = madeOf('force_task_db', (rows) => [...new Set(rows.filter(isCall).map(({ baseTaskId }) => baseTaskId))]);
/** Debts that were asked for on the phone one evening, and are done with. */
export const countPaidDebts = (): number => askedFor().filter((id) => game.mgrTask.isBaseTaskFinised(id)).length;

/** What the purse can't pay comes from the bank as a whole. */
const fromBank = (spent: number): number => (game.mgrBag.affords(spent) ? 0 : spent);
/** What is in his purse, or would be if he `spent` so much. */
export const goldHeld = (spent = 0): number => Math.floor(exact(game.mgrBag.gold - spent + fromBank(spent)));
/** All that he has put aside, in his purse and in the bank; less than nothing when he owes more. */
export const heldInAll = (spent = 0): number => Math.floor(exact(game.mgrBag.gold + Math.max(0, game.mgrBank.getBalance()) - spent));

export const daysUntil = (day: number): number => day - game.mgrGameTimer.getCurDayIndex();
export const missingOf = (amount: number, spent = 0): number => Math.max(0, amount - goldHeld(spent));
/** What is still missing once he has the money that only waits on his card. */
export const missingAfterCard = (missing: number): number => Math.max(0, missing - game.mgrPlot.getGoldToTake());

/** What leaves the purse at nine before anybody calls for a sum of tonight: the wages of his hands, and the family's bill. */
export const paidBefore = ({ day }: Pick<Due, 'day'>): number =>
  daysUntil(day) > 0 ? 0 : game.mgrFarmWorker.getTotalWages() + game.mgrHouseBuy.getBillTonight();

/**
 * A sum that lies in the bank as a whole can be paid from there, also after what has to be fetched from it for the rent and
 * the wages, which are paid out of the purse alone.
 */
export const isInBank = (owed: Owed, spent = 0): boolean =>
  game.mgrBank.getBalance() - fromBank(spent) - missingOf(paidBefore(owed), spent) >= owed.amount;
/** What tonight takes out of his purse for it. */
export const fromPurse = (owed: Owed): number => paidBefore(owed) + (isInBank(owed) ? 0 : owed.amount);

/** What an instalment needs in the purse: tonight's stands on one bill with the family's food and wages, and comes after the wages of his hands. */
const wantedForLoan = ({ periodPrice, nextRepayDayIndex: day }: HouseLoan): number =>
  daysUntil(day) <= 0 && game.mgrHouseBuy.getBillTonight() > 0 ? paidBefore({ day }) : periodPrice;

/** The debt that is asked for within so many days, whatever else he does. */
export const askedWithin = (days: number): Owed | undefined => getDebts().find(({ day, bAhead }) => !bAhead && daysUntil(day) <= days);
/** The next one, if he saves for it until then, also while his story has yet to come to it. `bGrows`: the next that costs more if it is not there. */
export function savedWithin(days: number, bGrows = false): Owed | undefined {
  const next = getDebts().find(({ bGrown }) => !(bGrows && bGrown));
  return next && daysUntil(placeOf(next)) <= days ? next : undefined;
}

/** The sum needed within so many days, for a debt and for the house, wherever his money lies, and the first day on which some of it is due. */
export function dueWithin(days: number, debt: Owed | null = askedWithin(days) ?? null): Due | undefined {
  const loan = game.mgrHouseBuy.getLoanDue();
  const sums: Due[] = [];
  if (debt) sums.push({ ...debt, amount: debt.amount + paidBefore(debt) });
  // That of tonight is on the bill before the call.
  const bCounted = debt && daysUntil(debt.day) <= 0 && loan && daysUntil(loan.nextRepayDayIndex) <= 0;
  if (loan && !bCounted && daysUntil(loan.nextRepayDayIndex) <= days) sums.push({ amount: wantedForLoan(loan), day: loan.nextRepayDayIndex });
  if (sums.length === 0) return undefined;
  const first = sums.reduce((one, other) => (other.day < one.day ? other : one));
  return { ...first, amount: sums.reduce((all, { amount }) => all + amount, 0), bSpread: sums.some(({ day }) => day > first.day) };
}
export const missedAfter = (price: number, { amount }: Due): number => Math.max(0, amount - heldInAll(price));

/** What the purse lacks for a debt, once all is paid that comes before it. */
export const lackingFor = (owed: Owed, spent = 0): number => (isInBank(owed, spent) ? 0 : missingOf(owed.amount + paidBefore(owed), spent));
/** The same for an instalment, and how much of it is paid `beside` that. */
export function lackingForLoan(loan: HouseLoan): { missing: number; beside: number } {
  const wanted = wantedForLoan(loan);
  return { missing: missingOf(wanted), beside: wanted - loan.periodPrice };
}
/** What still has to be earned for it. */
export const toEarnFor = (owed: Owed): number => Math.max(0, owed.amount + paidBefore(owed) - heldInAll());
/** What he still has to pay for a bed tonight: that is not saved for anybody. */
export const bedTonight = (): number => (game.mgrNight.hasBed() || game.mgrGameTimer.isDayOver() ? 0 : game.mgrHotel.priceOfBed());
/** And what one costs him tomorrow: the card will count it in the morning. */
export const bedTomorrow = (): number => (game.mgrNight.hasOwnDoor() && !game.mgrNight.tellLastNight() ? 0 : game.mgrHotel.usualPrice);
/** What one of so many days puts aside. */
export const partOf = (missing: number, days: number): number => Math.max(0, Math.ceil(missing / days));
