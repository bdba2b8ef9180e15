import { game } from '@/zvframework/game';
import { convertHour2String } from '@/zvframework/tools/texts';

/**
 * Returns the time that clocks and windows show, in seconds of the day. Once the player has woken up they show the morning, although the new day
 * hasn't begun yet.
 */
export function shownTime(): number {
  const { mgrDay, mgrGameTimer } = game;
  // Windows are also shown on the title screen, where there are no days yet.
  return mgrDay?.bAwake ? mgrGameTimer.dayStartTime : mgrGameTimer.getShownTime();
}
/** The shown time in hours. */
export const shownHour = (): number => shownTime() / 3600;
/** The shown time as text: "21:20", and after midnight "01:00". */
export const shownClock = (): string => convertHour2String((Math.floor(shownTime() / 60) / 60) % 24);
