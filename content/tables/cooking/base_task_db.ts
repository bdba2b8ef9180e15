/*
 * Fills base_task_db with the `base` half of the cooking story.
 */
import { cooking } from '#content/goods/series/cooking';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', cooking.base);
