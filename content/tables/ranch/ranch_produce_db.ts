/*
 * Turns the price map into rows; object keys are strings, hence Number.
 */
import { producePrices } from '#content/goods/ranch';
import { rows } from '@/cfg';

export default rows(
  'ranch_produce_db',
  'common',
  Object.entries(producePrices).map(([id, price]) => ({ id: Number(id), price })),
);
