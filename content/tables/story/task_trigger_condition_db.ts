/*
 * Lists three task triggers, each bound to a condition on the clock, the calendar or another task.
 */
import { rows } from '@/cfg';

/**
 * The second row needs DAY at 4 or more and also WEEKDAY 4 or 0.
 */
export default rows('task_trigger_condition_db', 'slots', [
  { id: 206_001_010, type: 2, Condition: 'PLOTTASK(1070)>2&&HOUR>=9' },
  { id: 206_001_110, type: 1, param1: 'NPCBaomihua', param2: '700', Condition: 'DAY>=4&&[WEEKDAY==4||WEEKDAY==0]' },
  { id: 206_001_210, type: 1, param1: 'NPCFugui', param2: '700', Condition: 'DAY>=5' },
]);
