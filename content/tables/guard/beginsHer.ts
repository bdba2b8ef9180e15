/*
 * Sets when her guard and subway stories begin; `asksHer` in the story files repeats these
 * numbers.
 */
import { carParkBegins, guardBegins, patrolBegins } from '#content/goods/series/guard';
import { subwayBegins } from '#content/goods/series/subway';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [guardBegins(19), patrolBegins(42), carParkBegins(48), subwayBegins(43)]);
