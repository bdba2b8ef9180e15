import type { HouseLoan } from '@/game/housing/houseRecord';
import { CHALLENGE_DAYS } from '@/world/clock/challenge';
import { game } from '@/zvframework/game';
import {
  askedWithin,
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
  NEAR,
  type Owed,
  paidBefore,
  SOME_DAY,
} from './sums';

/** Said for that: his own day for it is over, and nobody has called. */
export const PUT_OFF = '改天';

/** How whoever has put the rest into funds or shares has it in hand, today or tomorrow. What is sold before three is there in the evening, a share is paid out at once. */
export function tellInvested(missing: number, day: number): string {
  const { mgrBank, mgrInvest } = game;
  if (missing <= 0 || daysUntil(day) > 1) return '';
  const sold = mgrBank.paysBefore(day) ? mgrBank.getFundsToCome() : 0;
  if (sold >= missing) return '基金三点到账';
  if (mgrBank.paysBefore(day) && sold + mgrBank.getFundsForSale() >= missing) return `${daysUntil(day) > 0 ? '先' : '三点前'}卖基金`;
  return mgrInvest.getTotalInvestmentAmount() >= missing ? '先撤出投资' : '';
}
/** A sum is paid from the purse or from the bank: whoever has it in two parts has to fetch one, and until then earns only what both lack. */
export function tellMissing(missing: number, day: number, first = 0): string {
  if (missing <= 0) return '已经够了';
  const inBank = Math.floor(Math.max(0, game.mgrBank.getBalance()));
  const lacks = inBank >= missing ? missing : missing - inBank;
  const way = inBank >= missing ? '去银行取' : tellInvested(lacks, day);
  return [`还差${lacks}块`, first > 0 ? `含今晚的账${first}块` : '', way].filter(Boolean).join('，');
}
/** Whoever has it all tonight may have nothing left for a bed. */
export function tellLacking(owed: Owed): string {
  const first = paidBefore(owed);
  const missing = lackingFor(owed);
  const forBed = daysUntil(owed.day) > 0 ? 0 : Math.min(bedTonight(), missingAfterCard(missingOf(fromPurse(owed) + bedTonight())));
  return tellMissing(missing, owed.day, first) + (missing === 0 && forBed > 0 ? `，床钱还差${forBed}块` : '');
}
/** "还婶婶600块", "屋瓦1800块". Whoever asks for time hears then what that adds. */
export const tellOwed = ({ title, called, amount }: Due): string => `${title ?? called}${amount}块`;
/** `bShort`: only what he lacks for it, while he does. */
export const tellSum = (owed: Owed, bShort = false): string =>
  `${bShort && lackingFor(owed) > 0 ? (owed.title ?? owed.called) : `${tellOwed(owed)}，`}${tellLacking(owed)}`;

export const tellDay = ({ day, bSoonest }: Pick<Due, 'day' | 'bSoonest'>): string =>
  day === SOME_DAY ? PUT_OFF : `${bSoonest ? '最早' : ''}${['今晚', '明晚', '后天'][Math.max(0, daysUntil(day))] ?? `第${day}天`}`;
export const tellEvening = (due: Pick<Due, 'day'>): string => (daysUntil(due.day) < 2 || due.day === SOME_DAY ? tellDay(due) : `${tellDay(due)}晚上`);

/** "明晚", and for whoever has asked for time "宽限到明晚，". */
export const sinceGrace = (due: Due, day: string): string => (due.bGrown && due.day !== SOME_DAY ? `宽限到${day}，` : day);

export const isNearBill = (): boolean => askedWithin(NEAR)?.title !== undefined;
/** "后天牙套1800块，还差300块" */
export const tellNearBill = (bShort?: boolean): string => (isNearBill() ? tellNearDebt(bShort) : '');
export const tellBed = (bed: number): string => (bed > 0 ? `，含床钱${bed}块` : '');

/**
 * Once it is near: "明晚要800块，还差180块". An instalment is always near: it is told on the last two days, or while money
 * lacks.
 */
export function tellNearDebt(bShort?: boolean): string {
  const next = askedWithin(NEAR);
  if (next) return sinceGrace(next, next.title ? tellDay(next) : tellEvening(next)) + tellSum(next, bShort);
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
/** In a challenge nobody calls: it is about what he has on its last evening. */
export const tellResult = (): string =>
  game.mgrGameTimer.isInChallenge() ? `${tellEvening({ day: CHALLENGE_DAYS })}交成绩，现在是${heldInAll()}块` : '';
/** For a step that waits for a sum which has grown: what it costs by now, whatever was said before. */
export function tellGrown(baseTaskId: number): string | undefined {
  const owed = getDebts().find((debt) => debt.baseTaskId === baseTaskId);
  return owed?.bGrown ? `宽限过一回，涨了一成，现在是${owed.amount}块。再宽限就不加钱了。` : undefined;
}
