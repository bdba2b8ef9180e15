import { checks } from '../../checks';

export default checks({
  rank_reward_db: { 'rankRewards[].0': 'item_template_db', rule: ({ rankRewards }) => rankRewards.length > 6 && 'a rank has room for six rewards' },
});
