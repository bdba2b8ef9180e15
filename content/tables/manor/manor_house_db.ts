/*
 * Publishes `houseRows` unchanged as the table of manor houses.
 */
import { houseRows } from '#content/goods/manor';
import { rows } from '@/cfg';

export default rows('manor_house_db', 'common', houseRows);
