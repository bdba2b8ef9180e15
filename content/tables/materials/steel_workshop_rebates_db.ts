/*
 * Numbers four rebates from 1 to 4, rising from 0.4 to 0.7.
 */
import { rows } from '@/cfg';

export default rows(
  'steel_workshop_rebates_db',
  'common',
  [0.4, 0.5, 0.6, 0.7].map((rebates, i) => ({ id: i + 1, rebates })),
);
