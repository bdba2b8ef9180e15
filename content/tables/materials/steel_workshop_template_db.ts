/*
 * Gives four moulds the same need, so four castings use one steel.
 */
import { rows } from '@/cfg';

export default rows(
  'steel_workshop_template_db',
  'screens',
  [1, 2, 3, 4].map((id) => ({ id, makeNeedSteel: 0.25 })),
);
