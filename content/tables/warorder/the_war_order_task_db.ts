/*
 * Puts the tasks of the pass into `the_war_order_task_db`.
 */
import { passTasks } from '#content/goods/warOrder';
import { rows } from '@/cfg';

export default rows('the_war_order_task_db', 'common', passTasks);
