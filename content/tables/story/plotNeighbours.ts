import { everybodys } from '#content/goods/pages/all';
import { threeYuan } from '#content/goods/reminders';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', [...threeYuan.plot, ...everybodys.told.plot]);
