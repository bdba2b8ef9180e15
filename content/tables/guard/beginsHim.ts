/*
 * Sets when his guard and subway stories begin; `asksHim` in the story files repeats these
 * numbers.
 */
import { carParkBegins, guardBegins, patrolBegins } from '#content/goods/series/guard';
import { subwayBegins } from '#content/goods/series/subway';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [guardBegins(26), patrolBegins(48), carParkBegins(51), subwayBegins(31)]);
