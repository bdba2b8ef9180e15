/*
 * Links each heat threshold to the pool that heat.ts builds from the same index.
 */
import { heatRewards } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';

export default rows(
  'outdoor_live_heat_reward_db',
  'screens',
  heatRewards.map(([needHeat], i) => ({ id: i + 1, needHeat, dropId: 728_018_001 + i })),
);
