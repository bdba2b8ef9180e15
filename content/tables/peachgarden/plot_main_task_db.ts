/*
 * Passes on the plot tasks that belong to the ore series.
 */
import { ore } from '#content/goods/series/ore';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', ore.plot);
