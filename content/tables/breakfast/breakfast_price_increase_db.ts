import { rows } from '@/cfg';

/** Percent of the passers-by who stop, at markups from −80 to +100 percent in steps of ten. */
const buyRatios = [95, 94, 92, 90, 87, 84, 80, 75, 70, 65, 60, 53, 45, 35, 25, 18, 12, 8, 5];

export default rows(
  'breakfast_price_increase_db',
  'common',
  buyRatios.map((buyRatio, i) => ({ id: i + 1, increaseValue: 10 * i - 80, buyRatio })),
);
