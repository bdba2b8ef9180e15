import { rows } from '@/cfg';

const [CONGEE, BOXED] = [104_001_104, 104_001_102];

// The player can take each subsidy once a day.
export default rows('cataclysm_subsidy_db', 'slot1', [
  { id: 1, name: '重建口粮', condition: 'SINCEFLOOD>=1', rewards: [[CONGEE, 1]] },
  { id: 2, name: '勋章加餐', condition: 'MEDALS>=4', rewards: [[BOXED, 1]] },
]);
