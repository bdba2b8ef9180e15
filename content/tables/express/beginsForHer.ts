/*
 * Registers the station and staff triggers for slot2, with 16 and 30.
 */
import { staffBegins, stationBegins } from '#content/goods/series/station';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [stationBegins(16), staffBegins(30)]);
