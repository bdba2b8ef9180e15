/*
 * Passes the shared workTasks on unchanged as the common rows of anniversary_normal_task_db.
 */
import { workTasks } from '#content/goods/anniversary/works';
import { rows } from '@/cfg';

export default rows('anniversary_normal_task_db', 'common', workTasks);
