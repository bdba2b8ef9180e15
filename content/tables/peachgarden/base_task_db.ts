/*
 * Passes on the base tasks that belong to the ore series.
 */
import { ore } from '#content/goods/series/ore';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', ore.base);
