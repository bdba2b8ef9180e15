import { rows } from '@/cfg';

// Three hours bring about 150 元.
export default rows('subway_check_base_config_db', 'common', [
  {
    id: 1,
    deposit: 300,
    waitDay: 3,
    duration: 3,
    generateNpcInterval: 6,
    generateSpecialNpcInterval: 20,
    throwCount: 4,
    fine: 12,
    reward: 12,
    dealtReward: 7,
  },
]);
