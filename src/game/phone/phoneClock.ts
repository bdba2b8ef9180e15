import { game } from '@/zvframework/game';
import { convertHour2String, weekDays } from '@/zvframework/tools/texts';

/** What the status line of a phone says. */
export function phoneClock() {
  const { mgrDay, mgrGameTimer } = game;
  const week = weekDays[(mgrGameTimer.getWeekDay() + Number(mgrDay.bAwake)) % weekDays.length]!;
  const seconds = mgrDay.bAwake ? mgrGameTimer.dayStartTime : mgrGameTimer.getTodayTime();
  const time = convertHour2String(Math.floor(seconds / 60) / 60);
  const temp = `${game.mgrWeather.getCurWeater().temp}℃`;
  const weather = game.mgrWeather.getWeatherName();
  /** All of it, as the old phone has it. */
  const line = `${week}  ${time}  ${temp}  ${weather} `;
  return { week, time, temp, weather, line };
}
