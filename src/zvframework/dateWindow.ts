import { game } from './game';
import { getTimeByParam } from './tools/texts';

/** Year, month from 1, day, hour, as tables write dates. */
export type TableDate = readonly [year: number, month: number, day: number, hour?: number];

export const dateTime = (date: TableDate): number => getTimeByParam(...date);

/** Whether it is time for something that lasts from `start` up to `end`, in milliseconds or now. */
export function isInWindow(start: TableDate, end: TableDate, now = game.mgrGameTimer.getRealWorldTime()): boolean {
  return now >= dateTime(start) && now < dateTime(end);
}
