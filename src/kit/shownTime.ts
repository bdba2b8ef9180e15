import { game } from '@/zvframework/game';
import { convertHour2String } from '@/zvframework/tools/texts';

/** Seconds of the day that clocks and windows show: once the night has been told it is morning, though the new day has not begun yet. */
export function shownTime(): number {
  const { mgrDay, mgrGameTimer } = game;
  // Windows stand on the title too, before there are any days.
  return mgrDay?.bAwake ? mgrGameTimer.dayStartTime : mgrGameTimer.getShownTime();
}
/** The same in hours. */
export const shownHour = (): number => shownTime() / 3600;
/** The same to read: "21:20", and behind midnight "01:00". */
export const shownClock = (): string => convertHour2String((Math.floor(shownTime() / 60) / 60) % 24);
