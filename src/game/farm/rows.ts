import type { PortraitFace } from '#art/people/portraits';
import type { ItemAmount } from '@/game/bag/rows';
import type { operate_type } from './codes';

/** Kinds of work that a tool or item can do on a bed. */
export type FarmOperation = Exclude<keyof typeof operate_type, 'none'>;

/** Settings of the farm. The table has one row, with the id 1. */
export interface FarmBaseConfigRow {
  id: number;
  /** 元. */
  greenhousePrice: number;
  /** How many orders the player can exchange each day. */
  originOrderRefreshCount: number;
  /** The tool that takes genes out of plants, and removes genes that the player put in. */
  extractGeneItemId: number;
  /** Condition for the place for genes in the farm bar. */
  showGeneCondition: string;
  /** The first step of the hybrid book. */
  bookBeginTask: number;
}
export interface FarmFieldRow {
  id: number;
  name: string;
}
/** A bed of a field. Its parts on the map have the same id. */
export interface FarmGridRow {
  id: number;
  fieldId: number;
  /** Number of the bed in its field, 1 to 12. */
  gridId: number;
  /** The soil at the start, an id of `farm_grid_type_db`; 1 if left out. */
  type?: number;
  /** Farm level. */
  buyNeedLevel: number;
  /** 元. */
  price: number;
}
export interface FarmGridTypeRow {
  id: number;
  name: string;
  /** Pictures of the soil: unturned, turned, and dry. */
  iconBefore: string;
  iconLater: string;
  iconDry: string;
  /** 元 to change a bed to this soil. */
  transformCost: number;
  /** Game hours between two checks, at which the soil may dry out or get pests. */
  triggerDuration: number;
  /** The chance for that, 0 to 1. */
  beBadRatio: number;
  /** Weights of the two. */
  badWeight: [dry: number, pest: number];
}

/** The id is that of the seed item. */
export interface FarmSeedRow {
  id: number;
  name: string;
  /** The name that 谷技术员 has for it. */
  petName: string;
  icon: string;
  nameIcon: string;
  /** 元 for one. */
  price: number;
  /** Farm level. */
  buyNeedLevel: number;
  /** Condition for its sale; if left out it is always sold. */
  unlockCondition?: string;
  /** `season_type` numbers. */
  canPlantSeasons: number[];
  canPlantGridTypes: number[];
  /** Game days as a young plant, and from then until it is ripe. */
  phaseDuration1: number;
  phaseDuration2: number;
  /** Animations of the plant. */
  budAnim: string;
  mediumAnim: string;
  witheredAnim: string;
  ripeItemId: number;
  /** Crops in a harvest. */
  ripeNumRange: [least: number, most: number];
  /** Rare crops in a harvest from the flood on. Before, it is always one. */
  specialRipeNumRange: [least: number, most: number];
  /** Experience for a harvest: for the farm's level, and after the town meeting for a medal. */
  ripeAddExp: number;
  ripeAddExp2: number;
  /** Chance, 0 to 1, that a rare crop ripens, and the weights of the rare crops. */
  specialItemRatio?: number;
  specialItemWeight: [itemId: number, weight: number][];
}
/** The id is that of the crop's item. */
export interface FarmRipeItemRow {
  id: number;
  name: string;
  icon: string;
  /** 元 for one in an order. */
  price: number;
  ripeAnim: string;
}
/** The id is that of the tool's item. Tools of other jobs, such as axes and picks, are here only for their animations and wear. */
export interface FarmToolRow {
  id: number;
  /** If left out, it is a tool of another job. */
  operateType?: FarmOperation;
  name: string;
  icon: string;
  /** 元. */
  price: number;
  /** Farm level. */
  buyNeedLevel: number;
  /** Durability of a new tool. If left out, the tool doesn't wear out. */
  durability?: number;
  /** Durability that one use takes. */
  perDurability?: number;
  /** Game hours: how long water and spray work, or how much earlier the plant ripens. */
  effTime?: number;
  /** Added to the chance of a rare crop, 0 to 1. */
  addSpecialRatio?: number;
  /** Animations of the player with this tool. */
  playAnim?: string;
  walkAnim?: string;
  idleAnim?: string;
  /** The player can get it for a video. */
  bAd?: boolean;
  bNotSell?: boolean;
}
export interface FarmLevelRow {
  id: number;
  /** Experience needed for the next level, and the items given when that level is reached. */
  upgradeNeedExp: number;
  rewards: ItemAmount[];
}

/** A regular customer. */
export interface FarmOrderRow {
  id: number;
  /** Farm level. */
  unlockLevel: number;
  /** Days without an order, and days that an order stays open. */
  orderCd: number;
  orderDuration: number;
  finishAddExp: number;
  /** Crops that may be ordered, and more of them while `Condition` holds. */
  orderItemIds: number[];
  Condition?: string;
  conditionItemIds?: number[];
  /** `orderItemTypeNum`: most kinds of crops in an order. `orderItemNum`: amount of each. */
  orderItemTypeNum: number;
  orderItemNum: [least: number, most: number];
}
export interface FarmNpcRow {
  id: number;
  name: string;
  portrait: string;
  /** Reasons for the order, used in turn. `%n` becomes the first ordered crop. */
  reasons: string[];
  /** Said when the order is delivered. */
  thanks: string;
}
/** Occasions on which 谷技术员 says something, at his counter and about plants. At `overfed` the plant itself speaks. */
export type FarmMoment =
  | 'welcome'
  | 'seed'
  | 'tool'
  | 'bought'
  | 'boughtTool'
  | 'poor'
  | 'locked'
  | 'orders'
  | 'short'
  | 'delivered'
  | 'market'
  | 'resting'
  | 'land'
  | 'greenhouse'
  | 'book'
  | 'level'
  | 'soil'
  | 'growing'
  | 'thirsty'
  | 'eaten'
  | 'ripe'
  | 'overfed'
  | 'withered';
export interface FarmSayingRow {
  id: number;
  moment: FarmMoment;
  /** `%n` becomes his name for the plant or tool that the line is about. */
  says: string;
  face: PortraitFace;
}

/** The id is that of the gene's item. */
export interface FarmGeneRow {
  id: number;
  /** The seed that this gene comes from. */
  seedItemId: number;
  icon: string;
  nameIcon: string;
}
/** A hybrid: crop `addItemA` with gene `addItemB` gives `ItemId`. */
export interface FarmHybridizationRow {
  id: number;
  addItemA: number;
  addItemB: number;
  ItemId: number;
  /** Percent. */
  successRatio: [least: number, most: number];
  /** The amount is one of these. */
  ripeNumRange: number[];
}
/** A page of the hybrid book; the id is that of its step. */
export interface FarmHybridizationShowRow {
  id: number;
  itemLeft: number;
  itemRight: number;
}
/** A recipe that turns crops into rare seeds. */
export interface SeedSynthesisRow {
  id: number;
  combination: ItemAmount[];
  /** 0 to 1. */
  successRatio: number;
  dropId: number;
}

/** News about the fields. */
export interface FarmNewsRow {
  id: number;
  /** A `season_type`. Those with `all` appear in any season, once in a life. */
  seasonId: number;
  /** Shown when there are no other news in its season. */
  bDefault: boolean;
  /** Shown only while this holds. */
  Condition?: string;
  /** Game days. */
  duration: number;
  /** Factor on the price of orders meanwhile. */
  priceRatio: number;
  title: string;
  desc: string;
  commentNumRange: [least: number, most: number];
}
export interface FarmNewsCommentRow {
  id: number;
  newsId: number;
  npcName: string;
  comment: string;
}

declare module '@/cfg' {
  interface Tables {
    farm_base_config_db: FarmBaseConfigRow;
    farm_field_db: FarmFieldRow;
    farm_grid_db: FarmGridRow;
    farm_grid_type_db: FarmGridTypeRow;
    farm_seed_db: FarmSeedRow;
    farm_ripe_item_db: FarmRipeItemRow;
    farm_tool_db: FarmToolRow;
    farm_level_db: FarmLevelRow;
    farm_order_db: FarmOrderRow;
    farm_npc_db: FarmNpcRow;
    farm_saying_db: FarmSayingRow;
    farm_gene_db: FarmGeneRow;
    farm_hybridization_db: FarmHybridizationRow;
    farm_hybridization_show_db: FarmHybridizationShowRow;
    seed_synthesis_db: SeedSynthesisRow;
    farm_news_db: FarmNewsRow;
    farm_news_comment_db: FarmNewsCommentRow;
  }
}
