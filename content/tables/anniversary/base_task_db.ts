/*
 * Passes the shared workBaseTasks on unchanged as the common rows of base_task_db.
 */
import { workBaseTasks } from '#content/goods/anniversary/works';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', workBaseTasks);
