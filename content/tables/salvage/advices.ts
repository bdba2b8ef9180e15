/*
 * Hands the advice rows from goods/treasures unchanged to their table.
 */
import { treasureAdvices } from '#content/goods/treasures';
import { rows } from '@/cfg';

export default rows('treasure_identification_advice_db', 'common', treasureAdvices);
