import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

/** Map units per second. Slow players seem to look at every stall. */
const speeds = [70, 85, 95, 78, 90];

export default rows(
  'pedestrain_year2024_player_map_db',
  'common',
  routes
    .filter(({ table }) => table === 'pedestrain_year2024_player_map_db')
    .map(({ id, points }) => ({ id, pathPoints: points, moveSpeed: speeds[id % speeds.length]! })),
);
