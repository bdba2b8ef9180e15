/*
 * Joins his and her river tasks into one table.
 */
import { riverForHer, riverForHim } from '#content/goods/series/river';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...riverForHim.base, ...riverForHer.base]);
