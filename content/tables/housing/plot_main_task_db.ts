/*
 * Hands the plot rows of the house series to the main task table, under slot1.
 */
import { house } from '#content/goods/series/house';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', house.plot);
