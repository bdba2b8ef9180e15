/*
 * Sets the price of each mould level, with the town's own value taken from `MOULDS` by position.
 */
import { MOULDS } from '#content/goods/townWork';
import { rows } from '@/cfg';

export default rows('steel_workshop_template_level_db', 'screens', [
  { id: 1, price: 7, forTown: MOULDS[0] },
  { id: 2, price: 11, forTown: MOULDS[1] },
  { id: 3, price: 16, forTown: MOULDS[2] },
]);
