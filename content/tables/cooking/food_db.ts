import { dishes } from '#content/goods/dishes';
import { rows } from '@/cfg';

/** `FILLS`: fullness for each 元 of ingredients, more than any food that is sold ready. `MOST`: limit for one dish. */
const FILLS = 5;
const MOST = 80;

export default rows(
  'food_db',
  'common',
  dishes.map(({ id, cost }) => ({ id, fullNum: Math.min(MOST, FILLS * cost), healthNum: Math.floor(cost / 6), needMins: 20 })),
);
