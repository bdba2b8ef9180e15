import { guardForHim, patrol } from '#content/goods/series/guard';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', [...guardForHim.plot, ...patrol.plot]);
