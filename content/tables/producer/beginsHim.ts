/*
 * Registers the start condition of the studio story in `slot1`, with 40 as its argument.
 */
import { studioBegins } from '#content/goods/series/studio';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [studioBegins(40)]);
