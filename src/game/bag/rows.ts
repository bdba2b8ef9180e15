/** An item and how many of it. */
export type ItemAmount = [itemId: number, amount: number];

/** An item: everything that the player can have in the bag or the warehouse, money included. */
export interface ItemTemplateRow {
  id: number;
  name: string;
  /** Kind of item: an `ITEM_FLAG_…`. */
  flag: number;
  /** Picture path. */
  icon: string;
  desc: string;
  /** Replaces `desc` after the flood. */
  descSinceFlood?: string;
  quality?: number;
  /** Picture on the ground, if the icon doesn't fit there. */
  mapIcon?: string;
  /** 1 for vehicles. */
  wearingType?: number;
  /** Amount that a new player has. */
  defaultAmount?: number;
  autoSellMinAmount?: number;
  /** Item that the player gets for selling one, and how many. */
  sellItemId?: number;
  sellItemAmount?: number;
  buySource?: string;
  /** Size on the ground; 1 when left out. */
  scaleForGarbage?: number;
  useTypes?: number[];
  useParam?: string;
  /** Shelf (`item_type_db`) and group (`item_subtype_db`) in the bag and the warehouse. */
  itemType?: number;
  attributionType?: number;
  /** Where to get the item, as a text for players. */
  access?: string;
  /** The wagon of the goods train for the item (`traveler_goods_type_db`), 0 for none. */
  travelerType?: number;
}

/** A shelf of the bag and the warehouse. Those with the ids 1 to 6 have a box of their own. */
export interface ItemTypeRow {
  id: number;
  name: string;
  boxIcon: string;
  signIcon: string;
}
export interface ItemSubtypeRow {
  id: number;
  name: string;
}
export interface ItemDurabilityRow {
  /** Item id. */
  id: number;
  /** Points of a new item. Each use takes some. */
  durability: number;
}
/** A reason for which the amount of an item changes. Each change names a reason. */
export interface ItemReasonRow {
  id: string;
  /** Largest gain at once that the ranking accepts, 20,000 if missing. */
  limit?: number;
  /** Name of such income in the player's book. */
  earns?: string;
  /** Whether this is the pay for a job. The job has the same name in `docs/economy.md`. */
  bWork?: true;
}
export interface ItemRecoverRow {
  /** Id of an item that refills by itself. */
  id: number;
  /** 1: a step in each interval. 2: a step on each new real day. */
  mode: 1 | 2;
  /** Real seconds, for mode 1. */
  interval: number;
  step: number;
  ceiling: number;
}

/** Effects of eating one portion. */
export interface FoodRow {
  /** Item id. */
  id: number;
  fullNum: number;
  healthNum: number;
  feelNum?: number;
  /** Verb on the button, if the verb of the food's group doesn't fit: 贴上. */
  verb?: string;
  /** Game minutes that eating takes. */
  needMins: number;
  /** Chance that the player faints, 0 to 1. */
  stunRatio?: number;
  /** Seconds for which the player is in high spirits afterwards. */
  excitedDuration?: number;
  buffId?: number;
  /** `bTall` may make the player taller, and `bShort` brings them back to their height. `perRatio`: the chance in percent. */
  bTall?: boolean;
  bShort?: boolean;
  perRatio?: number;
}
export interface GiftPackageRow {
  /** Id of the item that is opened. */
  id: number;
  items: ItemAmount[];
}

/** [item id, least, most, weight, condition, bag category]. An empty condition always holds. */
export type DropItem = [itemId: number, least: number, most: number, weight: number, condition?: string, category?: number];
/** G: only items that the player lacks. L: each item once in a life. N: without limit. */
export type DROP_NONE_REPEAT_MODE = 'G' | 'L' | 'N';
/** Rows with the same `dropId` are drawn one after the other. */
export interface DropRow {
  id: number;
  dropId: number | string;
  condition?: string;
  /** Chance of the row in percent. */
  dropProbability: number;
  /** Number of draws. */
  dropAmount: number;
  noneRepeatMode: DROP_NONE_REPEAT_MODE;
  [column: `dropItem${number}`]: DropItem;
}

/** An item whose amount is told to tasks again and again. */
export interface ItemConstantlyCommitRow {
  id: number;
}

declare module '@/cfg' {
  interface Tables {
    item_constantly_commit_db: ItemConstantlyCommitRow;
    item_template_db: ItemTemplateRow;
    item_type_db: ItemTypeRow;
    item_subtype_db: ItemSubtypeRow;
    item_durability_db: ItemDurabilityRow;
    item_reason_db: ItemReasonRow;
    item_recover_db: ItemRecoverRow;
    food_db: FoodRow;
    gift_package_db: GiftPackageRow;
    drop_db: DropRow;
    drop2_db: DropRow;
  }
}
