/*
 * Fills slot2 with the farm's start condition, made for number 49.
 */
import { farmBegins } from '#content/goods/series/farm';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', farmBegins(49));
