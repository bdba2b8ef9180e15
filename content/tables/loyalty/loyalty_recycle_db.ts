import { priceOf } from '#content/goods/goods';
import presents from '#content/tables/bag/presents';
import tools from '#content/tables/bag/tools';
import chessmen from '#content/tables/chess/items';
import streamed from '#content/tables/streaming/items';
import handmade from '#content/tables/weather/items';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';

/** The part of the price of a new item that the shop pays for an old one, in points. */
const SHARE = 0.5;

// Old items from the player's home that the shop buys back.
export default rows(
  'loyalty_recycle_db',
  'common',
  [...tools.rows, ...presents.rows, ...chessmen.rows, ...handmade.rows, ...streamed.rows]
    .map((row) => ({ id: (row as ItemTemplateRow).id, sellPrice: Math.round(SHARE * priceOf(row as ItemTemplateRow)) }))
    .filter(({ sellPrice }) => sellPrice > 0),
);
