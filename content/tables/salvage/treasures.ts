/*
 * Hands the treasures from goods/treasures unchanged to their table.
 */
import { treasures } from '#content/goods/treasures';
import { rows } from '@/cfg';

export default rows('treasure_identification_item_db', 'later', treasures);
