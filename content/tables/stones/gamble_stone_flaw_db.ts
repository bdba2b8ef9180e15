/*
 * Passes the shared flaws of stones unchanged to their table.
 */
import { stoneFlaws } from '#content/goods/stones';
import { rows } from '@/cfg';

export default rows('gamble_stone_flaw_db', 'common', stoneFlaws);
