import { henLater } from '#content/goods/series/sonHen';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', henLater.plot);
