/*
 * Fills build_map_commodity_db with the `goodsRows` of the district's shops.
 */
import { goodsRows } from '#content/goods/districtGoods';
import { rows } from '@/cfg';

export default rows('build_map_commodity_db', 'later', goodsRows);
