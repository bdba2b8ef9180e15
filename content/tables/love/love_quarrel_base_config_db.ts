import { rows } from '@/cfg';

// The talk of five rounds alone takes about 75 seconds.
export default rows('love_quarrel_base_config_db', 'common', [{ id: 1, countDownDuration: 150, loveSalvageAddRatio: 0.1 }]);
