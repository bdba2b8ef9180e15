/*
 * Holds the one row of cooking settings; `costTime` is the twenty minutes that the dishes' selling
 * price allows for.
 */
import { rows } from '@/cfg';

export default rows('i_cook_base_config_db', 'common', [{ id: 1, costTime: 20, adFireCount: 3, duration: 2.2 }]);
