/** An offer for points. */
export interface LoyaltyShopRow {
  id: number;
  /** The turns of the shop in which this is offered. */
  turns: number[];
  itemId: number;
  /** Points for one piece. */
  price: number;
  /** Pieces for a player in a turn; 0: no limit. */
  limit: number;
  /** The only life in which this is of any use. */
  life?: 1 | 2;
}

/** A thing that the shop buys back. */
export interface LoyaltyRecycleRow {
  /** Id of the item. */
  id: number;
  /** Points for one piece. */
  sellPrice: number;
}

declare module '@/cfg' {
  interface Tables {
    loyalty_shop_db: LoyaltyShopRow;
    loyalty_recycle_db: LoyaltyRecycleRow;
  }
}
