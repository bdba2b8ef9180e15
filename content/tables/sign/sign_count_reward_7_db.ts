/*
 * Sets three further gifts, one item each, for counts of 2, 4 and 7.
 */
import { rows } from '@/cfg';

export default rows('sign_count_reward_7_db', 'common', [
  { id: 1, index: 1, needAmount: 2, rewards: [104002209, 1] },
  { id: 2, index: 2, needAmount: 4, rewards: [104003117, 1] },
  { id: 3, index: 3, needAmount: 7, rewards: [104002217, 1] },
]);
