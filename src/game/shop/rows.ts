/** A package that is paid with an item of the player, never with real money. */
export interface ShopTemplateRow {
  id: number;
  name: string;
  category: number;
  /** Packages with a higher number come first. */
  order: number;
  price: number;
  /** Id of the item with which it is paid. */
  priceUnit: number;
  payId: string;
  /** [item id, amount, 1 = without a tip] */
  items: [itemId: number, amount: number, silent: number][];
}

/** One good on the counter of a small shop or cart. */
export interface NpcShopRow {
  id: number;
  /** The counter: all rows with this number are sold there. */
  type: number;
  name: string;
  icon: string;
  desc: string;
  /** 元, before privileges and the effect of the flood. */
  price: number;
  /** The item that goes into the bag. With the effects below it can also be eaten on the spot. A good without an item can only be used there. */
  itemId?: number;
  feelNum?: number;
  fullNum?: number;
  healthNum?: number;
  /** Kind of a scratch ticket, which is opened at the counter. Kind 2 is paid with points. */
  ticket?: 1 | 2 | 3;
  /** Game minutes that buying takes. */
  needMins: number;
  /**
   * Words for a second purchase on the same day, when a good helps only once a day.
   * @piece street
   */
  enough?: string;
  bHot?: boolean;
  /** The good is free after this video. `treat`: the text of the button, and the keeper's words when the player gets it. */
  adEventId?: string;
  treat?: readonly [offer: string, says: string];
  /** Title and icon of the shop, its keeper and their greeting. Missing in rows that other features add to this counter. */
  dialogParam?: [[title: string, icon: string], [keeper: string, greeting: string]];
}

declare module '@/cfg' {
  interface Tables {
    shop_template_db: ShopTemplateRow;
    npc_shop_db: NpcShopRow;
  }
}
