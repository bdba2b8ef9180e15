import { sister } from '#content/goods/series/sister';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot2', sister.plot);
