/*
 * Declares which items the red packet shop gives and which it takes.
 */
import { checks } from '#content/checks';

export default checks({
  new_year_2023_reward_db: { gives: ['rewardItemId'], wants: ['costItemId'] },
});
