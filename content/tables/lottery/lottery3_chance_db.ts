import { rows } from '@/cfg';

// `weight2` counts after some draws on the same day: the chances are lower then.
export default rows('lottery3_chance_db', 'common', [
  { id: 1, winCount: 0, weight: 50, weight2: 75 },
  { id: 2, winCount: 1, weight: 36, weight2: 18 },
  { id: 3, winCount: 2, weight: 11, weight2: 5.5 },
  { id: 4, winCount: 3, weight: 3, weight2: 1.5 },
]);
