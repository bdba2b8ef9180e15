/** Something to be had for points. */
export interface LoyaltyShopRow {
  id: number;
  /** The turns in which it lies there. */
  turns: number[];
  itemId: number;
  /** Points for one. */
  price: number;
  /** Pieces for one player in a turn; 0 as many as he likes. */
  limit: number;
}

/** What the shop takes back. */
export interface LoyaltyRecycleRow {
  /** The item. */
  id: number;
  /** Points for one. */
  sellPrice: number;
}

declare module '@/cfg' {
  interface Tables {
    loyalty_shop_db: LoyaltyShopRow;
    loyalty_recycle_db: LoyaltyRecycleRow;
  }
}
