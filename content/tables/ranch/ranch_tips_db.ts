/*
 * Numbers the tips by position, so inserting one shifts the later ids.
 */
import { ranchTips } from '#content/goods/ranchTips';
import { rows } from '@/cfg';

export default rows(
  'ranch_tips_db',
  'later',
  ranchTips.map(([name, desc, bSheds], i) => ({ id: i + 1, name, desc, bSheds })),
);
