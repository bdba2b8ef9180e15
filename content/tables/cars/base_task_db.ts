/*
 * Joins the base tasks of driving and cars into one table.
 */
import { cars } from '#content/goods/series/cars';
import { driving } from '#content/goods/series/driving';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...driving.base, ...cars.base]);
