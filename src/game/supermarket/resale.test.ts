/*
 * Compares the content tables directly, without starting the game: what the farm and ranch tables
 * pay for an item against the supermarket's base price, matched by id.
 */
import { expect, it } from 'vitest';
import ripe from '#content/tables/farm/farm_ripe_item_db';
import produce from '#content/tables/ranch/ranch_produce_db';
import shelves from '#content/tables/supermarket/supermarket_shop_db';

it('no shop in town pays more for an item than it costs in the supermarket', () => {
  const paid = new Map([...ripe.rows, ...produce.rows].map((row) => row as { id: number; price: number }).map(({ id, price }) => [id, price]));
  const onShelf = shelves.rows.map((row) => row as { id: number; basePrice: number }).filter(({ id }) => paid.has(id));
  // Without enough matching ids, the next check would pass on an empty list.
  expect(onShelf.length).toBeGreaterThan(3);
  expect(onShelf.filter(({ id, basePrice }) => paid.get(id)! > basePrice)).toEqual([]);
});
