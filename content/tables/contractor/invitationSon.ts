import { rows } from '@/cfg';

// 雷叔 asks whoever knows his bricks: after the first series that end with them.
export default rows('task_trigger_condition_db', 'slot1', [{ id: 3001, type: 2, Condition: 'DAY>=16&&PLOTTASK(1682)>2' }]);
