/*
 * Fills build_map_build_db with the rows that `levelsOf` makes from each shop.
 */
import { levelsOf, shops } from '#content/goods/district';
import { rows } from '@/cfg';

export default rows('build_map_build_db', 'common', shops.flatMap(levelsOf));
