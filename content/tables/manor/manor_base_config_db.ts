/*
 * Holds one row with the two daily ad counts, 3 and 2.
 */
import { rows } from '@/cfg';

export default rows('manor_base_config_db', 'common', [{ id: 1, adFengYunCoinCount: 3, adHouseCoinCount: 2 }]);
