/*
 * Joins the base rows of his and her sweeping series into one table.
 */
import { sweepingForHer, sweepingForHim } from '#content/goods/series/sweeping';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...sweepingForHim.base, ...sweepingForHer.base]);
