import { shownClock } from '@/kit/shownTime';
import { game } from '@/zvframework/game';
import { weekDays } from '@/zvframework/tools/texts';

/** Texts for the status line of a phone. */
export function phoneClock() {
  const { mgrDay, mgrGameTimer } = game;
  const week = weekDays[(mgrGameTimer.getWeekDay() + Number(mgrDay.bAwake)) % weekDays.length]!;
  const time = shownClock();
  const temp = `${game.mgrWeather.getCurWeater().temp}℃`;
  const weather = game.mgrWeather.getWeatherName();
  /** All texts in one line, for the old phone. */
  const line = `${week}  ${time}  ${temp}  ${weather} `;
  return { week, time, temp, weather, line };
}
