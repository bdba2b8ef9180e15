import type { Weather } from '@/game/weather/rows';

/** `ADD`: the parameter is added; `PERCENT`: a part of it more, or less below 0. */
export const FISH_BAIT_BUFF_TYPE = { ADD: 1, PERCENT: 2 } as const;
interface Tackle {
  /** The item. */
  id: number;
  buffType: (typeof FISH_BAIT_BUFF_TYPE)[keyof typeof FISH_BAIT_BUFF_TYPE];
  buffParam: number;
}
/** The strongest that the player has is used. Its buff changes how long a bite can be struck. */
export interface FinshingRodRow extends Tackle {
  /** 1 to 3: some fish break a thin rod. */
  strength: number;
}
/** In the order in which they are used up. The buff changes how long it takes until a fish has found the hook. */
export type FishBaitRow = Tackle;

/** Where one may fish; the spots on the map have the same numbers. */
export interface FishingWatersRow {
  id: number;
  name: string;
  /** Open when it holds. */
  condition: string;
  unlockStoryId: number;
  lockStoryId: number;
  fishPoolId: number;
  /** Where one stands, from the spot's own place. */
  stand: [x: number, y: number];
  /** 1: the water lies to the right, −1: to the left. */
  side: 1 | -1;
}
export interface FishPoolRow {
  id: number;
  pool: number;
  fishId: number;
  weight: number;
}
export interface WeatherForFishingRow {
  id: Weather;
  /** Seconds until a fish has found the hook. */
  baseDuration: [least: number, most: number];
}

/** What the water holds. */
export interface FishRow {
  /** The item. */
  id: number;
  name: string;
  desc: string;
  /** For the book of fish. */
  habit: string;
  icon: string;
  /** The picture that hangs from the rod. */
  fishPrefab: string;
  /** Old boots bite too. */
  bFish: boolean;
  /** kg */
  weightRange: [least: number, most: number];
  /** Heavier ones have to be tired out. */
  specialOpeForWeight: number;
  /** Chance that the first bite is a real one, and what each further bite adds to it. */
  baseRatio: number;
  addRatio: number;
  /** Seconds in which it can be struck. */
  eatDuration: [least: number, most: number];
  /** Days of the year, and hours of the day. */
  dayOfYears: [first: number, last: number];
  hoursOfDay: [from: number, to: number][];
  consumeDurability: number;
  /** Of the rod that brings it up. */
  strength: number;
  /** Game days that it keeps; 7 when left out. */
  guarantee?: number;
}
/** A fish buyer. */
export interface SeaFoodMarketRow {
  id: number;
  willBuyFishIds: number[];
  /** 元 a kilogram, by the fish; others bring half. */
  prices: Record<number, number>;
}

export const GO_SEA_CREATURE_MOVE_TYPE = {
  /** Turns its head to where it goes; drawn looking up. */
  normal: 'normal',
  /** Goes sideways, and never stands on its head. */
  horizontal: 'horizontal',
  /** Only looks to the left or to the right; drawn looking to the left. */
  flip: 'flip',
} as const;
export const GO_SEA_CREATURE_CATCH_TYPE = {
  /** One grasp is enough. */
  normal: 'normal',
  /** Darts about, and has to be tapped. */
  move: 'move',
  /** Sits tight: the hand has to come at the right moment. */
  progress: 'progress',
} as const;
export const GO_SEA_CREATURE_TYPE = { bei_ke: 'bei_ke', cheng_zi: 'cheng_zi', dian_shui_mu: 'dian_shui_mu', he_tun: 'he_tun' } as const;
export type MoveType = keyof typeof GO_SEA_CREATURE_MOVE_TYPE;
type Span = [least: number, most: number];

/** A creature of the beach at low tide. Each is an item of the bag as well. */
export interface GoSeaCreatureRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  itemType: number;
  attributionType: number;
  access: string;
  /** 元 for one. */
  sellPrice: number;
  /** Its figure. */
  prefab: string;
  /** Lies there and does nothing. */
  bPicture?: boolean;
  /** Under the sand: only its spout of water is seen. */
  bHide?: boolean;
  bMove?: boolean;
  /** Stays where it lives; others have the whole beach. */
  blimitMove?: boolean;
  /** Seconds between two moves. */
  moveIntervalRange: Span;
  /** Map units a second; the second one once it has been touched. */
  moveSpeed: number;
  quickMoveSpeed: number;
  moveAnim?: string;
  moveType: MoveType;
  catchType: keyof typeof GO_SEA_CREATURE_CATCH_TYPE;
  creatureType?: keyof typeof GO_SEA_CREATURE_TYPE;
  /** How the role catches it; with its spade when left out. */
  getAnim?: string;
  /** Seen from nearby: on what it sits, how large it is, how quickly it moves, and where a shell lies. */
  circleIcon: string;
  checkSpineScale: number;
  spineTimeScale?: number;
  shifting?: [x: number, y: number];
  /** Touches until it gives up. */
  catchCount: number;
  /** Degrees a second. */
  pointerSpeed: number;
}
/** Where they live. */
export interface GoSeaAreaRow {
  id: number;
  pathPoint: string;
  width: number;
  height: number;
  creatureAmountRange: Span;
  creatureWeights: [creatureId: number, weight: number][];
  /** In a pool: nobody is seen, only the rings on the water. */
  bPool?: boolean;
}
/** A reward for regular visits. */
export interface GoSeaRewardRow {
  id: number;
  goSeaCount: number;
  reward: [itemId: number, amount: number];
  desc: string;
}
export interface GoSeaBaseConfigRow {
  id: number;
  /** Game seconds between low and high water. */
  outingTime: number;
  /** Seconds between two small waves, and how far up the beach they run: 0 the edge of the water, 1 the last sand. */
  smallLangIntervals: Span;
  smallLangRange: Span;
  /** Seconds until the big one is seen, and from then until it breaks. */
  bigLangIntervals: Span;
  bigLangWarning: number;
  /** The creatures after a big wave: running crabs, or razor clams. */
  bigLangCreature1Weights: [creatureId: number, weight: number][];
  bigLangCreature2Weights: [creatureId: number, weight: number][];
  /** Seconds that poison, a shock or a bitten finger last. */
  abnormalTime: number;
  greatRewardId: number;
}

/** Each mussel is a thing of the bag; what lies in it shows when it is opened. */
export interface MusselRow {
  id: number;
  name: string;
  icon: string;
  /** Which of the drawn shells it is. */
  look: string;
  /** How often it lies on the stall. */
  weight: number;
  /** 元 */
  priceRange: Span;
  numWeight: [pearls: number, weight: number][];
  itemWeight: [pearlId: number, weight: number][];
  /** After so many without it, this pearl is certain. */
  needBlessingValue: number;
  blessingItem?: number;
  /** The best of all: the stall has one at last after so many that had none. */
  bTop?: boolean;
}
/** What lies in mussels; things of the bag too. */
export interface MusselItemRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** As it sits in the open shell. */
  openIcon: string;
  /** Behind it, when it is shown; and a sign on it. */
  lightBg?: string;
  tagIcon?: string;
  sellPrice: number;
  /** 1 to 5: how bright it gets before the shell opens. */
  level: number;
  /** Comes only while it holds. */
  Condition?: string;
}
/** A pearl that somebody is looking for. */
export interface MusselTaskItemRow {
  id: number;
  musselId: number;
  /** The base task under way. */
  taskId: number;
  itemId: number;
  /** Percent, the next one after each that was not in it. */
  probability: number[];
}
export interface MusselBaseConfigRow {
  id: number;
  maxRefreshCount: number;
  /** Real minutes for one more look below the counter. */
  refreshCd: number;
  /** Stalls until the best mussel is certain. */
  bestNeedCount: number;
  moonlightRecoveryDayNum: number;
  npcWords: string[];
}

/** A piece that is made of pearls. */
export interface PearlComposeItemRow {
  id: number;
  name: string;
  icon: string;
  sellPrice: number;
  /** 元 for the work. */
  composePrice: number;
  needItems: [pearlId: number, amount: number][];
  failWeight: number;
  successWeight: number;
  superSuccessWeight: number;
  /** With a lucky pearl. */
  failWeight2: number;
  successWeight2: number;
  superSuccessWeight2: number;
  failItems: [itemId: number, amount: number];
  superSuccessItems: [itemId: number, amount: number];
}

declare module '@/cfg' {
  interface Tables {
    pearl_compose_item_db: PearlComposeItemRow;
    mussel_db: MusselRow;
    mussel_item_db: MusselItemRow;
    mussel_task_item_db: MusselTaskItemRow;
    mussel_base_config_db: MusselBaseConfigRow;
    go_sea_creature_db: GoSeaCreatureRow;
    go_sea_area_db: GoSeaAreaRow;
    go_sea_reward_db: GoSeaRewardRow;
    go_sea_base_config_db: GoSeaBaseConfigRow;
    fishing_waters_db: FishingWatersRow;
    finshing_rod_db: FinshingRodRow;
    fish_bait_db: FishBaitRow;
    weather_for_fishing_db: WeatherForFishingRow;
    fish_pool_db: FishPoolRow;
    fish_db: FishRow;
    sea_food_market: SeaFoodMarketRow;
  }
}
