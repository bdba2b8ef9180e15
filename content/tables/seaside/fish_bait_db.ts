/*
 * Lists the two baits; their percentages are negative, unlike those of the rods, and corn has the
 * larger effect.
 */
import { BAIT } from '#content/goods/fish';
import { rows } from '@/cfg';
import { FISH_BAIT_BUFF_TYPE } from '@/game/seaside/rows';

const { PERCENT } = FISH_BAIT_BUFF_TYPE;

export default rows('fish_bait_db', 'common', [
  { id: BAIT.worm, buffType: PERCENT, buffParam: -0.35 },
  { id: BAIT.corn, buffType: PERCENT, buffParam: -0.6 },
]);
