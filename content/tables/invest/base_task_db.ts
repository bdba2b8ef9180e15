/*
 * Registers the base rows of the beggar's series as they come from the series.
 */
import { alms } from '#content/goods/series/alms';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', alms.base);
