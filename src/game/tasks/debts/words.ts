import type { HouseLoan } from '@/game/housing/houseRecord';
import { CHALLENGE_DAYS } from '@/world/clock/challenge';
import { game } from '@/zvframework/game';
import {
  bedTonight,
  type Due,
  daysUntil,
  fromPurse,
  getDebts,
  heldInAll,
  lackingFor,
  lackingForLoan,
  missingAfterCard,
  missingOf,
  nearDebt,
  type Owed,
  paidBefore,
  SOME_DAY,
} from './sums';

/** The word for `SOME_DAY`: the day of the debt is over, but there hasn't been a call yet. */
export const PUT_OFF = '改天';

/**
 * Returns how money in funds or shares can be had in time for a debt of today or tomorrow; '' if it can't. Funds that are sold before three are paid
 * in the evening, and shares at once.
 */
export function tellInvested(missing: number, day: number): string {
  const { mgrBank, mgrInvest } = game;
  if (missing <= 0 || daysUntil(day) > 1) return '';
  const sold = mgrBank.paysBefore(day) ? mgrBank.getFundsToCome() : 0;
  if (sold >= missing) return '基金三点到账';
  if (mgrBank.paysBefore(day) && sold + mgrBank.getFundsForSale() >= missing) return `${daysUntil(day) > 0 ? '先' : '三点前'}卖基金`;
  return mgrInvest.getTotalInvestmentAmount() >= missing ? '先撤出投资' : '';
}
/**
 * Returns what is missing for a sum, and how to get it. A sum is paid either from the purse or from the bank. If there is some money in each, the
 * player only has to earn what both lack together.
 */
export function tellMissing(missing: number, day: number, first = 0): string {
  if (missing <= 0) return '已经够了';
  const inBank = Math.floor(Math.max(0, game.mgrBank.getBalance()));
  const lacks = inBank >= missing ? missing : missing - inBank;
  const way = inBank >= missing ? '去银行取' : tellInvested(lacks, day);
  return [`还差${lacks}块`, first > 0 ? `含今晚的账${first}块` : '', way].filter(Boolean).join('，');
}
/** Returns what is missing for a debt. Tonight it also tells if too little would be left for a bed. */
export function tellLacking(owed: Owed): string {
  const first = paidBefore(owed);
  const missing = lackingFor(owed);
  const forBed = daysUntil(owed.day) > 0 ? 0 : Math.min(bedTonight(), missingAfterCard(missingOf(fromPurse(owed) + bedTonight())));
  return tellMissing(missing, owed.day, first) + (missing === 0 && forBed > 0 ? `，床钱还差${forBed}块` : '');
}
/** Returns the name and the sum: "还婶婶600块", "屋瓦1800块". What asking for time adds is told only when the player does so. */
export const tellOwed = ({ title, called, amount }: Due): string => `${title ?? called}${amount}块`;
/** Returns a debt's name, its sum and what is missing. `bShort`: leaves out the sum while money is missing for it. */
export const tellSum = (owed: Owed, bShort = false): string =>
  `${bShort && lackingFor(owed) > 0 ? (owed.title ?? owed.called) : `${tellOwed(owed)}，`}${tellLacking(owed)}`;

export const tellDay = ({ day, bSoonest }: Pick<Due, 'day' | 'bSoonest'>): string =>
  day === SOME_DAY ? PUT_OFF : `${bSoonest ? '最早' : ''}${['今晚', '明晚', '后天'][Math.max(0, daysUntil(day))] ?? `第${day}天`}`;
export const tellEvening = (due: Pick<Due, 'day'>): string => (daysUntil(due.day) < 2 || due.day === SOME_DAY ? tellDay(due) : `${tellDay(due)}晚上`);

/** Returns a day, such as "明晚", or "宽限到明晚，" if the player has asked for time. */
export const sinceGrace = (due: Due, day: string): string => (due.bGrown && due.day !== SOME_DAY ? `宽限到${day}，` : day);

export const isNearBill = (): boolean => nearDebt()?.title !== undefined;
/** Returns the line about a bill of the next days: "后天牙套1800块，还差300块" */
export const tellNearBill = (bShort?: boolean): string => (isNearBill() ? tellNearDebt(bShort) : '');
export const tellBed = (bed: number): string => (bed > 0 ? `，含床钱${bed}块` : '');

/** Returns the line about a debt: "明晚要800块，还差180块". */
export const tellDebt = (debt: Owed, bShort?: boolean): string =>
  sinceGrace(debt, debt.title ? tellDay(debt) : tellEvening(debt)) + tellSum(debt, bShort);
/**
 * Returns the line about a debt of the next days. Without such a debt, the line is about an instalment, on its last two days or while money is
 * missing.
 */
export function tellNearDebt(bShort?: boolean): string {
  const debt = nearDebt();
  if (debt) return tellDebt(debt, bShort);
  const loan = game.mgrHouseBuy.getLoanDue();
  return loan ? tellNearLoan(loan, bShort) : '';
}
export function tellNearLoan(loan: HouseLoan, bShort = false): string {
  const { periodPrice, nextRepayDayIndex: day, sellDayIndex } = loan;
  if (sellDayIndex) return `${daysUntil(sellDayIndex) <= 1 ? '今天' : ''}去银行补房贷${periodPrice}块，保住房子`;
  const { missing, beside } = lackingForLoan(loan);
  return missing === 0 && daysUntil(day) > 1
    ? ''
    : `${tellDay({ day })}房贷${bShort && missing > 0 ? '' : `${periodPrice}块，`}${tellMissing(missing, day, beside)}`;
}
/** Returns the player's money and the day on which it is judged, in a challenge; else ''. */
export const tellResult = (): string =>
  game.mgrGameTimer.isInChallenge() ? `${tellEvening({ day: CHALLENGE_DAYS })}交成绩，现在是${heldInAll()}块` : '';
/** Returns what a debt costs after it has grown, for the step that waits for it; undefined if it hasn't. */
export function tellGrown(baseTaskId: number): string | undefined {
  const owed = getDebts().find((debt) => debt.baseTaskId === baseTaskId);
  return owed?.bGrown ? `宽限过一回，涨了一成，现在是${owed.amount}块。再宽限就不加钱了。` : undefined;
}
