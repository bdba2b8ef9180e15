import type { ItemAmount } from '@/game/bag/rows';

/** A pack of goods from the supermarket. */
export interface SupermarketShopRow {
  id: number;
  itemIds: ItemAmount[];
  /** One number for each pair: game days that it keeps, at the usual price and when it is cheaper because it is older. */
  qualityGuaranteeHours: number[];
  discountQualityGuaranteeHours: number[];
  /** One number for each pair; 0 is that of a new one. */
  durability: number[];
}

declare module '@/cfg' {
  interface Tables {
    supermarket_shop_db: SupermarketShopRow;
  }
}
