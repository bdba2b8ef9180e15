/*
 * Sets how long each washing prop lasts: nothing for `supplement`, 10 for `cleanDouble`.
 */
import { rows } from '@/cfg';
import { clean_prop } from '@/game/cataclysm/work/cleanProps';

export default rows('clean_street_prop_db', 'slot1', [
  { id: clean_prop.supplement, duration: 0 },
  { id: clean_prop.cleanDouble, duration: 10 },
]);
