import { priceOf } from '#content/goods/goods';
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { BuildingMaterialsShopRow } from '@/game/materials/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = ItemConst.ITEM_ID_GOLD;
/** Trade price as a part of the retail price. */
const TRADE_FACTOR = 0.8;

interface Sold extends Pick<BuildingMaterialsShopRow, 'id' | 'limitAmount' | 'use' | 'bForTown' | 'since'> {
  item: ItemTemplateRow;
  /** Percent by which the price can rise or fall each day. */
  sways: number;
  /** Pieces in one unit. */
  pieces?: number;
  /** Price as a factor on what a new piece costs elsewhere. */
  dearer?: number;
  condion?: string;
  tips?: string;
}

/** Returns a row for the price board of the builders' yard. */
export function inYard({ item, sways, pieces = 1, dearer = 1, condion = '', tips = '', ...row }: Sold): BuildingMaterialsShopRow {
  const price = pieces * dearer * priceOf(item);
  return {
    ...row,
    itemId: [item.id, pieces],
    retailPrice: [GOLD, Math.round(price)],
    tradePrice: [GOLD, Math.round(TRADE_FACTOR * price)],
    rollingPrices: [-sways, sways],
    retailMaxAmount: 5,
    canTradeAmount: 10,
    condion,
    tips,
  };
}
