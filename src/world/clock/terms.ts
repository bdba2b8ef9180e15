import { isDark } from '@/kit/windowSky';
import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Number of the current day; 1 on the day of arrival. */
  DAY: () => game.mgrGameTimer.getCurDayIndex(),
  /** 0 on Sundays to 6 on Saturdays. */
  WEEKDAY: () => game.mgrGameTimer.getWeekDay(),
  /** Hour with its fraction: 10.5 at half past ten. */
  HOUR: () => game.mgrGameTimer.getHour(),
  /** 1 once it is dark in the evening, which is earlier in winter. */
  DARK: () => Number(isDark()),
  /** 1 during the seven-day challenge. */
  CHALLENGE: () => Number(game.mgrGameTimer.isInChallenge()),
};
