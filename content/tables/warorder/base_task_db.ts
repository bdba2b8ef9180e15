/*
 * Puts the base tasks of the pass into `base_task_db`.
 */
import { passBaseTasks } from '#content/goods/warOrder';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', passBaseTasks);
