/*
 * Registers his request to begin sweeping, in slot1, with the number 46.
 */
import { sweepingBegins } from '#content/goods/series/sweeping';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [sweepingBegins(46)]);
