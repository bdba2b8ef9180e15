/*
 * Passes on the plot steps of the joined farmhand series.
 */
import { farmhandSeries } from '#content/goods/series/farmhands';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', farmhandSeries.plot);
