/*
 * Holds one row of limits: five tasks, and three finished in a day.
 */
import { rows } from '@/cfg';

export default rows('trust_config_db', 'common', [{ id: 1, taskMaxCount: 5, oneDayMaxFinishTask: 3 }]);
