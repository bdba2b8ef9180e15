/*
 * Builds one drop pool for each heat reward, with a single entry that names the same sum of money
 * twice.
 */
import { pool } from '#content/goods/drops';
import { heatRewards } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';

const GOLD = 2;

/**
 * outdoor_live_heat_reward_db works out its `dropId` from the same base and index, so change both
 * together.
 */
export default rows(
  'drop_db',
  'common',
  heatRewards.map(([, money], i) => pool(728_018_001 + i, 728_018_001 + i, [[GOLD, money, money, 1]])),
);
