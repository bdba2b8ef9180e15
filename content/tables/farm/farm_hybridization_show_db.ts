import { notices } from '#content/goods/series/farm';
import { rows } from '@/cfg';

export default rows('farm_hybridization_show_db', 'common', notices);
