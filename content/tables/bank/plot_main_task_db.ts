/*
 * Puts the plot tasks of the bank series into their table.
 */
import { bank } from '#content/goods/series/bank';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', bank.plot);
