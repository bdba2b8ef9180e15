/*
 * Adds one trigger row to `slot1`, made by calling `movingBegins` with 25.
 */
import { movingBegins } from '#content/goods/series/moving';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [movingBegins(25)]);
