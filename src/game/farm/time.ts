import { game } from '@/zvframework/game';

/** [0, 0] is before the first day. */
export type TimePoint = [day: number, hour: number];
/** Game hours between two checks of the fields. */
export const LOOK = 0.25;

const hoursOf = ([day, hour]: Readonly<TimePoint>): number => day * 24 + hour;
export const now = (): TimePoint => [game.mgrGameTimer.getCurDayIndex(), game.mgrGameTimer.getHour()];
/** Hours from `a` to `b`. */
export const compareTime = (a: Readonly<TimePoint>, b: Readonly<TimePoint>): number => hoursOf(b) - hoursOf(a);
export const calcIntervalTime = (since: Readonly<TimePoint>): number => compareTime(since, now());
export function changeDayHourTime(point: Readonly<TimePoint>, hours: number): TimePoint {
  const then = hoursOf(point) + hours;
  const day = Math.floor(then / 24);
  return [day, then - day * 24];
}
