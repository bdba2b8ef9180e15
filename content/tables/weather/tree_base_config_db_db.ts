import { rows } from '@/cfg';

export default rows('tree_base_config_db_db', 'common', [
  { id: 1, mushroomNum: [3, 6], dailyDropCount: 3, baseRatio: 25, addRatio: 15, fullNum: -1 },
]);
