/*
 * Hands the plot steps of the pig story to `plot_main_task_db` unchanged.
 */
import { pigs } from '#content/goods/series/pigs';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', pigs.plot);
