import { isDark } from '@/kit/windowSky';
import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 on the day of arrival. */
  DAY: () => game.mgrGameTimer.getCurDayIndex(),
  /** 0 on Sundays, 6 on Saturdays. */
  WEEKDAY: () => game.mgrGameTimer.getWeekDay(),
  /** With its fraction: half past ten is 10.5. */
  HOUR: () => game.mgrGameTimer.getHour(),
  /** 1 in the evening once it is dark outside, sooner in winter than in summer. */
  DARK: () => Number(isDark()),
  /** 1 in the seven days that are lived for the result alone. */
  CHALLENGE: () => Number(game.mgrGameTimer.isInChallenge()),
};
