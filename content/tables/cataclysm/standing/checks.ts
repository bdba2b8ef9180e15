import { checks } from '#content/checks';

export default checks({
  influence_get_db: {
    itemId: 'item_template_db',
    rule: ({ condition = '' }) => condition.includes('INFLUENCE') && 'asks for the sum to which it belongs',
  },
  influence_limit_time_submit_db: { 'needItem.0': 'item_template_db', phase: 'influence_limit_time_phase_db' },
  influence_ranking_reward_db: {
    'rewards[].0': 'item_template_db',
    phase: 'influence_limit_time_phase_db',
    rule: ({ rewards }) => rewards.length > 4 && 'shows four rewards',
  },
  influential_man_shop_db: { 'price.0': 'item_template_db', 'rewardItemIds[].0': 'item_template_db' },
});
