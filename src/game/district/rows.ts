/** Kinds of things on the grounds of the new district. Shops and ornaments each have a page in the drawer of the building screen. */
export const MAP_BUILD_TYPE = { none: 0, build: 1, decorate: 2, land: 3 } as const;
export type MapBuildType = (typeof MAP_BUILD_TYPE)[keyof typeof MAP_BUILD_TYPE];

/** Side of a cell of a building ground, in map units. */
export const MAP_BUILD_GRID_W = 60;

/** Links between neighbours that have a rule of their own: ids of `build_map_link_db`. */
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
/** Values that `getDataParam` reads from a link. */
export const LINK_PARAM = { flow: 1, sellSpeed: 2, price: 3, count: 4, dis: 5 } as const;
export type LinkParam = (typeof LINK_PARAM)[keyof typeof LINK_PARAM];

/** Size on a building ground, in cells. */
export type Cells = readonly [columns: number, rows: number];
export type Cost = readonly [itemId: number, amount: number];

/** A shop at one of its levels. Fields that are the same at all levels are read from level 1. */
export interface BuildMapBuildRow {
  id: number;
  buildId: number;
  lv: number;
  name: string;
  texture: string;
  signType: number;
  icon: string;
  iconHead: string;
  /** Picture of the shop's name, shown over the shelf. */
  supplyName: string;
  prosperous: number;
  /** Price of this level: 元 and materials. */
  costCoin: number;
  materialItems: readonly Cost[];
  /** 元 that this level earns on an ordinary day with full shelves. */
  income: number;
  /** Game hours that building takes. */
  buildTime: number;
  /** 元 and game hours that it takes to tear down this level. */
  removeCost: number;
  removeTime: number;
  /** Pieces that fit on the shelves. */
  shelf: number;

  description: string;
  theme: number;
  /** Name of the shop on the map. */
  prefab: string;
  /** Prosperity of the district from which the shop can be built. */
  unlockProsperous: number;
  areaSize: Cells;
  linkID: readonly number[];
  /** Shops that are good partners: their `buildId`. */
  paire: readonly number[];
  /** The story told at the door, and the options offered there. */
  storyID: number;
  optionIds: readonly number[];
  /** Lines of customers in the queue. */
  guests: readonly string[];
}

/** An ornament for the new district. Its id is also that of the item. */
export interface BuildMapDecorateRow {
  id: number;
  name: string;
  des: string;
  icon: string;
  prefab: string;
  type: number;
  prosperous: number;
  /** Id of the link that shops near this ornament get; 0 for none. */
  linkID: number;
  size: Cells;
  bCanInteractive?: boolean;
}

/** An effect between neighbours, in percent. */
export interface BuildMapLinkRow {
  id: number;
  name: string;
  icon: string;
  /** The condition of the link, in a few words for the player. */
  des: string;
  /** Whether every shop whose row lists this link has it as soon as there is any neighbour on its ground, at any distance. */
  bDefaultOwn?: boolean;
  /** Effect on guests by day and in the evening, if it depends on the hour. */
  param1?: number;
  param2?: number;
  flow?: number;
  sellSpeed?: number;
  price?: number;
  /** The link needs more ornaments than this number on the ground of the shop. */
  count?: number;
  /** The most free cells between the shop and its neighbour for which the link holds. */
  dis: number;
  /** Links that can't hold at the same time. The one with the lower id stays. */
  mutex?: readonly number[];
}

export interface BuildMapTypeNameRow {
  id: number;
  name: string;
}

export interface BuildMapCommodityRow {
  id: number;
  buildId: number;
  /** Lowest level of the shop at which these goods can be sold. */
  level: number;
  name: string;
  des: string;
  icon: string;
  /** Kind of goods, one of `GOODS_TYPE`. */
  type: number;
  /** 元 for one piece, before bonuses. */
  income: number;
  /** Game minutes until one piece is sold, without bonuses. */
  minutes: number;
  /** Materials for one piece. */
  materialItems: readonly Cost[];
}
/** 元 for one piece of material that 小兰 delivers to the shop. */
export interface BuildMapSupplyRow {
  /** The item id of the material. */
  id: number;
  price: number;
}

type Effect = 'flow' | 'sellSpeed' | 'price';
/** A marketing idea, which has an effect for one day. */
export interface BuildMapMarketRow {
  id: number;
  name: string;
  icon: string;
  /** Each letter n is replaced by `param1` and each m by `param2`, so the text may not contain other ones. */
  des: string;
  /** `param1`, `param2`: percent. `effect1`, `effect2`: what they change. */
  param1: number;
  effect1: Effect;
  param2: number;
  effect2?: Effect;
  /** Whether the idea costs money. Otherwise it costs a video. */
  free: boolean;
  weight: number;
  /** Shops that must exist, and kinds of goods that must be on a shelf, for the idea to be offered. */
  unlockBuildId: readonly number[];
  unlockCommodityType: readonly number[];
}

export interface BuildMapConfigRow {
  id: number;
  /** Game minutes that a coupon saves. */
  hasten: number;
  /** Base tasks: earn `taskNeedCount` 元 within `limitDay` days, and the same without a limit. */
  limitTaskId: number;
  outTimeTaskId: number;
  limitDay: number;
  taskNeedCount: number;
  /** `openTaskId`: the step that opens the district. `agencyAwayTaskId`: the step during which 洪经理 is away. */
  openTaskId: number;
  agencyAwayTaskId: number;
}

/** Visitors that come in a minute from this prosperity on. */
export interface BuildMapWalkersRow {
  id: number;
  prosperous: number;
  walkerCount: number;
}
/** A visitor of the new district. */
export interface PedestrainNewMapRow {
  id: number;
  /** Figure of the visitor. */
  spineId: string;
  /** Names of path points on the visitor's way. Visitors appear at the first point and leave at the last. */
  pathPoints: readonly string[];
  /** Whether the visitor may get into a fight. */
  fight: boolean;
  /** Lines that the visitor says in passing, at most 16 characters each. */
  says: readonly string[];
}

/** Kinds of effects: on guests, on income, or items for the bag. */
export const MAP_EVENT_EFFECT_TYPE = { flow: 1, income: 2, items: 4 } as const;
/** Kinds of answers: free, costing the items in `itemNeed`, or going there and stepping in. */
export const MAP_EVENT_OPTION = { free: 1, items: 2, fight: 3 } as const;

type Two = 1 | 2;
/** Two good and two bad results of an event. Chance picks one of these four; the player's answer only changes their weights. */
type Ends = {
  /** Weights of the four results after answer K. */
  [K in Two as `weight${K}`]: readonly [good1: number, good2: number, bad1: number, bad2: number];
} & {
  /** One of `MAP_EVENT_EFFECT_TYPE`. */
  [K in Two as `goodRewardType${K}` | `badPunishType${K}`]: number;
} & {
  /** Kind of shops that are affected; 0 for all. */
  [K in Two as `goodEffectBuildType${K}` | `badEffectBuildType${K}`]: number;
} & {
  /** Size of the effect in percent. */
  [K in Two as `goodParma${K}` | `badParma${K}`]: number;
} & {
  /** Texts of the result and of its effect. In the latter the first n is replaced by the percentage. */
  [K in Two as `goodDesc${K}` | `goodEffectDesc${K}` | `badDes${K}` | `badEffectDesc${K}`]: string;
} & {
  [K in Two as `goodPhoto${K}` | `badPhoto${K}`]: string;
} & {
  [K in Two as `itemReward${K}`]: readonly Cost[];
} & {
  /** 2: after this bad result the player can get back the items that they handed in. */
  [K in Two as `eliminateEffect${K}`]: number;
};
/** An event in the new district, with the two possible answers. */
export type BuildMapEnvironRow = Ends & {
  id: number;
  name: string;
  icon: string;
  /** At most one event of each round waits for the player at a time. */
  refreshRound: number;
  refreshWeight: number;
  /** Game hours until the event counts as missed. */
  duration: number;
  eventDesc: string;
  eventPhoto: string;
  /** 2: the event's page on the phone shows the items to hand in. 3: it shows a picture. */
  compose: 2 | 3;
  /** 1: good news. 2: trouble. */
  typeTip: Two;
  itemNeed: readonly Cost[];
  /** Whether the player can watch a video to get the missing items. They are then handed in as the first answer. */
  bAdGetItems: boolean;
  option1: string;
  option2: string;
  /** Each is one of `MAP_EVENT_OPTION`. */
  option1Effect: number;
  option2Effect: number;
  /** Effect and texts if the event is missed. */
  bypassType: number;
  bypassBuildType: number;
  bypassParma: number;
  bypassDesc: string;
  bypassEffectDesc: string;
};
export interface BuildMapEventConfigRow {
  id: number;
  /** Game days between two draws of new events. */
  refreshFrequency: number;
  /** Path points. The fight takes place at the first. */
  fightEventPoints: readonly string[];
}

/** A line of the quarrel before a fight. */
export interface EventFightPreDialogueRow {
  id: number;
  templateId: number;
  bFirst: boolean;
  /** Seconds before the line is said. */
  delay: number;
  /** The speaker: 1 the left fighter, 2 the right one. */
  playerPos: Two;
  dialogue: string;
  /** The next line; 0 for none. */
  nextId: number;
}
/** A shout out of the dust cloud. `type`: one of `E_MAP_EVENT_FIGHTING_DIALOGUE_TYPE`. */
export interface EventFightingDialogueRow {
  id: number;
  type: number;
  dialogue: string;
}
/** A line of the player during a fight. `type`: 1 eggs the fighters on, 2 stops them. */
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
