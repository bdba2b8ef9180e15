import { game } from './game';
import { time } from './tools/texts';

/** Counts the uses of something that is limited each day. Plain data, so a manager can keep it in its record. */
export interface DayCount {
  day: number;
  count: number;
}
export const newDayCount = (): DayCount => ({ day: 0, count: 0 });

export const gameDay = (): number => game.mgrGameTimer.getCurDayIndex();
/** Number of the day in the device's calendar. */
export const realDay = (): number => {
  const now = new Date(time() * 1000);
  return Math.floor(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate()) / 86_400_000);
};

/** Returns today's count. It starts again at 0 with any change of the day: by the clock, a skipped night, or a device set to another date. */
export const usedToday = (used: DayCount, today = gameDay()): number => (used.day === today ? used.count : 0);

export function useToday(used: DayCount, amount = 1, today = gameDay()): number {
  used.count = usedToday(used, today) + amount;
  used.day = today;
  return used.count;
}
