/*
 * Gives each breed id its display name, one row per breed.
 */
import { BREED } from '#content/goods/pigs';
import { rows } from '@/cfg';

export default rows('pig_type_db', 'common', [
  { id: BREED.white, name: '白猪' },
  { id: BREED.spotted, name: '花猪' },
  { id: BREED.black, name: '黑猪' },
  { id: BREED.wild, name: '野花猪' },
]);
