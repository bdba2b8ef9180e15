import { rows } from '@/cfg';

/** The effect that falls in front of a stage in this weather. A clear sky has none. */
export default rows('weather_effect_db', 'common', [
  { id: 'SMALL_RAIN', effect: 'drizzle' },
  { id: 'BIG_RAIN', effect: 'downpour' },
  { id: 'SMALL_SNOW', effect: 'snowfall' },
  { id: 'BIG_SNOW', effect: 'snowfall' },
]);
