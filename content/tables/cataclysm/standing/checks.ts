/*
 * Tells the shared checks which items the standing tables want and give, and adds a rule of its
 * own for two of them.
 */
import { checks } from '#content/checks';

export default checks({
  influence_get_db: { wants: ['itemId'], rule: ({ condition = '' }) => condition.includes('INFLUENCE') && 'asks for the sum to which it belongs' },
  influence_limit_time_submit_db: { wants: ['needItem.0'], phase: 'influence_limit_time_phase_db' },
  influence_ranking_reward_db: {
    gives: ['rewards[].0'],
    phase: 'influence_limit_time_phase_db',
    // A rule returns false or a text: four rewards give false, five give the text.
    rule: ({ rewards }) => rewards.length > 4 && 'shows four rewards',
  },
  influential_man_shop_db: { gives: ['rewardItemIds[].0'], wants: ['price.0'] },
});
