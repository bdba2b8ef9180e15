/*
 * Invites her to the bank, with the numbers of `asksHer`.
 */
import { bankBegins } from '#content/goods/series/bank';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', bankBegins(12, 44));
