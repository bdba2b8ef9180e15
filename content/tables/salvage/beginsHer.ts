/*
 * Supplies the second slot's condition for beginning the river tasks.
 */
import { riverBegins } from '#content/goods/series/river';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [riverBegins(21)]);
