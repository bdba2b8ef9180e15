/*
 * Passes the ready-made `movingTasks` on as rows of the `later` group.
 */
import { movingTasks } from '#content/goods/moving';
import { rows } from '@/cfg';

export default rows('house_moving_task_db', 'later', movingTasks);
