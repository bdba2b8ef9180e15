/*
 * Hands the plot rows of the home series to the main task table, under slot1.
 */
import { home } from '#content/goods/series/home';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', home.plot);
