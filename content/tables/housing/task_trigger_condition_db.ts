/*
 * Registers the start condition of the house series, under the same slot1 as its tasks.
 */
import { houseBegins } from '#content/goods/series/house';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', houseBegins);
