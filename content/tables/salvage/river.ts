/*
 * Hands the river's drop rows from goods/river to their table.
 */
import { riverDrops } from '#content/goods/river';
import { rows } from '@/cfg';

export default rows('salvage_item_drop_db', 'common', riverDrops);
