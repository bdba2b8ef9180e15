/*
 * Puts the plot steps of the shops' series into the main task table.
 */
import { shops } from '#content/goods/series/shops';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', shops.plot);
