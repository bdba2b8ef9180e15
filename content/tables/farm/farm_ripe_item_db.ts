/*
 * Sets what customers pay for each ripe thing: its price times ORDERED, rounded to a tenth and
 * capped by the shops.
 */
import { ORDERED, ripeThings } from '#content/goods/crops';
import { priceOf } from '#content/goods/goods';
import foods from '#content/tables/bag/foods';
import presents from '#content/tables/bag/presents';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';

/**
 * An id found in both lists keeps its price from presents, which come last.
 */
const sold = new Map([...foods.rows, ...presents.rows].map((row) => row as ItemTemplateRow).map((row) => [row.id, priceOf(row)]));
/** Price of this item in the shops. Customers never pay more for a crop. */
const mostFor = (id: number): number => sold.get(id) ?? Number.POSITIVE_INFINITY;

/**
 * Without a shop price the cap is infinite, so the rounded price stands.
 */
export default rows(
  'farm_ripe_item_db',
  'common',
  ripeThings.map(({ icon, price, ...thing }) => ({
    ...thing,
    price: Math.min(Math.round(price * ORDERED * 10) / 10, mostFor(thing.id)),
    icon: `icon/${icon}`,
    ripeAnim: `${icon}_ripe`,
  })),
);
