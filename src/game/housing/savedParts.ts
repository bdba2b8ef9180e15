import { game } from '@/zvframework/game';
import { howMany } from '@/zvframework/tools/texts';

/** 元 that an hour of ordinary work brings even to a slow player. */
const HOURLY_EARNINGS = 50;
/** 元 that can be earned on any day: no day has to bring more. */
const DAILY_EARNINGS = 9 * HOURLY_EARNINGS;
/** 元 that a good worker can earn if they use all hours of a day. */
const LONG_DAY_EARNINGS = 2 * DAILY_EARNINGS;
/** 元 that a day has to bring at least, so that a small sum isn't spread over a week. */
const MIN_SHARE = 3 * HOURLY_EARNINGS;
/** 元 that may be missing since the morning, for meals or the stake of a job. Today's share can still be earned then. */
const RECOVERABLE_LOSS = 300;

/** A part of the sum for the parents' house, with what is missing for it. */
export interface Part {
  name: string;
  /** 元 that are still missing. This includes tonight's bed if it has to be paid, and the wages that the sister owes her field hands at nine. */
  missing: number;
  /** 元 that were missing in the morning. */
  atDawn: number;
  bed: number;
  wages: number;
  /** `left`: days for which the other buyer still waits; 0 on the last one. `stake`: what he carries off afterwards. */
  left: number;
  stake: string;
  /** Whether she began to save only this evening, so that tomorrow is the first day that counts. */
  bRests?: boolean;
}

/** Days that it takes at least to earn this much, counting the first. */
export const daysFor = (missing: number): number => Math.max(0, Math.ceil(missing / DAILY_EARNINGS));
/**
 * Returns the 元 to save each day, so that the part is complete on the last day. All days bring the same, but the last day has to bring everything
 * that is missing, if a long day of work can.
 */
function shareOf(missing: number, left: number): number {
  if (left === 0 && missing <= LONG_DAY_EARNINGS) return Math.max(0, missing);
  const days = Math.max(daysFor(missing), Math.min(left, Math.ceil(missing / MIN_SHARE)));
  return days > 1 ? Math.ceil(missing / days) : Math.max(0, missing);
}
const shareTomorrow = ({ missing, left }: Part): number => shareOf(missing, left - 1);
const hasSpentMuch = ({ missing, atDawn, wages }: Part): boolean => missing - wages - atDawn > RECOVERABLE_LOSS;
/** 元 that the sister still has to save today; 0 once she has, or if she has spent more than a day can make good. */
function toSave(part: Part): number {
  const { missing, atDawn, left, bRests } = part;
  if (bRests) return 0;
  // On the last day everything that is missing counts, whatever it was in the morning.
  if (left === 0 && missing <= LONG_DAY_EARNINGS) return Math.max(0, missing);
  return hasSpentMuch(part) ? 0 : Math.max(0, missing - atDawn + shareOf(atDawn, left));
}
/** Days by which the part comes too late, with `left` days to go. The last day may be a long day of work. */
const daysLate = (missing: number, left: number): number => (left === 1 && missing <= LONG_DAY_EARNINGS ? 0 : Math.max(0, daysFor(missing) - left));
/** Days by which the part comes too late, as of now. Today still counts, unless she has spent too much. */
const lateByNow = (part: Part): number => daysLate(part.missing, part.left + Number(!hasSpentMuch(part)));
/** Returns until when the other buyer waits, such as "等到第78天". The texts name no other day. */
export const tellWait = (left: number): string => `等到${left === 0 ? '今晚' : `第${game.mgrGameTimer.getCurDayIndex() + left}天`}`;

/**
 * Returns the lines for the task card. First what the part lacks, such as "老屋的屋顶还差3395块". Then until when the other buyer waits and what he takes
 * afterwards, or how many days it takes if that is too long. Last what today has to bring, or each of the next days.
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

/**
 * Returns what a purchase changes: how much later the part is complete ("买了屋顶晚一天"), how much more each later day has to bring, or how much more work
 * it takes today ("买了要多干2个钟头"). '' if nothing changes.
 */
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

/** Returns what the day has brought, such as "今天少攒390块，屋顶晚一天". On the last day returns what the sister loses: "屋顶还差20块，竹梯明早搬走". */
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
/** Whether this part ends tonight, because it is complete or the other buyer waits no longer. The next part has a sum of its own. */
const isOver = ({ missing, left }: Part): boolean => missing <= 0 || left === 0;
/** Returns the text for a player who is about to end the day: what today has brought, and what tomorrow has to bring. */
export function tellDayEnd(part: Part): string {
  return !isOver(part) ? `${tellToday(part)}，明天攒${shareTomorrow(part)}块` : tellToday(part);
}
/** Returns the text for the night, with the day that counts: "今天够了：屋顶等到第78天，明天攒335块". */
export function tellTomorrow(part: Part): string {
  const { name, missing, left } = part;
  if (isOver(part)) return tellToday(part);
  const share = shareTomorrow(part);
  return `${tellToday(part)}：${share < missing ? `${name}${tellWait(left)}，明天攒${share}块` : `明天再攒${missing}块，${name}就齐了`}`;
}
