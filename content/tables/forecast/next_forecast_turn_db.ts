import { forecast } from '#content/town/forecast';
import { rows } from '@/cfg';
import type { ForecastDate } from '@/game/forecast/rows';

/** Returns a date that counts months from 1, from one that counts them from 0. */
const dateOf = (year: number, month: number, day: number): ForecastDate => {
  const date = new Date(year, month, day);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()];
};

// A turn ends when the next one begins: until then players can see its result.
export default rows(
  'next_forecast_turn_db',
  'common',
  forecast.map(({ turn, from, until }) => ({
    id: turn,
    turn,
    startTime: dateOf(...from),
    voteEndTime: dateOf(...until),
    turnEndTime: dateOf(from[0], from[1] + 3, from[2]),
  })),
);
