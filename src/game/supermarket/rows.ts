import type { ItemAmount } from '@/game/bag/rows';

/** A pack of goods from the supermarket. */
export interface SupermarketShopRow {
  id: number;
  /** Number of the shelf, from `SuperMarketGoodsType`. Offers without a shelf aren't sold. */
  type: number;
  /** Offers with a lower number stand further in front. */
  order: number;
  name: string;
  /** Word for one pack: 袋, 把, 盒. */
  unitName: string;
  icon: string;
  desc: string;

  itemIds: ItemAmount[];
  /** For each item of the pack: its share of the price, which the bag notes. */
  priceWeight: number[];
  /** For each item of the pack: days that it keeps, at the usual price and as a bargain, which is older. 0: for ever. */
  qualityGuaranteeHours: number[];
  discountQualityGuaranteeHours: number[];
  /** For each item of the pack: its durability; 0 for that of a new one. */
  durability: number[];

  /** 元 for a pack, and the least and the most that is added to it each day. */
  basePrice: number;
  priceFluctuationRange: [low: number, high: number];
  /** Price as a bargain, in tenths of the day's price. */
  discountRatio: [low: number, high: number];
  /** Weight when the day's bargains are drawn. */
  discountWeight: number;
  /** Packs a day, on an ordinary day and as a bargain. */
  dailyLimit: number;
  discountDailyLimit: number;

  /** Condition for the offer to be shown. */
  Condition?: string;
  /** Breakfast that the player must know for the offer to be shown. */
  menuId?: number;
  /** Packs that one player may ever buy. */
  foreverLimit?: number;
  /** The task event that a purchase reports. */
  taskId?: string;
}

/** An item that the supermarket also deals in, although no pack contains it. */
export interface SupermarketExtraRecycleRow {
  /** Item id. */
  id: number;
}

declare module '@/cfg' {
  interface Tables {
    supermarket_shop_db: SupermarketShopRow;
    supermarket_extra_recycle_db: SupermarketExtraRecycleRow;
  }
}
