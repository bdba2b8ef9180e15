import { rows } from '@/cfg';

export default rows('pig_farm_lv_db', 'common', [
  { id: 1, needSalesVolume: 3000 },
  { id: 2, needSalesVolume: 12_000 },
  { id: 3, needSalesVolume: 30_000 },
  { id: 4, needSalesVolume: 80_000 },
  { id: 5, needSalesVolume: 200_000 },
]);
