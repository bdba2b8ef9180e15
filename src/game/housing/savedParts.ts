import { game } from '@/zvframework/game';
import { howMany } from '@/zvframework/tools/texts';

/** 元 that an hour of ordinary work brings also to slow hands: for so little nobody gives away a whole day. */
const AN_HOUR = 50;
/** So that what a day is asked for can be earned on any day. */
const A_DAY = 9 * AN_HOUR;
/** Meals, or the stake of a job, with which a day may begin: its part can still be earned. */
const A_LOSS = 300;

/** A part of the parents' house: its name, and what the purse lacks for it. */
export interface Part {
  name: string;
  /** With a bed for tonight, where that is still to be paid. */
  missing: number;
  /** When she woke. */
  atDawn: number;
  bed: number;
  /** Days for which somebody still waits for it, 0 on the last one, and what he carries off then. */
  left: number;
  stake: string;
}
interface Plan {
  /** Days until it is together: 0 for today. */
  days: number;
  /** 元 that today still has to bring for that, 0 once they are there. */
  today: number;
}

/** Days that so much takes, counting the first. */
export const daysFor = (missing: number): number => Math.max(0, Math.ceil(missing / A_DAY));
/** What each of these days puts aside: all of them the same, so that none asks for a trifle. */
function shareOf(missing: number): number {
  const days = daysFor(missing);
  return days > 1 ? Math.ceil(missing / days) : Math.max(0, missing);
}
/** Until today's share is there the day is the one on which she woke; from then on, or when she has spent more than today can bring, it is what the purse says. */
function planFor({ missing, atDawn }: Part): Plan {
  const today = missing - atDawn + shareOf(atDawn);
  return today > 0 && missing - atDawn <= A_LOSS ? { days: Math.max(1, daysFor(atDawn)) - 1, today } : { days: daysFor(missing), today: 0 };
}
/** What brings the part a day nearer. */
const untilSooner = (missing: number): number => missing - (daysFor(missing) - 1) * A_DAY;
/** The only day that is ever named: "等到第78天", as whoever waits has said it. */
export const tellWait = (left: number): string => `等到${left === 0 ? '今晚' : `第${game.mgrGameTimer.getCurDayIndex() + left}天`}`;

/**
 * For the card: "屋顶还差3395块", a number that falls with all that is put aside; "等到第78天，晚了搬走竹梯", or how many days it takes when that is too soon;
 * and "今天再攒435块", then "够了，再攒115块早一天齐". In the end "今天再攒35块，屋顶就齐了".
 */
export function tellSaved(part: Part, bStake = true): string {
  const { name, missing, bed, left, stake } = part;
  const { days, today } = planFor(part);
  if (missing <= 0) return `${name}齐了，还能花${-missing}块\n马村长明早就知道了`;
  const earn = `今天再攒${today}块${bed > 0 ? `，含床钱${bed}块` : ''}`;
  if (today > 0 && days === 0) return `${earn}\n${name}就齐了`;
  const bEnough = days < daysFor(part.atDawn);
  const more = `${bEnough ? '够了，' : ''}再攒${untilSooner(missing)}块${days > 1 ? '早一天齐' : '今天就齐'}`;
  const wait = days > left ? `还要攒${days + Number(today > 0)}天，只${tellWait(left)}` : `${tellWait(left)}${bStake ? `，晚了搬走${stake}` : ''}`;
  return `${name}还差${missing}块\n${wait}\n${today > 0 ? earn : more}`;
}

/** What a wish does to it: "买了屋顶晚一天", or "买了要多干2个钟头" where today's share isn't there any more; '' for nothing. */
export function tellSpent(part: Part, price: number): string {
  const [before, after] = [planFor(part), planFor({ ...part, missing: part.missing + price })];
  if (after.days > before.days) return `买了${part.name}晚${howMany(after.days - before.days)}天`;
  const more = after.today - before.today;
  if (more <= 0) return '';
  const work = game.mgrOptions.tellWorkFor(more);
  return work ? `买了要多干${work}` : `买了今天少攒${more}块`;
}

/** By how many days the part comes later than she woke with, when the day ends as it stands. */
const daysLate = ({ missing, atDawn }: Part): number => daysFor(missing) - Math.max(0, daysFor(atDawn) - 1);
/** "，屋顶晚一天" */
function tellMoved(part: Part): string {
  const late = daysLate(part);
  return late === 0 ? '' : `，${part.name}${late > 0 ? '晚' : '早'}${howMany(Math.abs(late))}天`;
}
/** What the day has brought: "今天少攒590块，屋顶晚一天", "今天多攒156块". */
function tellToday(part: Part): string {
  const { today } = planFor(part);
  if (part.missing <= 0) return `今天够了，${part.name}齐了`;
  if (today > 0) return `今天少攒${today}块${tellMoved(part) || '，不碍事'}`;
  const more = part.atDawn - part.missing - shareOf(part.atDawn);
  return `${more > 0 ? `今天多攒${more}块` : more < 0 ? '今天花多了' : '今天够了'}${tellMoved(part)}`;
}
/** For whoever is about to end his day: the same, and how little would win another one, "今天多攒530块，再攒24块屋顶早一天". */
export function tellDayEnd(part: Part): string {
  const [rest, early] = [untilSooner(part.missing), -daysLate(part)];
  const bNearly = part.missing > 0 && planFor(part).today === 0 && early >= 0 && rest <= AN_HOUR;
  return `${tellToday(part)}${bNearly ? `，再攒${rest}块${early ? '' : part.name}早${howMany(early + 1)}天` : ''}`;
}
/** At night, with what follows in the morning: "今天够了：屋顶等到第78天，明天攒435块". */
export function tellTomorrow(part: Part): string {
  const { name, missing, left } = part;
  if (missing <= 0) return tellToday(part);
  const days = daysFor(missing);
  const comes = `${left > 0 ? `${name}${tellWait(left)}，` : ''}明天攒${shareOf(missing)}块`;
  return `${tellToday(part)}：${days > 1 ? comes : `明天再攒${missing}块，${name}就齐了`}`;
}
