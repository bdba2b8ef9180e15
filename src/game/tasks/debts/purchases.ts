import { cfg } from '@/cfg';
import { EVENING as DUSK } from '@/world/home/household';
import { type Deed, losses } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { isInReachToday } from '@/zvframework/leadTo';
import { roundMoney } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { firstDebt, savedToday } from './dayByDay';
import {
  A_WEEK,
  askedWithin,
  bedTonight,
  type Due,
  daysUntil,
  dueWithin,
  fromPurse,
  goldHeld,
  heldInAll,
  isInBank,
  lackingFor,
  missedAfter,
  missingAfterCard,
  missingOf,
  NEAR,
  type Owed,
  paidBefore,
  SOME_DAY,
  savedWithin,
} from './sums';
import { tellDay, tellEvening } from './words';

/** Nobody is warned of a bowl of soup. */
const TREAT = 100;
export const isDear = (price: number): boolean => price >= TREAT;

/** So many times as much has to be owed for nobody to count a thing beside it. */
const SMALL = 50;
const isSmallBeside = (price: number, { amount }: Due): boolean => SMALL * price <= amount;
/** Tells of each price whether he may have it all the same, however much he saves for the sum of these days. */
export function trifles(): (price: number) => boolean {
  const due = dueWithin(NEAR);
  return (price) => due !== undefined && isSmallBeside(price, due);
}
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
/** Whether he has it, but some of it in the bank: he fetches that first. */
export const fetchesFor = (price: number): boolean => goldHeld() < price && lackFor(price).missing === 0;
/**
 * For a wish: "还差434块", or while the sum of these days isn't together either, what both need: "连屋瓦还差5334块". Who has it in the bank is sent there,
 * and hears what he owes would lack: "去银行取，要多干6个钟头"; nothing for whoever can pay.
 */
export function tellMissingFor(price: number): string {
  const { missing, due } = lackFor(price);
  if (missing > 0) return `${due ? `连${due.title ?? '欠的钱'}` : ''}还差${missing}块`;
  if (goldHeld() >= price) return '';
  const loss = lossOf(price);
  return loss ? `去银行取，${loss}` : '去银行取钱就够';
}

/** What comes before a wish that he can't pay, while the first sum of his life is saved out of the same purse: "先还婶婶". */
export function tellDebtFirst(price: number): string {
  const today = isDear(price) ? savedToday() : undefined;
  return today ? `先${today.owed.called}` : '';
}

/** Whether so much can still be earned before it is wanted, on its own day until nine; a bill of these days has no room for more than one. */
function comesTogether({ day, title }: Due, gold: number): boolean {
  const { hours, days } = game.mgrOptions.workFor(gold);
  if (days === 0) return false;
  if (daysUntil(day) > 0) return days <= (title ? 1 : daysUntil(day));
  const { dayEndTime, getTodayTime } = game.mgrGameTimer;
  return days === 1 && hours <= (dayEndTime - getTodayTime()) / HOUR;
}

/** What the present step of his own story costs. */
function stepNow(): Due & { title?: string } {
  const { mgrPlot, mgrRentHouse, mgrTask } = game;
  const id = mgrTask.getMainTaskPoltTaskId();
  const { title, shortDesc = '' } = cfg.get_plot_main_task_db(id) ?? {};
  return { title, amount: mgrPlot.isTaskExecuting(id) && !mgrRentHouse.wayByVoucher(id) ? mgrTask.priceOf(shortDesc) : 0, day: SOME_DAY };
}
/** The next debt, if such a price counts beside it: what his story asks for now comes before each sum that it has yet to come to. */
function savedBeside(price: number, days: number, bGrows = false): Owed | null {
  const debt = savedWithin(days, bGrows);
  return debt && !(debt.bAhead && price === stepNow().amount) ? debt : null;
}
/** "买了，“有门的房子”会差607块", for a wish beside what the present step of his own story costs. */
function tellStepMissed(price: number): string {
  const step = stepNow();
  const { title } = step;
  const missing = price !== step.amount && !isSmallBeside(price, step) ? missedAfter(price, step) : 0;
  return missing > 0 ? `买了，“${title}”会差${missing}块` : '';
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
  const due = today ? undefined : dueWithin(A_WEEK, savedBeside(price, A_WEEK));
  const missing = due && !isSmallBeside(price, due) ? missingAfterCard(missedAfter(price, due)) : 0;
  // On its own day there may be no hour left for more work.
  if (missing > price && daysUntil(due!.day) > 0 && comesTogether(due!, price)) return `买了要多干${game.mgrOptions.tellWorkFor(price)}`;
  if (today && price > today.spare) return `买了要动${today.owed.called}的钱`;
  if (today) return NOTHING_LOST;
  if (!due || missing === 0) return tellStepMissed(price);
  const named = due.title ?? (due.day === SOME_DAY ? due.called : undefined);
  return `买了${named ? `，${named}` : tellDay({ day: due.day })}会差${missing}块`;
}

/** What he owes would lack after it: "要多干2个钟头", "第7天会差125块". */
const lossOf = (price: number): string => tellLoss(price).replace(/^买了，?/, '');
/** What he lacks for a wish, what comes before it, or what he would lack because of it: "先还婶婶", "要动还婶婶的钱". Nothing for whoever can just have it. */
export function tellHitch(price: number): string {
  const missing = tellMissingFor(price);
  return missing ? tellDebtFirst(price) || missing : lossOf(price);
}

/** The same for its button, which says nothing where nothing is lost. */
export function tellLoss(price: number): string {
  const missed = tellMissedDebt(price);
  return missed === NOTHING_LOST ? '' : missed;
}

/** The bill of these days, for whoever has its sum in his purse. */
function coveredBill(): Owed | undefined {
  const next = askedWithin(NEAR);
  return next?.title && !isInBank(next) && lackingFor(next) === 0 ? next : undefined;
}
/** For the evening, what a wish has to leave in his purse: that bill, or an instalment that the card counts beside it in the morning. */
export function spokenFor(): Pick<Due, 'amount' | 'title'> | undefined {
  const loan = game.mgrHouseBuy.getLoanDue();
  const bNear = loan && !loan.sellDayIndex && daysUntil(loan.nextRepayDayIndex) <= NEAR + 1;
  return coveredBill() ?? (bNear ? { amount: loan.periodPrice, title: '房贷' } : undefined);
}
/** Whether he could have it today, and would then lack some of the bill of these days, whose sum he has in his purse. */
export function takesFromBill(price: number): boolean {
  const bill = coveredBill();
  return bill !== undefined && price <= goldHeld() && missedAfter(price, bill) > 0;
}
/** What a sum would lack without `price`, whatever that is for: "今晚要还900块，拿出60块就差6块。" */
const tellShort = (due: Due, price: number, missing: number): string =>
  `${due.bSpread ? '这几天' : tellEvening(due)}要${due.title ? '交' : '还'}${due.amount}块，拿出${roundMoney(price)}块就差${missing}块。`;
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
  const last = isDear(price) && !bTrade ? NEAR : bTonight ? 0 : -1;
  for (let days = 0; days <= last; days++) {
    for (const debt of [null, savedBeside(price, days, true)]) {
      const due = dueWithin(days, debt);
      if (!due) continue;
      const lacks = (spent: number) =>
        missingAfterCard(days > 0 || bFetches ? missedAfter(spent, due) : debt ? lackingFor(debt, spent) : missingOf(due.amount, spent));
      // A house is lost over an instalment that would still have come together, too.
      const isLost = () => !debt && comesTogether(due, lacks(0)) && !comesTogether(due, lacks(price));
      if (lacks(price) > 0 && (lacks(0) === 0 || isLost())) return `${tellShort(due, price, lacks(price))}${debt ? GROWS : ''}`;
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
  return says ? { title: '先想想', says, keep: ['先留着'], lose: '不管了' } : undefined;
};
