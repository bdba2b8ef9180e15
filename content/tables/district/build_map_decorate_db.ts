/*
 * Fills build_map_decorate_db with `ornamentRows`, from the module that also defines the shops.
 */
import { ornamentRows } from '#content/goods/district';
import { rows } from '@/cfg';

export default rows('build_map_decorate_db', 'later', ornamentRows);
