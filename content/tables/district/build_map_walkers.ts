import { rows } from '@/cfg';

// The first shop brings somebody every half minute, a street of eight one every four seconds, as long as anybody is left at home.
export default rows('build_map_walkers', 'common', [
  { id: 1, prosperous: 1, walkerCount: 2 },
  { id: 2, prosperous: 20, walkerCount: 4 },
  { id: 3, prosperous: 60, walkerCount: 8 },
  { id: 4, prosperous: 120, walkerCount: 15 },
]);
