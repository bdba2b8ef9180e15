import { rows } from '@/cfg';

/** What falls before a stage; a clear sky has nothing. */
export default rows('weather_effect_db', 'common', [
  { id: 'SMALL_RAIN', effect: 'drizzle' },
  { id: 'BIG_RAIN', effect: 'downpour' },
  { id: 'SMALL_SNOW', effect: 'snowfall' },
  { id: 'BIG_SNOW', effect: 'snowfall' },
]);
