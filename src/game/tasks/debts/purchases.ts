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

/** 元 from which a purchase is worth a warning. */
const DEAR_PRICE = 100;
export const isDear = (price: number): boolean => price >= DEAR_PRICE;

/** A price doesn't matter for a debt that is at least this many times as large. */
const SMALL = 50;
const isSmallBeside = (price: number, { amount }: Due): boolean => SMALL * price <= amount;
/** Returns a function that tells whether a price is too small to matter for the debt of the next days. */
export function trifles(): (price: number) => boolean {
  const due = dueWithin(NEAR);
  return (price) => due !== undefined && isSmallBeside(price, due);
}
/**
 * Returns the debt that has to be paid before a wish is bought. The first debt of a life counts only on the day on which it is due, because money for
 * it is put aside day by day. A bill doesn't count if there is enough for the wish, because it can be put off for a week.
 */
function dueBefore(price: number): Due | undefined {
  const first = firstDebt();
  if (first && daysUntil(first.owed.day) > 0) return undefined;
  const due = dueWithin(NEAR);
  return !due || isSmallBeside(price, due) || (due.title && price <= goldHeld()) ? undefined : due;
}
/** Returns the 元 missing for a wish, wherever the player's money is. `due`: the debt of the next days, if there isn't enough for both. */
function lackFor(price: number): { missing: number; due?: Due } {
  const due = dueBefore(price);
  const missing = due && goldHeld() < Math.max(price, due.amount) ? missedAfter(price, due) : 0;
  return missing > 0 ? { missing, due } : { missing: Math.max(0, price - heldInAll()) };
}
/** Returns the 元 that are missing for this price; 0 while the player puts money aside for the first debt of a life. */
export const missingFor = (price: number): number => (savedToday() ? 0 : lackFor(price).missing);
/** Whether the player has enough for this price, but has to fetch some of it from the bank. */
export const fetchesFor = (price: number): boolean => goldHeld() < price && lackFor(price).missing === 0;
/**
 * Returns what is missing for a wish: "还差434块", or together with the debt of the next days "连屋瓦还差5334块". If the money is in the bank, it sends the
 * player there and tells what a debt would lack: "去银行取，要多干6个钟头". '' for a player who can pay.
 */
export function tellMissingFor(price: number): string {
  const { missing, due } = lackFor(price);
  if (missing > 0) return `${due ? `连${due.title ?? '欠的钱'}` : ''}还差${missing}块`;
  if (goldHeld() >= price) return '';
  const loss = lossOf(price);
  return loss ? `去银行取，${loss}` : '去银行取钱就够';
}

/** Returns what has to be paid before a wish, while the first debt of a life is being saved: "先还婶婶". */
export function tellDebtFirst(price: number): string {
  const today = isDear(price) ? savedToday() : undefined;
  return today ? `先${today.owed.called}` : '';
}

/**
 * Whether work can still earn `gold` 元 before the debt is due. On that day only the hours until 21:00 count, and for a bill at most one day of work.
 */
function comesTogether({ day, title }: Due, gold: number): boolean {
  const { hours, days } = game.mgrOptions.workFor(gold);
  if (days === 0) return false;
  if (daysUntil(day) > 0) return days <= (title ? 1 : daysUntil(day));
  const { dayEndTime, getTodayTime } = game.mgrGameTimer;
  return days === 1 && hours <= (dayEndTime - getTodayTime()) / HOUR;
}

/** Returns the price of the present step of the main story; 0 元 if it costs nothing. */
function stepNow(): Due & { title?: string } {
  const { mgrPlot, mgrRentHouse, mgrTask } = game;
  const id = mgrTask.getMainTaskPoltTaskId();
  const { title, shortDesc = '' } = cfg.get_plot_main_task_db(id) ?? {};
  return { title, amount: mgrPlot.isTaskExecuting(id) && !mgrRentHouse.wayByVoucher(id) ? mgrTask.priceOf(shortDesc) : 0, day: SOME_DAY };
}
/**
 * Returns the debt that is due within `days`. Null if the story hasn't reached the debt yet and the price is that of the present story step, which
 * comes first.
 */
function savedBeside(price: number, days: number, bGrows = false): Owed | null {
  const debt = savedWithin(days, bGrows);
  return debt && !(debt.bAhead && price === stepNow().amount) ? debt : null;
}
/** Returns what the present step of the story would lack because of a wish: "买了，“有门的房子”会差607块". */
function tellStepMissed(price: number): string {
  const step = stepNow();
  const { title } = step;
  const missing = price !== step.amount && !isSmallBeside(price, step) ? missedAfter(price, step) : 0;
  return missing > 0 ? `买了，“${title}”会差${missing}块` : '';
}

/** The text for a wish that the player can afford today. */
export const NOTHING_LOST = '买了今天也够';
/**
 * Returns what a wish that the player can pay does to the next debt: "买了要动还婶婶的钱" while the first one is being saved, else "买了第7天会差125块", or
 * "买了要多干2个钟头" if money is missing anyway. '' while the debt is far.
 */
export function tellMissedDebt(price: number): string {
  const house = game.mgrOldHouse.tellSpent(price);
  if (house !== undefined) return house || NOTHING_LOST;
  const today = savedToday();
  const due = today ? undefined : dueWithin(A_WEEK, savedBeside(price, A_WEEK));
  const missing = due && !isSmallBeside(price, due) ? missingAfterCard(missedAfter(price, due)) : 0;
  // On the day on which the debt is due, there may be no time left for more work.
  if (missing > price && daysUntil(due!.day) > 0 && comesTogether(due!, price)) return `买了要多干${game.mgrOptions.tellWorkFor(price)}`;
  if (today && price > today.spare) return `买了要动${today.owed.called}的钱`;
  if (today) return NOTHING_LOST;
  if (!due || missing === 0) return tellStepMissed(price);
  const named = due.title ?? (due.day === SOME_DAY ? due.called : undefined);
  return `买了${named ? `，${named}` : tellDay({ day: due.day })}会差${missing}块`;
}

/** Returns what a debt would lack because of a wish, as a part of a sentence: "要多干2个钟头", "第7天会差125块". */
const lossOf = (price: number): string => tellLoss(price).replace(/^买了，?/, '');
/**
 * Returns what stands in the way of a wish: what is missing, what comes first, or what a debt would lack because of it: "先还婶婶", "要动还婶婶的钱". '' if
 * nothing does.
 */
export function tellHitch(price: number): string {
  const missing = tellMissingFor(price);
  return missing ? tellDebtFirst(price) || missing : lossOf(price);
}

/** Returns what a debt would lack because of a wish, for its button; '' if nothing is lost. */
export function tellLoss(price: number): string {
  const missed = tellMissedDebt(price);
  return missed === NOTHING_LOST ? '' : missed;
}

/** Returns the bill of the next days, if the purse holds enough for it. */
function coveredBill(): Owed | undefined {
  const next = askedWithin(NEAR);
  return next?.title && !isInBank(next) && lackingFor(next) === 0 ? next : undefined;
}
/**
 * Returns the money that has to stay in the purse when the player buys a wish: for a bill of the next days, or for an instalment that will be on the
 * task card tomorrow.
 */
export function spokenFor(): Pick<Due, 'amount' | 'title'> | undefined {
  const loan = game.mgrHouseBuy.getLoanDue();
  const bNear = loan && !loan.sellDayIndex && daysUntil(loan.nextRepayDayIndex) <= NEAR + 1;
  return coveredBill() ?? (bNear ? { amount: loan.periodPrice, title: '房贷' } : undefined);
}
/** Whether the player could pay this price today, but would then lack money for the bill of the next days. */
export function takesFromBill(price: number): boolean {
  const bill = coveredBill();
  return bill !== undefined && price <= goldHeld() && missedAfter(price, bill) > 0;
}
/** Returns what a debt would lack after spending `price`: "今晚要还900块，拿出60块就差6块。" */
const tellShort = (due: Due, price: number, missing: number): string =>
  `${due.bSpread ? '这几天' : tellEvening(due)}要${due.title ? '交' : '还'}${due.amount}块，拿出${roundMoney(price)}块就差${missing}块。`;
const GROWS = '求宽限，头一回要多还一成。';
/** Whether it is evening, and the purse lacks money for tonight: for a bed, the family's rent, an instalment or a debt. */
export function lacksTonight(): boolean {
  const { mgrGameTimer } = game;
  const due = dueWithin(0)?.amount ?? paidBefore({ day: mgrGameTimer.getCurDayIndex() });
  return mgrGameTimer.getHour() >= DUSK && missingOf(due + bedTonight()) > 0;
}
/**
 * Returns the 元 that leave the purse at nine for a debt that would grow otherwise, if there is enough for it. This money comes before the price of a
 * bed.
 */
export function keptTonight(): number {
  const debt = savedWithin(0, true);
  return debt && lackingFor(debt) === 0 ? fromPurse(debt) : 0;
}
/**
 * Returns a warning if a price leaves too little for a debt or an instalment of the next evenings, and that would cost the player something; else ''.
 * A debt grows only once, and a missed instalment may cost the house. Once the bank has closed, only the purse counts for tonight. In the evening,
 * cheap things and goods for sale are warned of, too.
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
      // An instalment that could still have been earned counts as well, because the house may be lost.
      const isLost = () => !debt && comesTogether(due, lacks(0)) && !comesTogether(due, lacks(price));
      if (lacks(price) > 0 && (lacks(0) === 0 || isLost())) return `${tellShort(due, price, lacks(price))}${debt ? GROWS : ''}`;
    }
  }
  return '';
}
/** Returns the warning of `tellSpoiled`, or else what the price does to a debt that lacks money already. For questions that are asked anyway. */
export function tellRisk(price: number): string {
  const loss = tellLoss(price);
  return tellSpoiled({ price }) || (loss && `${loss}。`);
}
/** Returns the text of `tellRisk`, and what would be missing for a bed tonight. */
export const tellRisks = (price: number): string => [game.mgrHotel.tellRisk(price), tellRisk(price)].filter(Boolean).join('\n');
losses.debt = (deed) => {
  const says = tellSpoiled(deed);
  return says ? { title: '先想想', says, keep: ['先留着'], lose: '不管了' } : undefined;
};
