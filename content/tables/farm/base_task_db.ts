/*
 * Passes the base part of the farm series on to base_task_db.
 */
import { farmSeries } from '#content/goods/series/farm';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', farmSeries.base);
