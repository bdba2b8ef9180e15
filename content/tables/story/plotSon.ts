import { son } from '#content/goods/series/son';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', son.plot);
