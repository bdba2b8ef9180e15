/*
 * Hands the plot of the studio series to the main task table.
 */
import { studio } from '#content/goods/series/studio';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', studio.plot);
