/*
 * Registers `buildingRows` as a table; `wayIn.ts` numbers its answers by the same row order.
 */
import { buildingRows } from '#content/goods/manor';
import { rows } from '@/cfg';

export default rows('manor_building_db', 'common', buildingRows);
