/*
 * Offers the rider's story in slot 1 from day 6.
 */
import { riderBegins } from '#content/goods/series/rider';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', riderBegins(6));
