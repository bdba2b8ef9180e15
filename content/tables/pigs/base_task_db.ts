/*
 * Registers the base tasks of the pig series as common rows.
 */
import { pigs } from '#content/goods/series/pigs';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', pigs.base);
