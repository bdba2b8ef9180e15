/*
 * Puts the base tasks of the bank series into their table.
 */
import { bank } from '#content/goods/series/bank';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', bank.base);
