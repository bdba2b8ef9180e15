/*
 * Adds the massage series' opening condition to 'slot2' as row 25.
 */
import { massageBegins } from '#content/goods/series/massage';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [massageBegins(25)]);
