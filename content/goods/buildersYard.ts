import { priceOf } from '#content/goods/goods';
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { BuildingMaterialsShopRow } from '@/game/materials/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = ItemConst.ITEM_ID_GOLD;
/** Who takes a cartload pays four fifths. */
const TRADE = 0.8;

interface Sold extends Pick<BuildingMaterialsShopRow, 'id' | 'limitAmount' | 'use' | 'bForTown' | 'since'> {
  item: ItemTemplateRow;
  /** Percent by which its price moves from day to day. */
  sways: number;
  /** Pieces that go together. */
  pieces?: number;
  /** How many times dearer it is than anywhere else. */
  dearer?: number;
  condion?: string;
  tips?: string;
}

/** Something on the blackboard of the builders' yard. */
export function inYard({ item, sways, pieces = 1, dearer = 1, condion = '', tips = '', ...row }: Sold): BuildingMaterialsShopRow {
  const price = pieces * dearer * priceOf(item);
  return {
    ...row,
    itemId: [item.id, pieces],
    retailPrice: [GOLD, Math.round(price)],
    tradePrice: [GOLD, Math.round(TRADE * price)],
    rollingPrices: [-sways, sways],
    retailMaxAmount: 5,
    canTradeAmount: 10,
    condion,
    tips,
  };
}
