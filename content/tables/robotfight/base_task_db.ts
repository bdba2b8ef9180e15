/*
 * Publishes the base tasks to which happy_fight_task_db refers by `baseTaskId`.
 */
import { robotBases } from '#content/goods/robotTasks';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', robotBases);
