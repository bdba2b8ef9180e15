/*
 * Registers the task rows that the qixi story module defines, without changing them.
 */
import { qixiTasks } from '#content/tables/qixi/qixi.story';
import { rows } from '@/cfg';

export default rows('qixi_task_db', 'common', qixiTasks);
