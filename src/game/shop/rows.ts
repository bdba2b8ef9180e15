/** A package that is paid with an item of the player, never with real money. */
export interface ShopTemplateRow {
  id: number;
  name: string;
  category: number;
  /** Higher stands first. */
  order: number;
  price: number;
  /** The item that pays. */
  priceUnit: number;
  payId: string;
  /** [item id, amount, 1 = without a tip] */
  items: [itemId: number, amount: number, silent: number][];
}

/** One thing on the counter of a small shop or cart. */
export interface NpcShopRow {
  id: number;
  /** The shop: all rows of one number stand on one counter. */
  type: number;
  name: string;
  icon: string;
  desc: string;
  /** 元, before VIP and the price wave. */
  price: number;
  /** Goes into the bag. With states below it may also be eaten on the spot; what has no item can only be had there. */
  itemId?: number;
  feelNum?: number;
  fullNum?: number;
  healthNum?: number;
  /** A scratch ticket of this kind: rubbed at the counter. The second is paid with points. */
  ticket?: 1 | 2 | 3;
  /** Game minutes that buying takes. */
  needMins: number;
  /**
   * Words for a second purchase on the same day, when a good helps only once a day.
   * @piece street
   */
  enough?: string;
  bHot?: boolean;
  /** After this video it is on the house: what the button says then, and what the keeper says as he hands it over. */
  adEventId?: string;
  treat?: readonly [offer: string, says: string];
  /** Title and picture of the shop, its keeper and his greeting. Left out in rows that others add to his counter. */
  dialogParam?: [[title: string, icon: string], [keeper: string, greeting: string]];
}

declare module '@/cfg' {
  interface Tables {
    shop_template_db: ShopTemplateRow;
    npc_shop_db: NpcShopRow;
  }
}
