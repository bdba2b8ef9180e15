/*
 * Hands the options of the farmhand talks to their table unchanged.
 */
import { farmhandOptions } from '#content/goods/series/farmhands';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', farmhandOptions);
