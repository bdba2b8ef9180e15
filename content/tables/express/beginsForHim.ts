/*
 * Registers the station and staff triggers for slot1, with 13 and 32.
 */
import { staffBegins, stationBegins } from '#content/goods/series/station';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [stationBegins(13), staffBegins(32)]);
