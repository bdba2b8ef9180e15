import type { PortraitFace } from '#art/people/portraits';
import type { ItemAmount } from '@/game/bag/rows';
import type { operate_type } from './codes';

/** What can be done to a field with a thing in one's hand. */
export type FarmOperation = Exclude<keyof typeof operate_type, 'none'>;

/** The only row has the id 1. */
export interface FarmBaseConfigRow {
  id: number;
  /** 元. */
  greenhousePrice: number;
  /** Orders that can be exchanged for others, each day. */
  originOrderRefreshCount: number;
  /** Takes genes out of plants, and strange ones out again. */
  extractGeneItemId: number;
  /** When the farm bar has a place for genes. */
  showGeneCondition: string;
  /** The first plot task of the hybrid notice book. */
  bookBeginTask: number;
}
export interface FarmFieldRow {
  id: number;
  name: string;
}
/** A bed of a field; its things on the map carry the same id. */
export interface FarmGridRow {
  id: number;
  fieldId: number;
  /** 1 to 12 in its field. */
  gridId: number;
  /** The soil with which it begins: `farm_grid_type_db`; 1 when left out. */
  type?: number;
  /** Farm level. */
  buyNeedLevel: number;
  /** 元. */
  price: number;
}
export interface FarmGridTypeRow {
  id: number;
  name: string;
  /** Pictures of soil that lies fallow, that has been turned, and that is dry. */
  iconBefore: string;
  iconLater: string;
  iconDry: string;
  /** 元 for a bed. */
  transformCost: number;
  /** Game hours between two chances for something to go wrong. */
  triggerDuration: number;
  /** That chance, 0 to 1. */
  beBadRatio: number;
  /** How much of it is drought, and how much are pests. */
  badWeight: [dry: number, pest: number];
}

/** By the seed's item. */
export interface FarmSeedRow {
  id: number;
  name: string;
  /** What 谷技术员 calls it. */
  petName: string;
  icon: string;
  nameIcon: string;
  /** 元 for one. */
  price: number;
  /** Farm level. */
  buyNeedLevel: number;
  /** Always there without it. */
  unlockCondition?: string;
  /** `season_type` */
  canPlantSeasons: number[];
  canPlantGridTypes: number[];
  /** Game days as a bud, and until it is ripe. */
  phaseDuration1: number;
  phaseDuration2: number;
  /** What the plant looks like: names of its figure's animations. */
  budAnim: string;
  mediumAnim: string;
  witheredAnim: string;
  ripeItemId: number;
  /** Pieces of a harvest. */
  ripeNumRange: [least: number, most: number];
  /** Special ones of a harvest, once the river has risen; before there is one. */
  specialRipeNumRange: [least: number, most: number];
  /** Experience of a harvest: of the farm, and later of rebuilding. */
  ripeAddExp: number;
  ripeAddExp2: number;
  /** Chance that something special ripens, 0 to 1, and what. */
  specialItemRatio?: number;
  specialItemWeight: [itemId: number, weight: number][];
}
/** By the item that is harvested. */
export interface FarmRipeItemRow {
  id: number;
  name: string;
  icon: string;
  /** 元 that an order counts for one. */
  price: number;
  ripeAnim: string;
}
/** By the tool's item. Axes, picks and shovels of other trades stand here for their motions; what they are for is nothing of the farm's. */
export interface FarmToolRow {
  id: number;
  /** Left out: it is of another trade. */
  operateType?: FarmOperation;
  name: string;
  icon: string;
  /** 元. */
  price: number;
  /** Farm level. */
  buyNeedLevel: number;
  /** Of a new one; without it nothing wears down. */
  durability?: number;
  /** What one use takes. */
  perDurability?: number;
  /** Game hours: how long water and spray work, or how much earlier a plant is ready. */
  effTime?: number;
  /** What it adds to the chance of something special, 0 to 1. */
  addSpecialRatio?: number;
  /** The role's motions with it. */
  playAnim?: string;
  walkAnim?: string;
  idleAnim?: string;
  /** Can be had for a video. */
  bAd?: boolean;
  bNotSell?: boolean;
}
export interface FarmLevelRow {
  id: number;
  /** To reach the next level; what that level brings. */
  upgradeNeedExp: number;
  rewards: ItemAmount[];
}

/** A regular customer. */
export interface FarmOrderRow {
  id: number;
  /** Farm level. */
  unlockLevel: number;
  /** Days without an order, and days that one is open. */
  orderCd: number;
  orderDuration: number;
  finishAddExp: number;
  /** What may be asked for; more of it while the condition holds. */
  orderItemIds: number[];
  Condition?: string;
  conditionItemIds?: number[];
  /** The most kinds of goods in one order; `orderItemNum`: pieces of each. */
  orderItemTypeNum: number;
  orderItemNum: [least: number, most: number];
}
export interface FarmNpcRow {
  id: number;
  name: string;
  portrait: string;
  /** Why he wants it, another reason each time: `%n` is the first crop on his list. */
  reasons: string[];
  /** Said when he gets it. */
  thanks: string;
}
/** The moments at which 谷技术员 says something, at his counter and about the crops. Overfed crops speak for themselves. */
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
  /** `%n`: what it is about, by the name that he gave it. */
  says: string;
  face: PortraitFace;
}

/** By the gene's item. */
export interface FarmGeneRow {
  id: number;
  /** Whose gene it is. */
  seedItemId: number;
  icon: string;
  nameIcon: string;
}
/** A crop, a strange gene, and what comes of it. */
export interface FarmHybridizationRow {
  id: number;
  addItemA: number;
  addItemB: number;
  ItemId: number;
  /** Percent. */
  successRatio: [least: number, most: number];
  /** One of these amounts. */
  ripeNumRange: number[];
}
/** A page of the hybrid notice book, by its plot task. */
export interface FarmHybridizationShowRow {
  id: number;
  itemLeft: number;
  itemRight: number;
}
/** Crops that become seeds of something rare. */
export interface SeedSynthesisRow {
  id: number;
  combination: ItemAmount[];
  /** 0 to 1. */
  successRatio: number;
  dropId: number;
}

/** What the paper writes about the fields. */
export interface FarmNewsRow {
  id: number;
  /** `season_type`; `all` is printed in any season, once in a life. */
  seasonId: number;
  /** Printed when its season has nothing else to tell. */
  bDefault: boolean;
  /** Printed only when it holds. */
  Condition?: string;
  /** Game days. */
  duration: number;
  /** What the farm's customers pay meanwhile, as a part of the usual price. */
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
