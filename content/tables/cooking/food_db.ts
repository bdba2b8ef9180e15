import { dishes } from '#content/goods/dishes';
import { rows } from '@/cfg';

/** Nothing fills for less money than what one has cooked oneself. */
const FILLS = 5;
const MOST = 80;

export default rows(
  'food_db',
  'common',
  dishes.map(({ id, cost }) => ({ id, fullNum: Math.min(MOST, FILLS * cost), healthNum: Math.floor(cost / 6), needMins: 20 })),
);
