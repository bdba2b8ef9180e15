/*
 * Joins the driving steps and the car steps, driving first.
 */
import { cars } from '#content/goods/series/cars';
import { driving } from '#content/goods/series/driving';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', [...driving.plot, ...cars.plot]);
