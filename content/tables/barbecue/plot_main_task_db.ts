/*
 * Hands the plot steps of the barbecue series to `plot_main_task_db`, under `slots`.
 */
import { barbecue } from '#content/goods/series/barbecue';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', barbecue.plot);
