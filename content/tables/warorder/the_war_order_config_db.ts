/*
 * Holds one row with the current stage and its start.
 */
import { rows } from '@/cfg';

export default rows('the_war_order_config_db', 'common', [{ id: 1, currentStageIndex: 1, startDate: [2026, 1, 1] }]);
