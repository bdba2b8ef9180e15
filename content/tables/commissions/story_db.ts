/*
 * Gathers the dialogues of all commissions, keeping their order.
 */
import { told } from '#content/goods/commissions/all';
import { rows } from '@/cfg';

export default rows(
  'story_db',
  'later',
  told.flatMap(({ stories }) => stories),
);
