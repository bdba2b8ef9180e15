import { rows } from '@/cfg';

// Fish bite soonest in the rain.
export default rows('weather_for_fishing_db', 'common', [
  { id: 'SUNNY', baseDuration: [7, 12] },
  { id: 'OVERCAST', baseDuration: [6, 11] },
  { id: 'SMALL_RAIN', baseDuration: [4, 8] },
  { id: 'BIG_RAIN', baseDuration: [5, 10] },
  { id: 'SMALL_SNOW', baseDuration: [8, 13] },
  { id: 'BIG_SNOW', baseDuration: [9, 15] },
]);
