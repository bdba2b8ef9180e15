import { cfg, madeOf, rowsBy } from '@/cfg';
import type { HouseLoan } from '@/game/housing/houseRecord';
import { CHALLENGE_DAYS } from '@/world/clock/challenge';
import { Condition } from '@/world/condition/Condition';
import { EVENING as DUSK } from '@/world/home/household';
import { type Deed, losses } from '@/world/work/takeTime';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { isInReachToday, rideTo } from '@/zvframework/leadTo';
import { exact } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { ForceTaskRow } from './rows';

/** Somebody calls in the evening about money. */
const EVENING = 2;
const CHAT = 1;
/** Days before a call: from then on a wish has to make room for it, and the card speaks of it. */
const [A_WEEK, NEAR] = [7, 3] as const;
/** Days in which the family's story comes from one sum to the next at the earliest. */
const FROM_SUM_TO_SUM = 2;
/** Nobody is warned of a bowl of soup. */
const TREAT = 100;

/** A sum, and the evening on which it is wanted. */
interface Due {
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
const SOME_DAY = Number.POSITIVE_INFINITY;
/** Said for that: his own day for it is over, and nobody has called. */
const PUT_OFF = '改天';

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
  const { mgrTask, mgrCataclysm2, mgrGameTimer } = game;
  // With the water on its way nobody thinks of a bill that is not for tonight.
  const isNear = ({ day }: Call) => !mgrCataclysm2.isInCountDown() || day <= mgrGameTimer.getCurDayIndex();
  // Nobody knows of one before he has been told.
  const bills = mgrTask
    .announced()
    .filter((id) => mgrTask.hasHeardOf(id))
    .flatMap((id) => billRows(id).map((row) => ({ row, day: mgrTask.eveningOfBill(id)!, condition: row.condition ?? '' })));
  return [...debtCalls(), ...bills.filter(isNear)];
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
  const onLine = cfg.get_plot_main_task_db(mgrTask.getMainTaskPoltTaskId())?.baseTaskId;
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
    owed.day = bBegun || evening > today ? evening : SOME_DAY;
    earliest = placeOf(owed) + FROM_SUM_TO_SUM;
    // The first sum of a life is saved from the first morning on, whatever else its story brings before.
    owed.bAhead = !bBegun && !(owed.bFirst && owed.day !== SOME_DAY);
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
const goldHeld = (spent = 0): number => Math.floor(exact(game.mgrBag.gold - spent + fromBank(spent)));
/** All that he has put aside, in his purse and in the bank; less than nothing when he owes more. */
const heldInAll = (spent = 0): number => Math.floor(exact(game.mgrBag.gold + Math.max(0, game.mgrBank.getBalance()) - spent));

const daysUntil = (day: number): number => day - game.mgrGameTimer.getCurDayIndex();
const missingOf = (amount: number, spent = 0): number => Math.max(0, amount - Math.max(0, goldHeld(spent)));
/** What is still missing once he has the money that only waits on his card. */
const missingAfterCard = (missing: number): number => Math.max(0, missing - game.mgrPlot.getGoldToTake());

/** What leaves the purse at nine before anybody calls for a sum of tonight: the wages of his hands, and the family's bill. */
const paidBefore = ({ day }: Pick<Due, 'day'>): number =>
  daysUntil(day) > 0 ? 0 : game.mgrFarmWorker.getTotalWages() + game.mgrHouseBuy.getBillTonight();

/**
 * A sum that lies in the bank as a whole can be paid from there, also after what has to be fetched from it for the rent and
 * the wages, which are paid out of the purse alone.
 */
const isInBank = (owed: Owed, spent = 0): boolean => game.mgrBank.getBalance() - fromBank(spent) - missingOf(paidBefore(owed), spent) >= owed.amount;
/** What tonight takes out of his purse for it. */
const fromPurse = (owed: Owed): number => paidBefore(owed) + (isInBank(owed) ? 0 : owed.amount);

/** What an instalment needs in the purse: tonight's stands on one bill with the family's food and wages, and comes after the wages of his hands. */
const wantedForLoan = ({ periodPrice, nextRepayDayIndex: day }: HouseLoan): number =>
  daysUntil(day) <= 0 && game.mgrHouseBuy.getBillTonight() > 0 ? paidBefore({ day }) : periodPrice;

/** The debt that is asked for within so many days, whatever else he does. */
const askedWithin = (days: number): Owed | undefined => getDebts().find(({ day, bAhead }) => !bAhead && daysUntil(day) <= days);
/** The next one, if he saves for it until then, also while his story has yet to come to it. `bGrows`: the next that costs more if it is not there. */
function savedWithin(days: number, bGrows = false): Owed | undefined {
  const next = getDebts().find(({ bGrown }) => !(bGrows && bGrown));
  return next && daysUntil(next.day) <= days ? next : undefined;
}

/** The sum needed within so many days, for a debt and for the house, wherever his money lies, and the first day on which some of it is due. */
function dueWithin(days: number, debt: Owed | null = askedWithin(days) ?? null): Due | undefined {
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
/** So many times as much has to be owed for nobody to count a thing beside it. */
const SMALL = 50;
const isSmallBeside = (price: number, { amount }: Due): boolean => SMALL * price <= amount;
/** Tells of each price whether he may have it all the same, however much he saves for the sum of these days. */
export function trifles(): (price: number) => boolean {
  const due = dueWithin(NEAR);
  return (price) => due !== undefined && isSmallBeside(price, due);
}
const missedAfter = (price: number, { amount }: Due): number => Math.max(0, amount - heldInAll(price));

/** The sum that goes before a wish. The first one of a life is saved day by day, and until its evening he may choose; so he may while a bill is near, which can wait a week. */
function dueBefore(price: number): Due | undefined {
  const first = firstDebt();
  if (first && daysUntil(first.owed.day) > 0) return undefined;
  const due = dueWithin(NEAR);
  return !due || isSmallBeside(price, due) || (due.title && price <= goldHeld()) ? undefined : due;
}
/** What he still lacks for a wish, wherever his money lies; and the sum of these days, where that isn't together beside it. */
function lackFor(price: number): { missing: number; due?: Due } {
  const due = dueBefore(price);
  const missing = due && goldHeld() < Math.max(price, due.amount) ? missedAfter(price, due) : 0;
  return missing > 0 ? { missing, due } : { missing: Math.max(0, price - heldInAll()) };
}
/** The same in 元. Nobody counts it while the first sum of his life comes before. */
export const missingFor = (price: number): number => (savedToday() ? 0 : lackFor(price).missing);
/**
 * For a wish: "还差434块", or while the sum of these days isn't together either, what both need: "连屋瓦还差5334块". Who has it in the bank is sent there,
 * unless a debt would lack it; nothing for whoever can pay.
 */
export function tellMissingFor(price: number): string {
  const { missing, due } = lackFor(price);
  if (missing > 0) return `${due ? `连${due.title ?? '欠的钱'}` : ''}还差${missing}块`;
  return goldHeld() < price ? tellLoss(price) || '去银行取钱就够' : '';
}

/** What comes before a wish that he can't pay, while the first sum of his life is saved out of the same purse: "先还婶婶". */
export function tellDebtFirst(): string {
  const today = savedToday();
  return today ? `先${today.owed.called}` : '';
}

/** Of a wish that today can afford. */
export const NOTHING_LOST = '买了今天也够';
/**
 * What a wish that he can pay for does to what he owes: "买了要动还婶婶的钱" while the first sum is saved day by day, else "买了第7天会差125块", or
 * "买了要多干2个钟头" while a large sum is not together anyway. Nothing while it is far.
 */
export function tellMissedDebt(price: number): string {
  const house = game.mgrOldHouse.tellSpent(price);
  if (house !== undefined) return house || NOTHING_LOST;
  const today = savedToday();
  const due = today ? undefined : dueWithin(A_WEEK, savedWithin(A_WEEK) ?? null);
  const missing = due && !isSmallBeside(price, due) ? missedAfter(price, due) : 0;
  const work = missing > price ? game.mgrOptions.tellWorkFor(price) : '';
  // A bill of these days has no room for more days of work.
  if (work && !(due?.title && work.endsWith('天'))) return `买了要多干${work}`;
  if (today && price > today.spare) return `买了要动${today.owed.called}的钱`;
  if (today) return NOTHING_LOST;
  return due && missing > 0 ? `买了${due.title ? `，${due.title}` : tellDay({ day: due.day })}会差${missing}块` : '';
}

/** What he lacks for a wish, what comes before it, or what he would lack because of it: "先还婶婶", "要动还婶婶的钱". Nothing for whoever can just have it. */
export function tellHitch(price: number): string {
  const missing = tellMissingFor(price);
  return missing ? tellDebtFirst() || missing : tellLoss(price).replace(/^买了，?/, '');
}

/** The same for its button, which says nothing where nothing is lost. */
export function tellLoss(price: number): string {
  const missed = tellMissedDebt(price);
  return missed === NOTHING_LOST ? '' : missed;
}

/** What the purse lacks for a debt, once all is paid that comes before it. */
const lackingFor = (owed: Owed, spent = 0): number => (isInBank(owed, spent) ? 0 : missingOf(owed.amount + paidBefore(owed), spent));
/** The same for an instalment, and how much of it is paid `beside` that. */
function lackingForLoan(loan: HouseLoan): { missing: number; beside: number } {
  const wanted = wantedForLoan(loan);
  return { missing: missingOf(wanted), beside: wanted - loan.periodPrice };
}
/** What still has to be earned for it. */
const toEarnFor = (owed: Owed): number => Math.max(0, owed.amount + paidBefore(owed) - heldInAll());
/** How whoever has put the rest into funds or shares has it in hand, today or tomorrow. What is sold before three is there in the evening, a share is paid out at once. */
function tellInvested(missing: number, day: number): string {
  const { mgrBank, mgrInvest } = game;
  if (missing <= 0 || daysUntil(day) > 1) return '';
  const sold = mgrBank.paysBefore(day) ? mgrBank.getFundsToCome() : 0;
  if (sold >= missing) return '基金三点到账';
  if (mgrBank.paysBefore(day) && sold + mgrBank.getFundsForSale() >= missing) return `${daysUntil(day) > 0 ? '先' : '三点前'}卖基金`;
  return mgrInvest.getTotalInvestmentAmount() >= missing ? '先撤出投资' : '';
}
/** A sum is paid from the purse or from the bank: whoever has it in two parts has to fetch one, and until then earns only what both lack. */
function tellMissing(missing: number, day: number, first = 0): string {
  if (missing <= 0) return '已经够了';
  const inBank = Math.floor(Math.max(0, game.mgrBank.getBalance()));
  const lacks = inBank >= missing ? missing : missing - inBank;
  const way = inBank >= missing ? '去银行取' : tellInvested(lacks, day);
  return [`还差${lacks}块`, first > 0 ? `含今晚的账${first}块` : '', way].filter(Boolean).join('，');
}
/** Whoever has it all tonight may have nothing left for a bed. */
function tellLacking(owed: Owed): string {
  const first = paidBefore(owed);
  const missing = lackingFor(owed);
  const forBed = daysUntil(owed.day) > 0 ? 0 : Math.min(bedTonight(), missingAfterCard(missingOf(fromPurse(owed) + bedTonight())));
  return tellMissing(missing, owed.day, first) + (missing === 0 && forBed > 0 ? `，床钱还差${forBed}块` : '');
}
/** "还婶婶600块", "屋瓦1800块", and once it has grown "老屋涨到26400块". */
const tellOwed = ({ title, called, amount, bGrown }: Due): string => `${title ?? called}${bGrown ? '涨到' : ''}${amount}块`;
const tellSum = (owed: Owed): string => `${tellOwed(owed)}，${tellLacking(owed)}`;

const tellDay = ({ day, bSoonest }: Pick<Due, 'day' | 'bSoonest'>): string =>
  day === SOME_DAY ? PUT_OFF : `${bSoonest ? '最早' : ''}${['今晚', '明晚', '后天'][Math.max(0, daysUntil(day))] ?? `第${day}天`}`;
const tellEvening = (due: Pick<Due, 'day'>): string => (daysUntil(due.day) < 2 || due.day === SOME_DAY ? tellDay(due) : `${tellDay(due)}晚上`);

/** "明晚", and for whoever has asked for time "宽限到明晚，". */
const sinceGrace = (due: Due, day: string): string => (due.bGrown && due.day !== SOME_DAY ? `宽限到${day}，` : day);

const isNearBill = (): boolean => askedWithin(NEAR)?.title !== undefined;
/** The bill of these days, for whoever has its sum in his purse. */
function coveredBill(): Owed | undefined {
  const next = askedWithin(NEAR);
  return next?.title && !isInBank(next) && lackingFor(next) === 0 ? next : undefined;
}
/** For the evening, what a wish has to leave in his purse: that bill, or the instalment of tomorrow. */
export function spokenFor(): Pick<Due, 'amount' | 'title'> | undefined {
  const loan = game.mgrHouseBuy.getLoanDue();
  const bTomorrow = loan && !loan.sellDayIndex && daysUntil(loan.nextRepayDayIndex) <= 1;
  return coveredBill() ?? (bTomorrow ? { amount: loan.periodPrice, title: '房贷' } : undefined);
}
/** Whether he could have it today, and would then lack some of the bill of these days, whose sum he has in his purse. */
export function takesFromBill(price: number): boolean {
  const bill = coveredBill();
  return bill !== undefined && price <= goldHeld() && missedAfter(price, bill) > 0;
}
/** "后天牙套1800块，还差300块" */
export const tellNearBill = (): string => (isNearBill() ? tellNearDebt() : '');
/** What he still has to pay for a bed tonight: that is not saved for anybody. */
export const bedTonight = (): number => (game.mgrNight.hasBed() || game.mgrGameTimer.isDayOver() ? 0 : game.mgrHotel.getBookingPrice(1));
/** And what one costs him tomorrow: the card will count it in the morning. */
const bedTomorrow = (): number => (game.mgrNight.hasOwnDoor() && !game.mgrNight.tellLastNight() ? 0 : game.mgrHotel.usualPrice);
const tellBed = (bed: number): string => (bed > 0 ? `，含床钱${bed}块` : '');

/** A sum that is saved day by day until its evening. */
interface DaySum {
  owed: Due;
  days: number;
  /** What a day puts aside; 0 for whoever woke with the whole sum, and has spent some of it. */
  part: number;
  /** What is in the purse beyond what he woke with, the part of a day and a bed for the night; below 0 so much is still to come today. */
  spare: number;
}
/** The first sum of a life, while it is not together. */
function firstDebt(): DaySum | undefined {
  const [owed] = getDebts();
  return !owed?.bFirst || owed.bAhead || toEarnFor(owed) === 0 ? undefined : dayByDay(owed);
}
/** What one of so many days puts aside. */
const partOf = (missing: number, days: number): number => Math.max(0, Math.ceil(missing / days));
function dayByDay(owed: Due): DaySum {
  const days = daysUntil(owed.day);
  // A month's rent is not to be earned back on its first day.
  const woke = Math.floor(exact(Math.max(0, game.mgrHouseBuy.getHeldAtDawn() - game.mgrRentHouse.getRentPaidToday())));
  const part = partOf(owed.amount - woke, days + 1);
  const tonight = Math.min(owed.amount, woke + part);
  const inBank = Math.floor(Math.max(0, game.mgrBank.getBalance()));
  return { owed, days, part, spare: goldHeld() + inBank - bedTonight() - paidBefore({ day: game.mgrGameTimer.getCurDayIndex() }) - tonight };
}
/** The sister arrives when the day is over: she begins to save in the morning. */
const hasJustCome = (): boolean => game.mgrGameRole.gameRoleId === 2 && game.mgrGameTimer.getCurDayIndex() === 1;
const savedToday = (): DaySum | undefined => (hasJustCome() ? undefined : firstDebt());
const tellSpare = (spare: number): string => (spare > 0 ? `还能花${spare}块` : '再挣的随你花');
/** The first sum of a life, on its day, for whoever has it in his purse. */
function heldForTonight(): Owed | undefined {
  const [owed] = getDebts();
  return owed?.bFirst && daysUntil(owed.day) === 0 && missingOf(owed.amount + paidBefore(owed)) === 0 ? owed : undefined;
}
/** Whether it is together since he got so much. */
export function completesFirstDebt(gained: number): boolean {
  const owed = heldForTonight();
  return owed !== undefined && game.mgrBag.gold - gained < owed.amount;
}
/** "今晚还婶婶600块，够了", and what of the rest a bed leaves him. */
function tellHeld(): string {
  const owed = heldForTonight();
  if (!owed) return '';
  const spare = goldHeld() - owed.amount - bedTonight() - paidBefore(owed);
  const forBed = missingAfterCard(-spare);
  return `${sinceGrace(owed, '今晚')}${tellOwed(owed)}，够了\n${forBed > 0 ? `床钱还差${forBed}块` : tellSpare(spare)}`;
}
/**
 * For the card, while a sum is saved day by day: "第7天还老乡900块", and what today still has to bring: "今天再攒98块，含床钱18块"; on its day also once it is
 * together; or how the next part of the parents' house comes together.
 */
export function tellFirstDebt(): string {
  const house = game.mgrOldHouse.tellSaved();
  if (house) return house;
  const debt = firstDebt();
  if (!debt) return tellHeld();
  const { owed } = debt;
  return `${sinceGrace(owed, tellDay(owed))}${tellOwed(owed)}\n${hasJustCome() ? '今晚先睡，明天开始攒' : tellPart(debt)}`;
}
/** What today still has to bring for it, or leaves him. */
function tellPart({ owed, spare }: DaySum): string {
  if (spare >= 0) return `今天攒够了，${tellSpare(spare)}`;
  const way = tellInvested(-spare, owed.day);
  return way ? `还差${-spare}块，${way}` : `今天再攒${-spare}块${tellBed(bedTonight())}`;
}
/**
 * Once the next sum is together his money is for the one after it, and he reads what each day has to put aside: "后天还婶婶600块，够了",
 * "接着攒：第20天还婶婶2240块，一天139块". A bill has its own line, and an instalment comes first.
 */
export function tellNextAim(): string {
  const [next, ...later] = getDebts();
  if (!next || next.title || next.day === SOME_DAY || lackingFor(next) > 0 || game.mgrHouseBuy.getLoanDue()) return '';
  // Tonight a bed comes out of the same purse.
  if (daysUntil(next.day) <= 0 && missingOf(next.amount + paidBefore(next) + bedTonight()) > 0) return '';
  let sum = next.amount;
  const after = later.find(({ amount }) => (sum += amount) > heldInAll());
  if (!after) return '';
  const aDay = after.bSoonest ? '' : `，一天${partOf(sum - heldInAll(), Math.max(1, daysUntil(after.day)))}块`;
  return `${sinceGrace(next, tellDay(next))}${tellOwed(next)}，够了\n接着攒：${tellDay(after)}${tellOwed(after)}${aDay}`;
}
/** The first sum of a life on one line, for whoever knows it by now: "还老乡：今天再攒98块". On its day all of it counts, and once it is together the next one does. */
export function tellSavedToday(): string {
  const debt = savedToday();
  const [next] = getDebts();
  if (!debt && next?.bFirst && !next.bAhead) return tellNextAim() || tellFirstDebt();
  if (!debt?.days || !game.mgrJob.hasWorked() || game.mgrOldHouse.tellSaved()) return tellFirstDebt();
  const { owed, spare } = debt;
  return `${owed.called}：${spare < 0 ? `今天再攒${-spare}块` : `今天够了，${tellSpare(spare)}`}`;
}
/** What the purse has to hold tonight, with a bed, and what it lacks: "今晚该有202块，还差136块". */
const tellLack = (spare: number): string => `今晚该有${goldHeld() - spare}块，还差${-spare}块`;
/** For whoever would let the rest of his day pass. */
export function tellTonight(): string {
  const house = game.mgrOldHouse.tellDayEnd();
  if (house) return house;
  const debt = savedToday();
  if (!debt) return '';
  if (debt.spare >= 0) return '今天攒够了';
  return [tellLack(debt.spare), tellWay()].filter(Boolean).join('。\n');
}
/** Whether the purse still lacks some of today's part of it. */
export const lacksToday = (): boolean => (savedToday()?.spare ?? 0) < 0;
/** What a sum of these days still lacks; of the first one of a life no more than today's part. */
function missingSoon(): number {
  const next = askedWithin(NEAR);
  const today = savedToday();
  return next && today ? Math.max(0, -today.spare) : next ? toEarnFor(next) : 0;
}
/** Whether such a sum lacks money: work is then chosen by what it brings. */
export const lacksSoon = (): boolean => missingSoon() > 0;
/** Whether it can still come together today, and how: "跑堂再干3班就够". */
const tellWay = (): string => (lacksSoon() ? game.mgrOptions.tellToday(missingSoon()) : '');
/** How the first sum of his life comes together, day by day: in the words of the card, with what a day costs that is left out. */
function tellStair(): string {
  const debt = savedToday();
  if (!debt?.days || !debt.part) return '';
  return `${tellPart(debt)}${debt.spare < 0 ? '。少攒一天，往后每天就得多攒点' : ''}`;
}
/** Whether the purse lacks what it has to hold tonight for the first sum. On its day it does until that is together. */
export function fallsShort(): boolean {
  const debt = firstDebt();
  return debt !== undefined && (debt.days <= 0 || debt.spare < 0);
}
/** What is free for a wish: all that he has, and until the first sum of his life is paid only what lies above it, or above what has to be there tonight. */
export function spareGold(): number {
  const [owed] = getDebts();
  if (!owed?.bFirst || owed.bAhead || isInBank(owed)) return goldHeld();
  return Math.max(0, firstDebt()?.spare ?? Math.min(goldHeld(), heldInAll() - owed.amount));
}
/**
 * Once it is near: "明晚要800块，还差180块". An instalment is always near: it is told on the last two days, or while money
 * lacks.
 */
export function tellNearDebt(): string {
  const next = askedWithin(NEAR);
  if (next) return sinceGrace(next, next.title ? tellDay(next) : tellEvening(next)) + tellSum(next);
  const loan = game.mgrHouseBuy.getLoanDue();
  return loan ? tellNearLoan(loan) : '';
}
function tellNearLoan(loan: HouseLoan): string {
  const { periodPrice, nextRepayDayIndex: day, sellDayIndex } = loan;
  if (sellDayIndex) return `去银行补房贷${periodPrice}块，保住房子`;
  const { missing, beside } = lackingForLoan(loan);
  return missing === 0 && daysUntil(day) > 1 ? '' : `${tellDay({ day })}房贷${periodPrice}块，${tellMissing(missing, day, beside)}`;
}
/** For whoever would end his day before he has brought what he missed for his house. */
function tellHouseAtRisk(): string {
  const loan = game.mgrHouseBuy.getLoanDue();
  return loan?.sellDayIndex ? `${tellNearLoan(loan)}${daysUntil(loan.sellDayIndex) <= 1 ? '，明早就法拍了' : ''}` : '';
}
/** For whoever would end it without the instalment of tonight. */
function tellLoanShort(): string {
  const loan = game.mgrHouseBuy.getLoanDue();
  const bShort = loan && !loan.sellDayIndex && daysUntil(loan.nextRepayDayIndex) <= 0 && lackingForLoan(loan).missing > 0;
  return bShort ? tellNearLoan(loan) : '';
}
/** Whether he can still pay today, at the bank, what he has missed for it. */
function maySaveHouse(): boolean {
  const loan = game.mgrHouseBuy.getLoanDue();
  return loan !== undefined && loan.sellDayIndex > 0 && heldInAll() >= loan.periodPrice && isInReachToday('BuildingBank');
}

/**
 * What is wanted at nine and not in the purse, but can be: the rent and the wages, with the debt if that is within reach too. `spoils` is the debt that would
 * be paid from the bank if he left his money there.
 */
function toFetch(): { says: string; way: string; spoils?: Owed } | undefined {
  const { mgrGameTimer, mgrBank, mgrHouseBuy, mgrInvest } = game;
  const bOpen = isInReachToday('BuildingBank');
  const ride = rideTo('BuildingBank');
  const toBank = ride ? '快坐地铁去银行取' : '快去银行取';
  const [inBank, inShares] = [bOpen ? Math.max(0, mgrBank.getBalance()) : 0, mgrInvest.getTotalInvestmentAmount()];
  const debt = askedWithin(0);
  const first = paidBefore({ day: mgrGameTimer.getCurDayIndex() });
  const all = first + (debt && !isInBank(debt) ? debt.amount : 0);
  // What the purse owes has to come together as well: nothing is paid out of less than the whole sum.
  const toBring = (sum: number) => (sum > 0 ? Math.max(0, sum - goldHeld()) : mgrHouseBuy.getMissingForRent());
  const wanted = toBring(all) <= inBank + inShares ? all : first;
  const short = toBring(wanted);
  // The fare comes out of the same purse, but a share is sold on the phone.
  const atBank = short && short + (ride?.price ?? 0);
  const bSells = inBank < atBank && inShares >= short;
  const missing = bSells ? short : atBank;
  if (missing === 0 || missing > inBank + inShares) return undefined;
  const says = `${wanted > 0 ? `九点${wanted < all ? '先' : '要'}付${wanted}块` : '九点交房租'}，口袋里还差${missing}块`;
  if (bSells) return { says, way: '快撤出投资' };
  if (inBank < missing) return { says, way: `${toBank}，再撤出投资` };
  return { says, way: toBank, spoils: wanted < all && mgrBank.getBalance() >= debt!.amount ? debt : undefined };
}
/** Whether he is better off at the bank before nine, and still gets there. */
export function isToFetch(): boolean {
  const fetch = toFetch();
  return fetch ? !fetch.spoils && fetch.way.includes('去银行') : maySaveHouse();
}
/** For whoever could pay what is wanted at nine, but has it in the bank or in a share: what he needs, and where to fetch it. */
export function tellToFetch(): string {
  const { says, way, spoils } = toFetch() ?? {};
  return says ? (spoils ? `${says}。去银行取了，${spoils.title ?? spoils.called}的钱就不够` : `${says}，${way}`) : '';
}

/**
 * For whoever would end his day without the sum that is asked for tonight: how it still comes together, and what it costs him otherwise. The first one of
 * his life is told in its own words.
 */
function tellDebtShort(): string {
  const debt = askedWithin(0);
  return debt && !debt.bFirst && lackingFor(debt) > 0 ? [tellNearDebt(), tellGrace()].filter(Boolean).join('。\n') : '';
}

/** Whoever goes to bed early pays at nine all the same, and can't fetch his money any more. The family's rent stands beside the bed. */
export function tellDue(): string {
  const wages = game.mgrFarmWorker.getTotalWages();
  const inBank = tellToFetch();
  const says =
    [tellHouseAtRisk(), ...(inBank ? [inBank] : [tellLoanShort(), tellDebtShort()])].filter(Boolean).join('。\n') ||
    (wages > 0 ? `九点给地里的帮手发工钱，${formatNumToStr(wages)}块` : '');
  return says && `${says}。\n`;
}

/** For the card, between two of these evenings too: "还婶婶2240块，还有13天", and what is missing. A bill has its own line there, and so has the first sum. */
export function tellSumAhead(): string {
  if (isNearBill()) return '';
  const near = tellResult() || tellNearDebt();
  const [next] = getDebts();
  if (near || !next || (next.bFirst && !next.bAhead)) return near;
  const when = next.bSoonest ? tellDay(next) : `还有${daysUntil(next.day)}天`;
  const owed = next.day === SOME_DAY ? `${PUT_OFF}${tellOwed(next)}` : `${tellOwed(next)}，${when}`;
  return `${owed}\n${tellLacking(next)}`;
}

/** What a sum would lack if he bought something: "今晚要还900块，买了就差6块。" */
const tellShort = (due: Due, missing: number): string =>
  `${due.bSpread ? '这几天' : tellEvening(due)}要${due.title ? '交' : '还'}${due.amount}块，买了就差${missing}块。`;
const GROWS = '求宽限，头一回要多还一成。';
/** Whether his purse lacks something that this evening wants: a bed, the family's rent, an instalment or a debt. */
export function lacksTonight(): boolean {
  const { mgrGameTimer } = game;
  const due = dueWithin(0)?.amount ?? paidBefore({ day: mgrGameTimer.getCurDayIndex() });
  return mgrGameTimer.getHour() >= DUSK && missingOf(due + bedTonight()) > 0;
}
/** What nine o'clock takes out of his purse for a sum that is together, and would grow if it weren't: a bed for the night comes after it. */
export function keptTonight(): number {
  const debt = savedWithin(0, true);
  return debt && lackingFor(debt) === 0 ? fromPurse(debt) : 0;
}
/**
 * Asked before a price turns enough into too little for one of these evenings, where that costs him something: a debt grows only once, and without its
 * instalment a house may be lost. Once the bank has shut, tonight's sum has to lie together. In the evening a bowl of soup counts for it as well, and goods that
 * he means to sell.
 */
export function tellSpoiled({ price, bTrade, bOnPhone }: Pick<Deed, 'price' | 'bTrade' | 'bOnPhone'>): string {
  if (price <= 0 || !(bOnPhone || game.mgrBag.affords(price))) return '';
  const bFetches = isInReachToday('BuildingBank');
  const bTonight = game.mgrGameTimer.getHour() >= DUSK;
  const last = price >= TREAT && !bTrade ? NEAR : bTonight ? 0 : -1;
  for (let days = 0; days <= last; days++) {
    for (const debt of [null, savedWithin(days, true) ?? null]) {
      const due = dueWithin(days, debt);
      if (!due) continue;
      const lacks = (spent: number) =>
        missingAfterCard(days > 0 || bFetches ? missedAfter(spent, due) : debt ? lackingFor(debt, spent) : missingOf(due.amount, spent));
      if (lacks(0) === 0 && lacks(price) > 0) return `${tellShort(due, lacks(price))}${debt ? GROWS : ''}`;
    }
  }
  return '';
}
/** For a question that is asked anyway: the same, or what it costs a sum that was not together. */
export function tellRisk(price: number): string {
  const loss = tellLoss(price);
  return tellSpoiled({ price }) || (loss && `${loss}。`);
}
/** The same with what he then lacks for a bed tonight. */
export const tellRisks = (price: number): string => [game.mgrHotel.tellRisk(price), tellRisk(price)].filter(Boolean).join('\n');
losses.debt = (deed) => {
  const says = tellSpoiled(deed);
  return says ? { title: '先想想', says, keep: ['先留着'], lose: '买下' } : undefined;
};

/**
 * For the end of the day: how much of the sum which he saves day by day is there, and what each day has to bring until then: "第7天的900块，有了212块。
 * 往后一天攒156块就够，含床钱18块".
 */
export function tellVerdict(): string {
  const house = game.mgrOldHouse.tellTomorrow();
  if (house) return house;
  const debt = savedToday();
  if (!debt?.days) return '';
  const { owed, days, spare } = debt;
  const saved = Math.max(0, heldInAll() - bedTonight());
  const aDay = partOf(owed.amount - saved, days);
  const sum = `${tellDay(owed)}的${owed.amount}块`;
  const bed = bedTomorrow();
  const rest = aDay > 0 ? `，有了${saved}块。\n${days > 1 ? '往后一天' : '明天'}攒${aDay + bed}块就够${tellBed(bed)}` : '赶得上';
  return `${spare >= 0 ? '今天攒够了，' : ''}${sum}${rest}`;
}
/** For the evening, of a sum that is days away: what each day has to put aside, and with what work; where no day is long enough, what happens then. */
export function tellPace(): string {
  const [next] = getDebts();
  const days = next && next.day !== SOME_DAY ? daysUntil(next.day) : 0;
  const missing = days > 0 ? toEarnFor(next!) : 0;
  const bed = bedTomorrow();
  const aDay = Math.ceil(missing / days) + bed;
  return missing > 0
    ? [`到那天，一天攒${aDay}块${tellBed(bed)}`, game.mgrOptions.tellWorkTomorrow(aDay) || tellGrace()].filter(Boolean).join('\n')
    : '';
}

const tellNext = (next: Owed): string => sinceGrace(next, next.day === SOME_DAY ? PUT_OFF : `第${next.day}天晚上`) + tellSum(next);
/** The next instalment of a house, or what becomes of it without the last one. */
function tellLoan(): string {
  const loan = game.mgrHouseBuy.getLoanDue();
  if (!loan) return '';
  if (loan.sellDayIndex) return `房贷${loan.periodPrice}块没交，第${loan.sellDayIndex}天早上房子法拍`;
  const { missing, beside } = lackingForLoan(loan);
  const rest = missing > 0 ? tellMissing(missing, loan.nextRepayDayIndex, beside) : `还有${loan.restRepaymentPeriods}期`;
  return `第${loan.nextRepayDayIndex}天晚上交房贷${loan.periodPrice}块，${rest}`;
}
/** In a challenge nobody calls: it is about what he has on its last evening. */
const tellResult = (): string => (game.mgrGameTimer.isInChallenge() ? `${tellEvening({ day: CHALLENGE_DAYS })}交成绩，现在是${heldInAll()}块` : '');
/** In one line what somebody will ask for next, or else the instalment of a house: "第6天晚上还婶婶600块，还差120块". */
export function tellNextDebt(): string {
  const [next] = getDebts();
  return next ? tellNext(next) : tellResult() || tellLoan();
}
/**
 * On its day, with what work the next sum still comes together; and what happens to whoever hasn't got it by its evening; nothing for whoever has. It grows
 * once.
 */
export function tellGrace(): string {
  const [next] = getDebts();
  if (!next || lackingFor(next) === 0) return '';
  const grace = next.bGrown ? '凑不齐能再宽限七天，不再加钱' : '凑不齐能求宽限七天，头一回多还一成';
  const bWorks = daysUntil(next.day) <= 0 && !tellInvested(toEarnFor(next), next.day);
  return [bWorks ? tellWay() : '', grace].filter(Boolean).join('。');
}
/** For a step that waits for a sum which has grown: what it costs by now, whatever was said before. */
export function tellGrown(baseTaskId: number): string | undefined {
  const owed = getDebts().find((debt) => debt.baseTaskId === baseTaskId);
  return owed?.bGrown ? `宽限过一回，涨了一成，现在是${owed.amount}块。再宽限就不加钱了。` : undefined;
}
/** What comes next, what is missing for it, and what happens without it; all of it; and the next instalment of a house. `bShort`: nothing that can wait until the evening. */
export function tellDebts(bShort = false): string {
  const gold = goldHeld();
  const debts = getDebts();
  const [next] = debts;
  const lines = [tellResult()].filter(Boolean);
  if (gold < 0) lines.push(`口袋里倒欠${-gold}块`);
  if (next) {
    lines.push(tellNext(next));
    const stair = bShort && tellStair();
    if (stair) lines.push(stair);
    if (next.why) lines.push(next.why);
    const grace = tellGrace();
    if (grace) lines.push(grace);
    if (debts.length > 1) lines.push(`一共还欠${debts.reduce((sum, { amount }) => sum + amount, 0)}块，细账点右上的钱`);
  }
  const house = game.mgrOldHouse.tellInALine();
  if (house) lines.push(house, game.mgrOldHouse.tellStake().join(''));
  const loan = tellLoan();
  if (loan) lines.push(loan);
  else if (!bShort && game.mgrHouseBuy.getInInstallmentHouseInfo()) lines.push('房贷：大水以后，银行不催了');
  return lines.join('\n');
}
