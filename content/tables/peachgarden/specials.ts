/*
 * Registers the prepared special finds of mining as they are.
 */
import { specialRows } from '#content/goods/ores';
import { rows } from '@/cfg';

export default rows('peach_garden_mining_special_item_db', 'common', specialRows);
