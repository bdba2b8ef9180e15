import { rows } from '@/cfg';

export default rows('tree_item_db', 'common', [
  { id: 5019, name: '香菇', qualityGuaranteeHour: 5 },
  { id: 5020, name: '平菇', qualityGuaranteeHour: 4 },
  { id: 5021, name: '松蘑', qualityGuaranteeHour: 7 },
]);
