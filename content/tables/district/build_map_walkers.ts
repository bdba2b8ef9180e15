import { rows } from '@/cfg';

// With one shop a visitor comes every 30 seconds, and with eight shops every four seconds, until all visitors are in the district.
export default rows('build_map_walkers', 'common', [
  { id: 1, prosperous: 1, walkerCount: 2 },
  { id: 2, prosperous: 20, walkerCount: 4 },
  { id: 3, prosperous: 60, walkerCount: 8 },
  { id: 4, prosperous: 120, walkerCount: 15 },
]);
