/*
 * Sets the sales volume for each farm level, rising from 1500 to 80_000.
 */
import { rows } from '@/cfg';

export default rows('pig_farm_lv_db', 'common', [
  { id: 1, needSalesVolume: 1500 },
  { id: 2, needSalesVolume: 6000 },
  { id: 3, needSalesVolume: 15_000 },
  { id: 4, needSalesVolume: 35_000 },
  { id: 5, needSalesVolume: 80_000 },
]);
