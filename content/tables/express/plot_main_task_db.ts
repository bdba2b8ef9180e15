/*
 * Passes the plot part of the station series on to plot_main_task_db.
 */
import { station } from '#content/goods/series/station';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', station.plot);
