/*
 * Supplies the single settings row: timeDurDay of 7 and three rising daily reward numbers.
 */
import { rows } from '@/cfg';

export default rows('qixi_config_db', 'common', [{ id: 1, timeDurDay: 7, dailyRewardNum1: 10, dailyRewardNum2: 20, dailyRewardNum3: 30 }]);
