import { his } from '#content/goods/pages/all';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', his.told.plot);
