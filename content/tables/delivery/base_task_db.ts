/*
 * Fills base_task_db with the `base` half of the rider's story.
 */
import { rider } from '#content/goods/series/rider';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', rider.base);
