/*
 * Fills dig_treasure_item_db with `buried`, which needs at least one item for each level from 1 to
 * 5.
 */
import { buried } from '#content/goods/buried';
import { rows } from '@/cfg';

export default rows('dig_treasure_item_db', 'common', buried);
