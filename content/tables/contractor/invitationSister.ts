/*
 * Opens step 3001 in slot 2 from day 23, a week later than in slot 1, once step 30000370 is far
 * enough.
 */
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [{ id: 3001, type: 2, Condition: 'DAY>=23&&PLOTTASK(30000370)>2' }]);
