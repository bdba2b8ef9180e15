/*
 * Sets the selling price of both kinds of log, equal to the prices in `items.ts`.
 */
import { rows } from '@/cfg';

export default rows('felling_wood_db', 'common', [
  { id: 10_200, sellPrice: 6 },
  { id: 10_201, sellPrice: 9 },
]);
