/*
 * Adds the trigger made with 62 to the rows of `slot1`.
 */
import { trainBegins } from '#content/goods/series/train';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [trainBegins(62)]);
