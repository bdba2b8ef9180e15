/*
 * Lets a talk with the grandson start the kite story from day 9 on.
 */
import { rows } from '@/cfg';
import { TRIGGER } from '@/game/story/rows';
import { kite } from './kite.story';

export default rows('task_trigger_condition_db', 'slots', [
  { id: kite.taskId, type: TRIGGER.talk, param1: 'ParkGrandson', param2: '700', Condition: 'DAY>=9' },
]);
