import { rows } from '@/cfg';

// The countdown is 150 seconds, because the lines of five rounds alone take about 75.
export default rows('love_quarrel_base_config_db', 'common', [{ id: 1, countDownDuration: 150, loveSalvageAddRatio: 0.1 }]);
