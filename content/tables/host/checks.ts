/*
 * Tells the checker where ids are given out: `[].0` means the first element of each pair, `.0`
 * that of a flat list.
 */
import { checks } from '#content/checks';

export default checks({
  inCode: { gives: [999] },
  co_creation_base_config_db: { gives: ['limitRewards[].0', 'normalReward.0'] },
  invite_reward_db: { gives: ['rewards[].0'] },
  local_cdk_db: { gives: ['rewards[].0'] },
});
