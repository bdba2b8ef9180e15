import { hatLater } from '#content/goods/series/sisterHat';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot2', hatLater.plot);
