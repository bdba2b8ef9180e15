import { strategies } from '#content/goods/districtGoods';
import { rows } from '@/cfg';

export default rows('build_map_market_db', 'common', strategies);
