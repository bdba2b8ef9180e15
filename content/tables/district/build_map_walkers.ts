import { rows } from '@/cfg';

// With the first shop a visitor comes every 30 seconds, with a street of eight shops every four, as long as some are left who aren't there yet.
export default rows('build_map_walkers', 'common', [
  { id: 1, prosperous: 1, walkerCount: 2 },
  { id: 2, prosperous: 20, walkerCount: 4 },
  { id: 3, prosperous: 60, walkerCount: 8 },
  { id: 4, prosperous: 120, walkerCount: 15 },
]);
