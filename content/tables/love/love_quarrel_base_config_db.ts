import { rows } from '@/cfg';

// Five rounds take about 75 seconds of talk.
export default rows('love_quarrel_base_config_db', 'common', [{ id: 1, countDownDuration: 150, loveSalvageAddRatio: 0.1 }]);
