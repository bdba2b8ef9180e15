/*
 * Registers the beginnings of his ranch stories in slot1, with his five numbers.
 */
import { ranchBegins } from '#content/goods/series/ranch';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', ranchBegins([61, 64, 72, 76, 90]));
