import { stallForHim } from '#content/goods/series/stall';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', stallForHim.plot);
