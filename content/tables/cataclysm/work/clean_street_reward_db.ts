import { rows } from '@/cfg';

// Two minutes are two hours of the town's day, and paid like them: in what houses are made of.
export default rows('clean_street_reward_db', 'slot1', [
  { id: 1, cleanValueRange: [0, 59], rewardDropId: 716_111_021 },
  { id: 2, cleanValueRange: [60, 159], rewardDropId: 716_111_022 },
  { id: 3, cleanValueRange: [160, 299], rewardDropId: 716_111_023 },
  { id: 4, cleanValueRange: [300, 999_999], rewardDropId: 716_111_024 },
]);
