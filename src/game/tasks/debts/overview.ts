import { game } from '@/zvframework/game';
import { tellStair, tellWay } from './dayByDay';
import { bedTomorrow, daysUntil, getDebts, goldHeld, lackingFor, lackingForLoan, type Owed, SOME_DAY, toEarnFor } from './sums';
import {
  isNearBill,
  PUT_OFF,
  sinceGrace,
  tellBed,
  tellDay,
  tellInvested,
  tellLacking,
  tellMissing,
  tellNearDebt,
  tellOwed,
  tellResult,
  tellSum,
} from './words';

/**
 * Returns the line about the next debt for the task card, even if it is due only in many days: "还婶婶2240块，还有13天", and what is missing. Bills and the
 * first debt of a life have lines of their own. `bShort`: without the sum.
 */
export function tellSumAhead(bShort = false): string {
  if (isNearBill()) return '';
  const near = tellResult() || tellNearDebt(bShort);
  const [next] = getDebts();
  if (near || !next || (next.bFirst && !next.bAhead)) return near;
  const when = next.bSoonest ? tellDay(next) : `还有${daysUntil(next.day)}天`;
  const owed = next.day === SOME_DAY ? `${PUT_OFF}${tellOwed(next)}` : `${tellOwed(next)}，${when}`;
  return `${owed}\n${tellLacking(next)}`;
}

/**
 * Returns the text of the evening account about a debt that is due on a later day: what each day has to bring, and with what work. If no day is long
 * enough for that, the text says what happens then.
 */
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

const tellNext = (next: Owed): string =>
  sinceGrace(next, next.day === SOME_DAY ? PUT_OFF : `${next.bSoonest ? '最早' : ''}第${next.day}天晚上`) + tellSum(next);
/** Returns the text about the next instalment of a house, or about its sale after a missed one. */
function tellLoan(): string {
  const loan = game.mgrHouseBuy.getLoanDue();
  if (!loan) return '';
  if (loan.sellDayIndex) return `房贷${loan.periodPrice}块没交，第${loan.sellDayIndex}天早上房子法拍`;
  const { missing, beside } = lackingForLoan(loan);
  const rest = missing > 0 ? tellMissing(missing, loan.nextRepayDayIndex, beside) : `还有${loan.restRepaymentPeriods}期`;
  return `第${loan.nextRepayDayIndex}天晚上交房贷${loan.periodPrice}块，${rest}`;
}
/** Returns the next debt in one line, or else the instalment of a house: "第6天晚上还婶婶600块，还差120块". */
export function tellNextDebt(): string {
  const [next] = getDebts();
  return next ? tellNext(next) : tellResult() || tellLoan();
}
/**
 * Returns what happens if the player can't pay the next debt; on the day on which it is due, also the work that can still earn the money. '' if there
 * is enough. A debt grows only once.
 */
export function tellGrace(): string {
  const [next] = getDebts();
  if (!next || lackingFor(next) === 0) return '';
  const grace = next.bGrown ? '凑不齐能再宽限七天，不再加钱' : '凑不齐能求宽限七天，头一回多还一成';
  const bWorks = daysUntil(next.day) <= 0 && !tellInvested(toEarnFor(next), next.day);
  return [bWorks ? tellWay() : '', grace].filter(Boolean).join('。');
}
/**
 * Returns everything about debts: the next one, what is missing for it and what happens without it; the total; and the next instalment of a house.
 * `bShort`: leaves out what can wait until the evening.
 */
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
