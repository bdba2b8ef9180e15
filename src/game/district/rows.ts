/** What stands in the new district, and the pages on which it is chosen. */
export const MAP_BUILD_TYPE = { none: 0, build: 1, decorate: 2, land: 3 } as const;
export type MapBuildType = (typeof MAP_BUILD_TYPE)[keyof typeof MAP_BUILD_TYPE];

/** Side of a cell of a building ground, in map units. */
export const MAP_BUILD_GRID_W = 60;

/** Links among neighbours that have a rule of their own: ids of `build_map_link_db`. */
export const MAP_BUILD_LINK = {
  id1000: 1000,
  id1001: 1001,
  id1003: 1003,
  id1004: 1004,
  id1005: 1005,
  id1006: 1006,
  id1007: 1007,
  id9999: 9999,
} as const;
/** What `getDataParam` reads of such a row. */
export const LINK_PARAM = { flow: 1, sellSpeed: 2, price: 3, count: 4, dis: 5 } as const;
export type LinkParam = (typeof LINK_PARAM)[keyof typeof LINK_PARAM];

/** Cells of a building ground. */
export type Cells = readonly [columns: number, rows: number];
export type Cost = readonly [itemId: number, amount: number];

/** A business at one of its levels. What is the same at all of them is read from level 1. */
export interface BuildMapBuildRow {
  id: number;
  buildId: number;
  lv: number;
  name: string;
  /** Its picture at this level. */
  texture: string;
  signType: number;
  icon: string;
  iconHead: string;
  /** Stands for its name over its shelf. */
  supplyName: string;
  prosperous: number;
  /** 元 and things, to build it or to bring it to this level. */
  costCoin: number;
  materialItems: readonly Cost[];
  /** 元 that this level brings in an ordinary day, while its shelves are full. */
  income: number;
  /** Game hours. */
  buildTime: number;
  /** 元 and game hours to take it down from this level. */
  removeCost: number;
  removeTime: number;
  /** Goods that fit its shelves. */
  shelf: number;

  description: string;
  /** Id of `build_map_build_type_name_db`. */
  theme: number;
  /** Name of the thing on the map. */
  prefab: string;
  /** How far the district must have come. */
  unlockProsperous: number;
  areaSize: Cells;
  linkID: readonly number[];
  /** Whose neighbour it likes to be: other `buildId`. */
  paire: readonly number[];
  /** What its keeper says, and what can be done there. */
  storyID: number;
  optionIds: readonly number[];
  /** Heard in its queue. */
  guests: readonly string[];
}

/** Something pretty for the new district. Its id is that of the item that is put up. */
export interface BuildMapDecorateRow {
  id: number;
  name: string;
  des: string;
  icon: string;
  prefab: string;
  /** Id of `build_map_decorate_type_name_db`. */
  type: number;
  prosperous: number;
  /** The one link that it brings to shops near by; 0 for none. */
  linkID: number;
  size: Cells;
  bCanInteractive?: boolean;
}

/** What neighbours do to each other, in percent. */
export interface BuildMapLinkRow {
  id: number;
  name: string;
  icon: string;
  /** What has to be near, in a few words. */
  des: string;
  /** Every shop whose row lists it has it as soon as it has a neighbour. */
  bDefaultOwn?: boolean;
  /** Flow by day and in the evening, where the hour decides. */
  param1?: number;
  param2?: number;
  flow?: number;
  sellSpeed?: number;
  price?: number;
  /** More decorations than these are needed. */
  count?: number;
  /** Free cells that may lie between. */
  dis: number;
  /** Links with which it can't be had: the one that came first stays. */
  mutex?: readonly number[];
}

export interface BuildMapTypeNameRow {
  id: number;
  name: string;
}

/** Something that a shop sells. */
export interface BuildMapCommodityRow {
  id: number;
  buildId: number;
  /** Of the shop, from which on it can be sold. */
  level: number;
  name: string;
  des: string;
  icon: string;
  /** What it is, one of `GOODS_TYPE`. */
  type: number;
  /** 元 for one, before what neighbours and strategies add. */
  income: number;
  /** Game minutes until one is sold, on a corner that nothing speaks for or against. */
  minutes: number;
  /** Things for one of it. */
  materialItems: readonly Cost[];
}
/** 元 for which 小兰 brings one of it to the shop's back door. */
export interface BuildMapSupplyRow {
  /** The item. */
  id: number;
  price: number;
}

type Effect = 'flow' | 'sellSpeed' | 'price';
/** A strategy for a day. */
export interface BuildMapMarketRow {
  id: number;
  name: string;
  icon: string;
  /** Every letter n stands for `param1`, every m for `param2`: no other Latin n or m in it. */
  des: string;
  /** Percent, and of what. */
  param1: number;
  effect1: Effect;
  param2: number;
  effect2?: Effect;
  /** Paid with money; the others with a video. */
  free: boolean;
  weight: number;
  /** Kinds of shops that have to be there, and types of goods that have to lie on some shelf. */
  unlockBuildId: readonly number[];
  unlockCommodityType: readonly number[];
}

export interface BuildMapConfigRow {
  id: number;
  /** Game minutes that a coupon saves. */
  hasten: number;
  /** Base tasks: so much money in so many days, and the same without a hurry. */
  limitTaskId: number;
  outTimeTaskId: number;
  limitDay: number;
  taskNeedCount: number;
  /** Steps of the story: with the first the district opens, during the second 洪经理 is away. */
  openTaskId: number;
  agencyAwayTaskId: number;
}

/** From this prosperity on so many walkers come in a minute. */
export interface BuildMapWalkersRow {
  id: number;
  prosperous: number;
  walkerCount: number;
}
/** A visitor of the district. */
export interface PedestrainNewMapRow {
  id: number;
  /** His figure. */
  spineId: string;
  /** Names of path points; he comes at the first, and is gone at the last. */
  pathPoints: readonly string[];
  /** May get into a quarrel. */
  fight: boolean;
  /** Heard when he passes, at most 16 signs. */
  says: readonly string[];
}

/** What an event changes: guests, money in the tills, or something for the bag. */
export const MAP_EVENT_EFFECT_TYPE = { flow: 1, income: 2, items: 4 } as const;
/** What an answer asks for: nothing, `itemNeed`, or to go there and step in. */
export const MAP_EVENT_OPTION = { free: 1, items: 2, fight: 3 } as const;

type Two = 1 | 2;
/** Two good ends and two bad ones, from which both answers draw. */
type Ends = {
  /** Of answer k: how likely are good end 1, good end 2, bad end 1, bad end 2. */
  [K in Two as `weight${K}`]: readonly [good1: number, good2: number, bad1: number, bad2: number];
} & {
  /** One of `MAP_EVENT_EFFECT_TYPE`. */
  [K in Two as `goodRewardType${K}` | `badPunishType${K}`]: number;
} & {
  /** Theme of the shops that feel it; 0: all. */
  [K in Two as `goodEffectBuildType${K}` | `badEffectBuildType${K}`]: number;
} & {
  /** Percent. */
  [K in Two as `goodParma${K}` | `badParma${K}`]: number;
} & {
  /** What happened, and what it does: its first letter n stands for the percent. */
  [K in Two as `goodDesc${K}` | `goodEffectDesc${K}` | `badDes${K}` | `badEffectDesc${K}`]: string;
} & {
  [K in Two as `goodPhoto${K}` | `badPhoto${K}`]: string;
} & {
  [K in Two as `itemReward${K}`]: readonly Cost[];
} & {
  /** 2: making up for this bad end returns what it had cost. */
  [K in Two as `eliminateEffect${K}`]: number;
};
/** Something that happens in the new district, and what the player can say to it. */
export type BuildMapEnvironRow = Ends & {
  id: number;
  name: string;
  /** What it is about. */
  icon: string;
  /** Of each round one waits for the player at a time. */
  refreshRound: number;
  refreshWeight: number;
  /** Hours for which it waits. */
  duration: number;
  eventDesc: string;
  eventPhoto: string;
  /** 2: its page shows what is to be handed in; 3: its picture. */
  compose: 2 | 3;
  /** 1: a chance, 2: trouble. */
  typeTip: Two;
  itemNeed: readonly Cost[];
  /** A video brings `itemNeed`, and answers with the first answer. */
  bAdGetItems: boolean;
  option1: string;
  option2: string;
  /** Of `MAP_EVENT_OPTION`. */
  option1Effect: number;
  option2Effect: number;
  /** When nobody came. */
  bypassType: number;
  bypassBuildType: number;
  bypassParma: number;
  bypassDesc: string;
  bypassEffectDesc: string;
};
export interface BuildMapEventConfigRow {
  id: number;
  /** Days until something new happens. */
  refreshFrequency: number;
  /** Path points; at the first one they fight. */
  fightEventPoints: readonly string[];
}

/** A line before a fight. */
export interface EventFightPreDialogueRow {
  id: number;
  templateId: number;
  bFirst: boolean;
  /** Seconds before it is said. */
  delay: number;
  /** 1: the left one says it, 2: the right one. */
  playerPos: Two;
  dialogue: string;
  /** 0: they have said everything. */
  nextId: number;
}
/** Heard out of the cloud; `type` is one of `E_MAP_EVENT_FIGHTING_DIALOGUE_TYPE`. */
export interface EventFightingDialogueRow {
  id: number;
  type: number;
  dialogue: string;
}
/** What the player says to it: `type` 1 eggs them on, 2 stops them. */
export interface EventFightingSelfdialogueRow {
  id: number;
  type: Two;
  dialogue: string;
}

declare module '@/cfg' {
  interface Tables {
    build_map_environ_db: BuildMapEnvironRow;
    build_map_event_config_db: BuildMapEventConfigRow;
    event_fight_pre_dialogue_db: EventFightPreDialogueRow;
    event_fighting_dialogue_db: EventFightingDialogueRow;
    event_fighting_selfdialogue_db: EventFightingSelfdialogueRow;
    build_map_commodity_db: BuildMapCommodityRow;
    build_map_config_db: BuildMapConfigRow;
    build_map_market_db: BuildMapMarketRow;
    build_map_supply_db: BuildMapSupplyRow;
    build_map_walkers: BuildMapWalkersRow;
    pedestrain_new_map_db: PedestrainNewMapRow;
    build_map_build_db: BuildMapBuildRow;
    build_map_build_type_name_db: BuildMapTypeNameRow;
    build_map_decorate_db: BuildMapDecorateRow;
    build_map_decorate_type_name_db: BuildMapTypeNameRow;
    build_map_link_db: BuildMapLinkRow;
  }
}
