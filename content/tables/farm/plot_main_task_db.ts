/*
 * Passes the plot part of the farm series on to plot_main_task_db.
 */
import { farmSeries } from '#content/goods/series/farm';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', farmSeries.plot);
