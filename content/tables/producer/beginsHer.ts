/*
 * Registers the start condition of the studio story in `slot2`, with 40 as its argument.
 */
import { studioBegins } from '#content/goods/series/studio';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [studioBegins(40)]);
