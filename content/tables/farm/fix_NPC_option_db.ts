/*
 * Passes the farm's reply options on to fix_NPC_option_db.
 */
import { farmOptions } from '#content/goods/series/farm';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', farmOptions);
