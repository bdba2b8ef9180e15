/*
 * Passes the base part of the farmhands' series on to base_task_db.
 */
import { farmhandSeries } from '#content/goods/series/farmhands';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', farmhandSeries.base);
