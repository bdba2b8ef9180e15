/*
 * Puts the wish rows of his pages into the table under slot1.
 */
import { his } from '#content/goods/pages/all';
import { rows } from '@/cfg';

export default rows('small_wish_db', 'slot1', his.rows);
