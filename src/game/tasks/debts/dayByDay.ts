import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import {
  askedWithin,
  bedTomorrow,
  bedTonight,
  type Due,
  daysUntil,
  getDebts,
  goldHeld,
  heldInAll,
  isInBank,
  lackingFor,
  missingAfterCard,
  missingOf,
  NEAR,
  type Owed,
  paidBefore,
  partOf,
  SOME_DAY,
  toEarnFor,
} from './sums';
import { sinceGrace, tellBed, tellDay, tellInvested, tellOwed } from './words';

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
export function firstDebt(): DaySum | undefined {
  const [owed] = getDebts();
  return !owed?.bFirst || owed.bAhead || toEarnFor(owed) === 0 ? undefined : dayByDay(owed);
}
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
export const savedToday = (): DaySum | undefined => (hasJustCome() ? undefined : firstDebt());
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
export const tellWay = (): string => (lacksSoon() ? game.mgrOptions.tellToday(missingSoon()) : '');
/** How the first sum of his life comes together, day by day: in the words of the card, with what a day costs that is left out. */
export function tellStair(): string {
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
