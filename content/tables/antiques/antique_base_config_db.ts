/*
 * Holds the single settings row for antiques, with a repairMaxRatio of 88.
 */
import { rows } from '@/cfg';

export default rows('antique_base_config_db', 'common', [{ id: 1, dailyRefreshCount: 2, repairMaxRatio: 88 }]);
