/*
 * Names the three themes of shops, with ids from the same `THEMES` as the district's other
 * content.
 */
import { THEMES } from '#content/goods/district';
import { rows } from '@/cfg';

export default rows('build_map_build_type_name_db', 'common', [
  { id: THEMES.food, name: '吃的' },
  { id: THEMES.fun, name: '玩的' },
  { id: THEMES.craft, name: '手艺' },
]);
