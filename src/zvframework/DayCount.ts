import { game } from './game';
import { time } from './tools/texts';

/** What was used up of something that comes anew each day. Plain data: it lies in a manager's record as it is. */
export interface DayCount {
  day: number;
  count: number;
}
export const newDayCount = (): DayCount => ({ day: 0, count: 0 });

export const gameDay = (): number => game.mgrGameTimer.getCurDayIndex();
/** Days of the device's calendar, counted from any day. */
export const realDay = (): number => {
  const now = new Date(time() * 1000);
  return Math.floor(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate()) / 86_400_000);
};

/** Answers how often it was used today. A new day counts however it came: by the clock, a skipped night, or a device set to another date. */
export const usedToday = (used: DayCount, today = gameDay()): number => (used.day === today ? used.count : 0);

export function useToday(used: DayCount, amount = 1, today = gameDay()): number {
  used.count = usedToday(used, today) + amount;
  used.day = today;
  return used.count;
}
