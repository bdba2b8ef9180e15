import { forecast } from '#content/town/forecast';
import { rows } from '@/cfg';
import type { ForecastDate } from '@/game/forecast/rows';

/** As people count months. */
const dateOf = (year: number, month: number, day: number): ForecastDate => {
  const date = new Date(year, month, day);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()];
};

// The result stays until the next turn begins.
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
