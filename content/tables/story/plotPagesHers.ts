import { hers } from '#content/goods/pages/all';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot2', hers.told.plot);
