/*
 * Fills furniture_db with the furniture rows, in the 'later' group.
 */
import { furnitureRows } from '#content/goods/furniture';
import { rows } from '@/cfg';

export default rows('furniture_db', 'later', furnitureRows);
