import type { ItemAmount } from '@/game/bag/rows';

/** A pack of goods from the supermarket. */
export interface SupermarketShopRow {
  id: number;
  /** The shelf, a `SuperMarketGoodsType`. What has none is never put out. */
  type: number;
  /** Lower ones stand further in front. */
  order: number;
  name: string;
  /** What one of it is called: 袋, 把, 盒. */
  unitName: string;
  icon: string;
  desc: string;

  itemIds: ItemAmount[];
  /** One number for each pair: its share of the price when the goods are booked. */
  priceWeight: number[];
  /** One number for each pair: game days that it keeps, at the usual price and when it is cheaper because it is older. */
  qualityGuaranteeHours: number[];
  discountQualityGuaranteeHours: number[];
  /** One number for each pair; 0 is that of a new one. */
  durability: number[];

  /** 元 for a pack, and what is added to it from day to day. */
  basePrice: number;
  priceFluctuationRange: [low: number, high: number];
  /** Tenths of the day's price on the days on which it is a bargain. */
  discountRatio: [low: number, high: number];
  /** How easily it becomes one. */
  discountWeight: number;
  /** Packs a day, on an ordinary day and as a bargain. */
  dailyLimit: number;
  discountDailyLimit: number;

  /** The condition for seeing it. */
  Condition?: string;
  /** Sold only once the player knows this breakfast. */
  menuId?: number;
  /** Packs that one player may ever buy. */
  foreverLimit?: number;
  /** The task event that a purchase reports. */
  taskId?: string;
}

/** What the supermarket deals in beside the goods of its packs. */
export interface SupermarketExtraRecycleRow {
  /** The item. */
  id: number;
}

declare module '@/cfg' {
  interface Tables {
    supermarket_shop_db: SupermarketShopRow;
    supermarket_extra_recycle_db: SupermarketExtraRecycleRow;
  }
}
