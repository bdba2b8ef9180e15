import { supplies } from '#content/goods/districtGoods';
import { rows } from '@/cfg';

export default rows('build_map_supply_db', 'common', supplies);
