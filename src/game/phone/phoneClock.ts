import { game } from '@/zvframework/game';
import { convertHour2String, weekDays } from '@/zvframework/tools/texts';

/** What the status line of a phone says. */
export const phoneClock = () => ({
  week: weekDays[game.mgrGameTimer.getWeekDay()]!,
  time: convertHour2String(Math.floor(game.mgrGameTimer.getTodayTime() / 60) / 60),
  temp: `${game.mgrWeather.getCurWeater().temp}℃`,
  weather: game.mgrWeather.getWeatherName(),
});
/** All of it in one line, as the old phone has it. */
export function oldPhoneLine(): string {
  const { week, time, temp, weather } = phoneClock();
  return `${week}  ${time}  ${temp}  ${weather} `;
}
