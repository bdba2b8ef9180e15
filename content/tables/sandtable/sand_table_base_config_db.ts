/*
 * Supplies the sand table's settings row, with the keepsake bottle as pass reward.
 */
import { rows } from '@/cfg';

export default rows('sand_table_base_config_db', 'common', [{ id: 1, costTime: 20, limitTime: 19, passRewardIds: [132000010] }]);
