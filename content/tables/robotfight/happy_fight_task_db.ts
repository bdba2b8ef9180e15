/*
 * Publishes the robot tasks, each tied to base_task_db by `baseTaskId`.
 */
import { robotTasks } from '#content/goods/robotTasks';
import { rows } from '@/cfg';

export default rows('happy_fight_task_db', 'common', robotTasks);
