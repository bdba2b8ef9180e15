import { qixiTasks } from '#content/goods/qixi/series';
import { rows } from '@/cfg';

export default rows('qixi_task_db', 'common', qixiTasks);
