/*
 * Sets the attack values of the axes; 10_040, the first one a player gets, has the lowest pair.
 */
import { rows } from '@/cfg';

export default rows('axe_db', 'common', [
  { id: 9314, attacks: [5, 7], attName: 'axe' },
  { id: 9316, attacks: [5, 6], attName: 'axe' },
  { id: 10_040, attacks: [4, 6], attName: 'axe' },
]);
