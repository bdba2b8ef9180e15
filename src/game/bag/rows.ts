/** An item and how many of it. */
export type ItemAmount = [itemId: number, amount: number];

/** A thing of the game. */
export interface ItemTemplateRow {
  id: number;
  name: string;
  /** Which kind of thing it is: an `ITEM_FLAG_…`. */
  flag: number;
  /** Picture path. */
  icon: string;
  desc: string;
  /** In place of that, once the water has been there. */
  descSinceFlood?: string;
  quality?: number;
  /** Picture on the ground, when the icon will not do. */
  mapIcon?: string;
  /** 1 for what is ridden. */
  wearingType?: number;
  /** What a new player has of it. */
  defaultAmount?: number;
  autoSellMinAmount?: number;
  /** What selling it brings: an item, and how many of it. */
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
  /** Where it comes from, for players who look for it. */
  access?: string;
  /** The goods wagon that takes it (`traveler_goods_type_db`); 0 stays at home. */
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
  /** The item. */
  id: number;
  /** Points of a new one; each use takes some. */
  durability: number;
}
/** Why an amount changed: the third argument of every change. */
export interface ItemReasonRow {
  id: string;
  /** Largest gain at once that the ranking believes; 20,000 when left out. */
  limit?: number;
  /** What the player's book calls money that came in for it. */
  earns?: string;
  /** The player has worked for it: in `docs/economy.md` the trade has the same name. */
  bWork?: true;
}
export interface ItemRecoverRow {
  /** The item that fills up by itself. */
  id: number;
  /** 1 a step each interval, 2 a step each new day. */
  mode: 1 | 2;
  /** Real seconds of mode 1. */
  interval: number;
  step: number;
  ceiling: number;
}

/** What eating one does. */
export interface FoodRow {
  /** The item. */
  id: number;
  fullNum: number;
  healthNum: number;
  feelNum?: number;
  /** On its button, if it is used otherwise than all of its kind: 贴上. */
  verb?: string;
  /** Game minutes at the table. */
  needMins: number;
  /** Chance to see stars, 0 to 1. */
  stunRatio?: number;
  /** Seconds of high spirits. */
  excitedDuration?: number;
  buffId?: number;
  /** May let the role shoot up, or bring it back to its height, with the chance `perRatio` in percent. */
  bTall?: boolean;
  bShort?: boolean;
  perRatio?: number;
}
export interface GiftPackageRow {
  /** The item that is opened. */
  id: number;
  items: ItemAmount[];
}

/** [item id, least, most, weight, condition, bag category]: a condition that is empty always holds. */
export type DropItem = [itemId: number, least: number, most: number, weight: number, condition?: string, category?: number];
/** G only what the player lacks, L each thing once in a life, N as often as it comes. */
export type DROP_NONE_REPEAT_MODE = 'G' | 'L' | 'N';
/** Rows that share a `dropId` are rolled one after the other. */
export interface DropRow {
  id: number;
  dropId: number | string;
  condition?: string;
  /** Percent. */
  dropProbability: number;
  /** How many draws the row makes. */
  dropAmount: number;
  noneRepeatMode: DROP_NONE_REPEAT_MODE;
  [column: `dropItem${number}`]: DropItem;
}

/** A thing of which tasks hear again and again how many there are. */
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
