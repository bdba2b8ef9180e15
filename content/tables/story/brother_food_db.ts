/*
 * Turns the shared pairs of id and words into rows.
 */
import { shared } from '#content/goods/brotherTalk';
import { rows } from '@/cfg';

export default rows(
  'brother_food_db',
  'common',
  shared.map(([id, says]) => ({ id, says })),
);
