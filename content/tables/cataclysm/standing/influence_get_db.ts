/*
 * Puts the imported sources of influence into their table unchanged.
 */
import { sources } from '#content/goods/standing';
import { rows } from '@/cfg';

export default rows('influence_get_db', 'slot1', sources);
