/*
 * Declares that the first element of each vote reward is something given.
 */
import { checks } from '#content/checks';

export default checks({
  next_forecast_vote_reward_db: { gives: ['rewards[].0'] },
});
