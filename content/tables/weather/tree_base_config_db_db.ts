import { rows } from '@/cfg';

export default rows('tree_base_config_db_db', 'common', [
  { id: 1, mushroomNum: [3, 6], dailyDropCount: 3, baseRatio: 0.25, addRatio: 0.15, fullNum: -1 },
]);
