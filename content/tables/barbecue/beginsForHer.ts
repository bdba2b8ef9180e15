/*
 * Invites her to the grill, with the number of `asksHer`.
 */
import { barbecueBegins } from '#content/goods/series/barbecue';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [barbecueBegins(18)]);
