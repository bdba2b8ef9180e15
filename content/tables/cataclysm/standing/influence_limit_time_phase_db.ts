/*
 * Makes three phases, with the ranking ids influence1 to influence3.
 */
import { rows } from '@/cfg';

export default rows(
  'influence_limit_time_phase_db',
  'slot1',
  [1, 2, 3].map((id) => ({ id, rankingId: `influence${id}` })),
);
