/*
 * Gives each of the three `THEMES` its display name, keyed by the shared id.
 */
import { THEMES } from '#content/goods/manor';
import { rows } from '@/cfg';

export default rows('manor_building_type_db', 'common', [
  { id: THEMES.animals, name: '养的' },
  { id: THEMES.plants, name: '种的' },
  { id: THEMES.craft, name: '手艺' },
]);
