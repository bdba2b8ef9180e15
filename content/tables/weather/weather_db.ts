import { rows } from '@/cfg';
import type { Weather, WeatherRow } from '@/game/weather/rows';

/** By month: ℃ on a cool morning and on a warm afternoon, and percent of days with rain or snow. */
const months: [cool: number, warm: number, wet: number][] = [
  [-2, 6, 20],
  [1, 9, 25],
  [6, 15, 35],
  [12, 21, 35],
  [17, 27, 35],
  [22, 31, 45],
  [25, 35, 40],
  [24, 34, 40],
  [19, 28, 30],
  [13, 22, 25],
  [6, 14, 25],
  [0, 8, 20],
];

/** By month and day: weather that the stories of the town need. */
const arranged: Record<string, Weather[]> = {
  // The first days are dry. On the ninth it rains, and the player is lent an umbrella.
  '1-1': ['SUNNY'],
  '1-2': ['SUNNY'],
  '1-3': ['SUNNY', 'SUNNY', 'OVERCAST'],
  '1-4': ['OVERCAST'],
  '1-5': ['SUNNY'],
  '1-10': ['OVERCAST', 'OVERCAST', 'SMALL_RAIN', 'SMALL_RAIN', 'BIG_RAIN', 'SMALL_RAIN'],
  // Snow on New Year's Eve, and a clear night for the fireworks.
  '1-21': ['SMALL_SNOW', 'SMALL_SNOW', 'BIG_SNOW', 'SMALL_SNOW', 'OVERCAST', 'SUNNY'],
  '2-14': ['BIG_RAIN'],
};

const HOURS = [6, 9, 12, 15, 18, 21];
/** How much of the day's warmth is reached at each of these hours, 0 to 1. */
const warmth = [0, 0.5, 0.9, 1, 0.6, 0.3];

/** Returns a number from 0 to 99 that looks like chance but is the same for everybody on the same day. */
const chance = (month: number, day: number, salt: number) => {
  let seed = month * 7919 + day * 104_729 + salt * 1_299_709;
  seed = Math.imul(seed ^ (seed >>> 15), 0x2c1b3c6d);
  seed = Math.imul(seed ^ (seed >>> 12), 0x297a2d39);
  return ((seed ^ (seed >>> 15)) >>> 0) % 100;
};

/** Returns the weather of a day that isn't arranged. A wet day has one long spell; dry ones are sunny or have some clouds. */
function drawn(month: number, day: number, slot: number): Weather {
  const [cool, , wet] = months[month - 1]!;
  if (chance(month, day, 1) >= wet) return chance(month, day, 2) < 35 && slot >= chance(month, day, 3) % 4 ? 'OVERCAST' : 'SUNNY';
  const from = chance(month, day, 4) % 4;
  if (slot < from || slot > from + 1 + (chance(month, day, 5) % 3)) return 'OVERCAST';
  const heavy = slot === from + 1 && chance(month, day, 6) < 40;
  if (cool <= 0 && chance(month, day, 7) < 60) return heavy ? 'BIG_SNOW' : 'SMALL_SNOW';
  return heavy ? 'BIG_RAIN' : 'SMALL_RAIN';
}

const days = Array.from({ length: 366 }, (_, i) => new Date(Date.UTC(2024, 0, i + 1)));

export default rows(
  'weather_db',
  'common',
  days.flatMap((date, i) => {
    const month = date.getUTCMonth() + 1;
    const day = date.getUTCDate();
    const [cool, warm] = months[month - 1]!;
    const plan = arranged[`${month}-${day}`];
    return HOURS.map((hour, slot): WeatherRow => {
      const weather = plan ? plan[Math.min(slot, plan.length - 1)]! : drawn(month, day, slot);
      const dull = weather === 'SUNNY' ? 0 : weather === 'OVERCAST' ? 2 : 4;
      const temp = Math.round(cool + (warm - cool) * warmth[slot]! + (chance(month, day, 8) % 5) - 2 - dull);
      const fitting = weather.endsWith('SNOW') ? Math.min(temp, 0) : weather.endsWith('RAIN') ? Math.max(temp, 1) : temp;
      return { id: i * HOURS.length + slot + 1, month, day, hour, weather, temp: fitting };
    });
  }),
);
