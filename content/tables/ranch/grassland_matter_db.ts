/*
 * Generates three kinds of grassland matter, ids 1 to 3, with the same cleaning time.
 */
import { rows } from '@/cfg';

export default rows(
  'grassland_matter_db',
  'common',
  [1, 2, 3].map((id) => ({ id, cleanNeedTime: 5 })),
);
