import { isSistersLife } from '@/world/role/whoseLife';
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

/** The first debt of a life, for which the player puts money aside every day until it is due. */
interface DaySum {
  owed: Due;
  days: number;
  /** 元 to put aside today. 0 for a player who had the whole sum in the morning and has spent some of it. */
  part: number;
  /** 元 that are free today, after today's part and a bed for the night. Below 0: 元 that are still missing today. */
  spare: number;
}
/** Returns the first debt of a life, as long as money is missing for it. */
export function firstDebt(): DaySum | undefined {
  const [owed] = getDebts();
  return !owed?.bFirst || owed.bAhead || toEarnFor(owed) === 0 ? undefined : dayByDay(owed);
}
function dayByDay(owed: Due): DaySum {
  const days = daysUntil(owed.day);
  // Takes off the rent paid today, so that the player earns it back over all remaining days and not today alone.
  const woke = Math.floor(exact(Math.max(0, game.mgrHouseBuy.getHeldAtDawn() - game.mgrRentHouse.getRentPaidToday())));
  const part = partOf(owed.amount - woke, days + 1);
  const tonight = Math.min(owed.amount, woke + part);
  const inBank = Math.floor(Math.max(0, game.mgrBank.getBalance()));
  return { owed, days, part, spare: goldHeld() + inBank - bedTonight() - paidBefore({ day: game.mgrGameTimer.getCurDayIndex() }) - tonight };
}
/** Whether the sister has only just arrived. Her first day begins in the evening, so she begins to save in the morning. */
const hasJustCome = (): boolean => isSistersLife() && game.mgrGameTimer.getCurDayIndex() === 1;
export const savedToday = (): DaySum | undefined => (hasJustCome() ? undefined : firstDebt());
const tellSpare = (spare: number): string => (spare > 0 ? `还能花${spare}块` : '再挣的随你花');
/** Returns the first debt of a life on the day on which it is due, if the purse holds enough for it. */
function heldForTonight(): Owed | undefined {
  const [owed] = getDebts();
  return owed?.bFirst && daysUntil(owed.day) === 0 && missingOf(owed.amount + paidBefore(owed)) === 0 ? owed : undefined;
}
/** Whether the last `gained` 元 have completed the money for the first debt, on the day on which it is due. */
export function completesFirstDebt(gained: number): boolean {
  const owed = heldForTonight();
  return owed !== undefined && game.mgrBag.gold - gained < owed.amount;
}
/**
 * Returns the text for the day on which the first debt is due and the purse holds enough: "今晚还婶婶600块，够了", and what can still be spent after paying
 * for a bed.
 */
function tellHeld(): string {
  const owed = heldForTonight();
  if (!owed) return '';
  const spare = goldHeld() - owed.amount - bedTonight() - paidBefore(owed);
  const forBed = missingAfterCard(-spare);
  return `${sinceGrace(owed, '今晚')}${tellOwed(owed)}，够了\n${forBed > 0 ? `床钱还差${forBed}块` : tellSpare(spare)}`;
}
/**
 * Returns the text about the first debt for the task card: "第7天还老乡900块", and what is still missing today, "今天再攒98块，含床钱18块". While the sister pays for
 * the parents' house in parts, the text is about the house instead.
 */
export function tellFirstDebt(): string {
  const house = game.mgrOldHouse.tellSaved();
  if (house) return house;
  const debt = firstDebt();
  if (!debt) return tellHeld();
  const { owed } = debt;
  return `${sinceGrace(owed, tellDay(owed))}${tellOwed(owed)}\n${hasJustCome() ? '今晚先睡，明天开始攒' : tellPart(debt)}`;
}
/** Returns a text about what is still missing today, or what the player can spend freely. */
function tellPart({ owed, spare }: DaySum): string {
  if (spare >= 0) return `今天攒够了，${tellSpare(spare)}`;
  const way = tellInvested(-spare, owed.day);
  return way ? `还差${-spare}块，${way}` : `今天再攒${-spare}块${tellBed(bedTonight())}`;
}
/**
 * Returns a text once the player has enough for the next debt. It also names the debt after that, and what to put aside for it each day:
 * "后天还婶婶600块，够了", "接着攒：第20天还婶婶2240块，一天139块". '' for a bill, which has its own line, and while an instalment is due.
 */
export function tellNextAim(): string {
  const [next, ...later] = getDebts();
  if (!next || next.title || next.day === SOME_DAY || lackingFor(next) > 0 || game.mgrHouseBuy.getLoanDue()) return '';
  // Tonight's bed is paid out of the same purse.
  if (daysUntil(next.day) <= 0 && missingOf(next.amount + paidBefore(next) + bedTonight()) > 0) return '';
  let sum = next.amount;
  const after = later.find(({ amount }) => (sum += amount) > heldInAll());
  if (!after) return '';
  const aDay = after.bSoonest ? '' : `，一天${partOf(sum - heldInAll(), Math.max(1, daysUntil(after.day)))}块`;
  return `${sinceGrace(next, tellDay(next))}${tellOwed(next)}，够了\n接着攒：${tellDay(after)}${tellOwed(after)}${aDay}`;
}
/**
 * Returns the first debt in a short line, for players who know it by now: "还老乡：今天再攒98块". On the day on which it is due, the line names the whole sum,
 * or the next debt if there is enough.
 */
export function tellSavedToday(): string {
  const debt = savedToday();
  const [next] = getDebts();
  if (!debt && next?.bFirst && !next.bAhead) return tellNextAim() || tellFirstDebt();
  if (!debt?.days || !game.mgrJob.hasWorked() || game.mgrOldHouse.tellSaved()) return tellFirstDebt();
  const { owed, spare } = debt;
  return `${owed.called}：${spare < 0 ? `今天再攒${-spare}块` : `今天够了，${tellSpare(spare)}`}`;
}
/** Returns what the purse should hold tonight, with the price of a bed, and how much is missing: "今晚该有202块，还差136块". */
const tellLack = (spare: number): string => `今晚该有${goldHeld() - spare}块，还差${-spare}块`;
/** Returns what is still missing today, for a player who is about to let the rest of the day pass. */
export function tellTonight(): string {
  const house = game.mgrOldHouse.tellDayEnd();
  if (house) return house;
  const debt = savedToday();
  if (!debt) return '';
  if (debt.spare >= 0) return '今天攒够了';
  return [tellLack(debt.spare), tellWay()].filter(Boolean).join('。\n');
}
/** Whether the purse still lacks some of today's part of the first debt. */
export const lacksToday = (): boolean => (savedToday()?.spare ?? 0) < 0;
/** Returns the 元 that are still missing for a debt of the next days. For the first debt of a life, only today's part counts. */
function missingSoon(): number {
  const next = askedWithin(NEAR);
  const today = savedToday();
  return next && today ? Math.max(0, -today.spare) : next ? toEarnFor(next) : 0;
}
/** Whether money is missing for a debt of the next days. The game then suggests the work that pays best. */
export const lacksSoon = (): boolean => missingSoon() > 0;
/** Returns the work with which the missing money can still be earned today: "跑堂再干3班就够"; '' for none. */
export const tellWay = (): string => (lacksSoon() ? game.mgrOptions.tellToday(missingSoon()) : '');
/** Returns today's part of the first debt, as on the task card, and a warning that the later days have to bring more if it is missed. */
export function tellStair(): string {
  const debt = savedToday();
  if (!debt?.days || !debt.part) return '';
  return `${tellPart(debt)}${debt.spare < 0 ? '。少攒一天，往后每天就得多攒点' : ''}`;
}
/** Whether the purse holds less than it should tonight for the first debt. On the day on which the debt is due, that is the whole sum. */
export function fallsShort(): boolean {
  const debt = firstDebt();
  return debt !== undefined && (debt.days <= 0 || debt.spare < 0);
}
/** Returns the 元 that the player can spend on a wish. Until the first debt of a life is paid, the money that this debt needs tonight is left out. */
export function spareGold(): number {
  const [owed] = getDebts();
  if (!owed?.bFirst || owed.bAhead || isInBank(owed)) return goldHeld();
  return Math.max(0, firstDebt()?.spare ?? Math.min(goldHeld(), heldInAll() - owed.amount));
}
/**
 * Returns the text for the end of the day: how much of the first debt is there, and how much each day has to bring until it is due: "第7天的900块，有了212块。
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
