/*
 * Registers the start conditions of the home series, under the same slot1 as its tasks.
 */
import { homeBegins } from '#content/goods/series/home';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', homeBegins);
