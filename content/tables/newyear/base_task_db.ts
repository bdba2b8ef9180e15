/*
 * Registers the ready-made `dayBaseTasks` as common rows of `base_task_db`.
 */
import { dayBaseTasks } from '#content/goods/newyear/dayTasks';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', dayBaseTasks);
