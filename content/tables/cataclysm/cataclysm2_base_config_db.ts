/*
 * Holds the single settings row, id 1, of this table.
 */
import { rows } from '@/cfg';

export default rows('cataclysm2_base_config_db', 'slots', [{ id: 1, contributeGetNeedMoney: 10_000, dailyRefreshCount: 2, useWaterSpeed: 1 }]);
