/*
 * Hands the base tasks of the studio story to `base_task_db` unchanged.
 */
import { studio } from '#content/goods/series/studio';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', studio.base);
