/*
 * Passes on the plot steps of the felling series.
 */
import { felling } from '#content/goods/series/felling';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', felling.plot);
