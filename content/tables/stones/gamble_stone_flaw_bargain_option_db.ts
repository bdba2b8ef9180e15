/*
 * Passes the shared options for haggling over flaws to their table.
 */
import { bargainOptions } from '#content/goods/haggles';
import { rows } from '@/cfg';

export default rows('gamble_stone_flaw_bargain_option_db', 'screens', bargainOptions);
