/*
 * Puts the start of the ore series, bound to 24, into `slot1`.
 */
import { oreBegins } from '#content/goods/series/ore';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [oreBegins(24)]);
