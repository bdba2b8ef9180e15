/*
 * Registers the beginnings of her ranch stories in slot2, with her five numbers.
 */
import { ranchBegins } from '#content/goods/series/ranch';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', ranchBegins([60, 62, 71, 76, 69]));
