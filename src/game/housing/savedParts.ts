import { game } from '@/zvframework/game';
import { howMany } from '@/zvframework/tools/texts';

/** 元 that an hour of ordinary work brings also to slow hands. */
const AN_HOUR = 50;
/** The most that a day is asked for: so much can be earned on any. */
const A_DAY = 9 * AN_HOUR;
/** With all its hours and good hands. */
const A_LONG_DAY = 2 * A_DAY;
/** And the least: nobody saves a trifle for a week. */
const A_LITTLE = 3 * AN_HOUR;
/** Meals, or the stake of a job, with which a day may begin: its part can still be earned. */
const A_LOSS = 300;

/** A part of the parents' house: its name, and what the purse lacks for it. */
export interface Part {
  name: string;
  /** With a bed for tonight, where that is still to be paid, and what her hands are paid at nine. */
  missing: number;
  /** When she woke. */
  atDawn: number;
  bed: number;
  wages: number;
  /** Days for which somebody still waits for it, 0 on the last one, and what he carries off then. */
  left: number;
  stake: string;
  /** She has set her mind on it only this evening: tomorrow is the first day that counts. */
  bRests?: boolean;
}

/** Days that so much takes at least, counting the first. */
export const daysFor = (missing: number): number => Math.max(0, Math.ceil(missing / A_DAY));
/** What each day puts aside for it to be together when nobody waits any longer: all of them the same, and with the last one in hand. That one wants all, where a long day can bring it. */
function shareOf(missing: number, left: number): number {
  if (left === 0 && missing <= A_LONG_DAY) return Math.max(0, missing);
  const days = Math.max(daysFor(missing), Math.min(left, Math.ceil(missing / A_LITTLE)));
  return days > 1 ? Math.ceil(missing / days) : Math.max(0, missing);
}
const shareTomorrow = ({ missing, left }: Part): number => shareOf(missing, left - 1);
const hasSpentMuch = ({ missing, atDawn, wages }: Part): boolean => missing - wages - atDawn > A_LOSS;
/** 元 that today still has to bring, 0 once they are there, and for whoever has spent more than a day can make good. */
function toSave(part: Part): number {
  const { missing, atDawn, left, bRests } = part;
  if (bRests) return 0;
  // On the last day all that is missing counts, whatever it has been in the morning.
  if (left === 0 && missing <= A_LONG_DAY) return Math.max(0, missing);
  return hasSpentMuch(part) ? 0 : Math.max(0, missing - atDawn + shareOf(atDawn, left));
}
/** By how many days it comes too late, when so many are left. The last one may be a long one. */
const daysLate = (missing: number, left: number): number => (left === 1 && missing <= A_LONG_DAY ? 0 : Math.max(0, daysFor(missing) - left));
/** The same while today still brings something. Of whoever has spent too much nothing more is asked today. */
const lateByNow = (part: Part): number => daysLate(part.missing, part.left + Number(!hasSpentMuch(part)));
/** The only day that is ever named: "等到第78天", as whoever waits has said it. */
export const tellWait = (left: number): string => `等到${left === 0 ? '今晚' : `第${game.mgrGameTimer.getCurDayIndex() + left}天`}`;

/**
 * For the card: "老屋的屋顶还差3395块", a number that falls with all that is put aside; "等到第78天，晚了搬走竹梯", or how many days it takes when that is too soon;
 * and "今天再攒335块", then "够了，往后每天攒310块". In the end "够了，明天攒35块就齐了" and "今天再攒35块，屋顶就齐了".
 */
export function tellSaved(part: Part, bStake = true): string {
  const { name, missing, bed, wages, left, stake, bRests } = part;
  if (missing <= 0) return `${name}齐了，还能花${-missing}块\n马村长明早就知道了`;
  const today = toSave(part);
  const tonight = bed + wages;
  const earn = `今天再攒${today}块${tonight > 0 && tonight < today ? `，含${wages > 0 ? '今晚的账' : '床钱'}${tonight}块` : ''}`;
  if (today === missing) return `${earn}\n${name}就齐了`;
  const wait = lateByNow(part) > 0 ? `还要攒${daysFor(missing)}天，只${tellWait(left)}` : `${tellWait(left)}${bStake ? `，晚了搬走${stake}` : ''}`;
  const verdict = hasSpentMuch(part) ? '花多了' : bRests ? '今天不催' : '够了';
  const share = shareTomorrow(part);
  const ahead = share === missing ? `明天攒${share}块就齐了` : `往后每天攒${share}块`;
  const later = left === 0 ? bStake && `晚了搬走${stake}` : `${verdict}，${ahead}`;
  return [`老屋的${name}还差${missing}块`, wait, today > 0 ? earn : later].filter(Boolean).join('\n');
}

/** What a wish does to it: "买了屋顶晚一天", "买了要多干2个钟头" where today's share isn't there any more, or what later days have to make good; '' for nothing. */
export function tellSpent(part: Part, price: number): string {
  const after = { ...part, missing: part.missing + price };
  if (part.missing <= 0 && after.missing > 0) return `买了${part.name}又差${after.missing}块`;
  const late = lateByNow(after) - lateByNow(part);
  if (late > 0) return `买了${part.name}晚${howMany(late)}天`;
  if (hasSpentMuch(after)) return `买了往后每天多攒${shareTomorrow(after) - shareTomorrow(part)}块`;
  const more = toSave(after) - toSave(part);
  if (more <= 0) return '';
  const work = game.mgrOptions.tellWorkFor(more);
  return work ? `买了要多干${work}` : `买了今天少攒${more}块`;
}

/** What the day has brought: "今天少攒390块，屋顶晚一天", "今天多攒156块"; on the last one what is lost: "屋顶还差20块，竹梯明早搬走". */
function tellToday(part: Part): string {
  const { name, missing, atDawn, left, stake, bRests } = part;
  if (missing <= 0) return `今天够了，${name}齐了`;
  if (bRests) return '今天才定下';
  if (left === 0) return `${name}还差${missing}块，${stake}明早搬走`;
  const more = atDawn - missing - shareOf(atDawn, left);
  const late = daysLate(missing, left);
  const what = hasSpentMuch(part) ? '今天花多了' : more > 0 ? `今天多攒${more}块` : more < 0 ? `今天少攒${-more}块` : '今天够了';
  return `${what}${late > 0 ? `，${name}晚${howMany(late)}天` : ''}`;
}
/** Nobody waits for it any more tomorrow, and the next part has a sum of its own. */
const isOver = ({ missing, left }: Part): boolean => missing <= 0 || left === 0;
/** For whoever is about to end his day: the same, and what follows in the morning. */
export function tellDayEnd(part: Part): string {
  return !isOver(part) ? `${tellToday(part)}，明天攒${shareTomorrow(part)}块` : tellToday(part);
}
/** At night, with the day that counts: "今天够了：屋顶等到第78天，明天攒335块". */
export function tellTomorrow(part: Part): string {
  const { name, missing, left } = part;
  if (isOver(part)) return tellToday(part);
  const share = shareTomorrow(part);
  return `${tellToday(part)}：${share < missing ? `${name}${tellWait(left)}，明天攒${share}块` : `明天再攒${missing}块，${name}就齐了`}`;
}
