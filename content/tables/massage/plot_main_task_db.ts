/*
 * Registers the plot steps of the massage series under 'slots'.
 */
import { massage } from '#content/goods/series/massage';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', massage.plot);
