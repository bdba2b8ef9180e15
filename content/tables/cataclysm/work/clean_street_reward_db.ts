import { rows } from '@/cfg';

// A shift of two real minutes takes two game hours, and brings material that is worth as much as two hours of work.
export default rows('clean_street_reward_db', 'slot1', [
  { id: 1, cleanValueRange: [0, 59], rewardDropId: 716_111_021 },
  { id: 2, cleanValueRange: [60, 159], rewardDropId: 716_111_022 },
  { id: 3, cleanValueRange: [160, 299], rewardDropId: 716_111_023 },
  { id: 4, cleanValueRange: [300, 999_999], rewardDropId: 716_111_024 },
]);
