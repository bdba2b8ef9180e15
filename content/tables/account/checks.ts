import { checks } from '../../checks';

export default checks({
  rank_reward_db: { gives: ['rankRewards[].0'], rule: ({ rankRewards }) => rankRewards.length > 6 && 'a rank has room for six rewards' },
  rank_title_db: { wants: ['id'] },
});
