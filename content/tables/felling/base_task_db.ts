/*
 * Passes on the base tasks of the felling series.
 */
import { felling } from '#content/goods/series/felling';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', felling.base);
