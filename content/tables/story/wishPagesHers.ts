/*
 * Puts the wish rows of her pages into the table under slot2.
 */
import { hers } from '#content/goods/pages/all';
import { rows } from '@/cfg';

export default rows('small_wish_db', 'slot2', hers.rows);
