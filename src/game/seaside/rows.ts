import type { Weather } from '@/game/weather/rows';

/**
 * How a buff changes a value. `ADD`: adds the parameter. `PERCENT`: raises the value by this part of itself, or lowers it if the parameter is below
 * 0.
 */
export const FISH_BAIT_BUFF_TYPE = { ADD: 1, PERCENT: 2 } as const;
interface Tackle {
  /** Also the id of the item. */
  id: number;
  buffType: (typeof FISH_BAIT_BUFF_TYPE)[keyof typeof FISH_BAIT_BUFF_TYPE];
  buffParam: number;
}
/** A rod. The strongest one in the bag is used. Its buff changes how long the player can react to a bite. */
export interface FinshingRodRow extends Tackle {
  /** 1 to 3. Fish that are stronger than the rod don't bite. */
  strength: number;
}
/** Bait, used up in the order of the rows. Its buff changes how long a fish takes to find the hook. */
export type FishBaitRow = Tackle;

/** A water where the player can fish. The fishing places on the map have the same numbers. */
export interface FishingWatersRow {
  id: number;
  name: string;
  /** Condition that opens this water to the player. */
  condition: string;
  unlockStoryId: number;
  lockStoryId: number;
  fishPoolId: number;
  /** Where the player stands, counted from the fishing place. */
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

/** A fish, or something else that hangs on the hook. */
export interface FishRow {
  /** Also the id of the item. */
  id: number;
  name: string;
  desc: string;
  /** Text for the book of fish. */
  habit: string;
  icon: string;
  /** Picture that hangs from the rod. */
  fishPrefab: string;
  /** False for old boots and the like. */
  bFish: boolean;
  /** kg */
  weightRange: [least: number, most: number];
  /** kg above which the player has to tire the fish out. */
  specialOpeForWeight: number;
  /** Chance that the first bite is a real one, and what each further bite adds to this chance. */
  baseRatio: number;
  addRatio: number;
  /** Seconds in which the player can react to the bite. */
  eatDuration: [least: number, most: number];
  /** Days of the year, and hours of the day. */
  dayOfYears: [first: number, last: number];
  hoursOfDay: [from: number, to: number][];
  consumeDurability: number;
  /** Strength that the rod needs. */
  strength: number;
  /** Game days for which the fish stays fresh; 7 if missing. */
  guarantee?: number;
}
/** A fish buyer. */
export interface SeaFoodMarketRow {
  id: number;
  willBuyFishIds: number[];
  /** 元 a kilogram, by fish. A fish that isn't in `willBuyFishIds` brings half. */
  prices: Record<number, number>;
}

export const GO_SEA_CREATURE_MOVE_TYPE = {
  /** The creature turns its head to where it goes. Its picture looks up. */
  normal: 'normal',
  /** The creature goes sideways, and is never upside down. */
  horizontal: 'horizontal',
  /** The creature turns only to the left or to the right. Its picture looks to the left. */
  flip: 'flip',
} as const;
export const GO_SEA_CREATURE_CATCH_TYPE = {
  /** Caught with one grasp. */
  normal: 'normal',
  /** Darts about and has to be tapped. */
  move: 'move',
  /** Sits still: the player has to press while the pointer is in the green part. */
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
  /** 元 for one creature. */
  sellPrice: number;
  /** Name of the creature's figure. */
  prefab: string;
  /** Whether the creature only lies there and does nothing. */
  bPicture?: boolean;
  /** Whether the creature is under the sand, so that only its spout of water is seen. */
  bHide?: boolean;
  bMove?: boolean;
  /** Whether the creature stays in its area; others have the whole beach. */
  blimitMove?: boolean;
  /** Seconds between two moves. */
  moveIntervalRange: Span;
  /** Map units a second. `quickMoveSpeed`: after the player has touched the creature. */
  moveSpeed: number;
  quickMoveSpeed: number;
  moveAnim?: string;
  moveType: MoveType;
  catchType: keyof typeof GO_SEA_CREATURE_CATCH_TYPE;
  creatureType?: keyof typeof GO_SEA_CREATURE_TYPE;
  /** The player's animation for catching the creature. If missing, the player digs with the spade. */
  getAnim?: string;
  /** For the view from nearby: picture of the ground, scale of the figure, speed of its animation, and place of a shell. */
  circleIcon: string;
  checkSpineScale: number;
  spineTimeScale?: number;
  shifting?: [x: number, y: number];
  /** Touches after which the creature is caught. */
  catchCount: number;
  /** Speed of the pointer in degrees a second. */
  pointerSpeed: number;
}
/** An area of the beach where creatures live. */
export interface GoSeaAreaRow {
  id: number;
  pathPoint: string;
  width: number;
  height: number;
  creatureAmountRange: Span;
  creatureWeights: [creatureId: number, weight: number][];
  /** Whether the area is a pool. The creatures in a pool are hidden, and only rings on the water are seen. */
  bPool?: boolean;
}
/** A reward for a number of outings. */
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
  /** `bigLangIntervals`: seconds until a big wave is in sight. `bigLangWarning`: seconds from then until the wave breaks. */
  bigLangIntervals: Span;
  bigLangWarning: number;
  /** The creatures after a big wave: running crabs, or razor clams. */
  bigLangCreature1Weights: [creatureId: number, weight: number][];
  bigLangCreature2Weights: [creatureId: number, weight: number][];
  /** Seconds that poison, a shock or a bitten finger last. */
  abnormalTime: number;
  greatRewardId: number;
}

/** A mussel, which is an item too. Its pearls show when it is opened. */
export interface MusselRow {
  id: number;
  name: string;
  icon: string;
  /** Part of the names of the mussel's pictures. */
  look: string;
  /** Weight in the draw of mussels for the stall. */
  weight: number;
  /** 元 */
  priceRange: Span;
  numWeight: [pearls: number, weight: number][];
  itemWeight: [pearlId: number, weight: number][];
  /** After this many openings without it, the pearl `blessingItem` is certain. */
  needBlessingValue: number;
  blessingItem?: number;
  /** Whether this is the best kind of mussel. It is certain to be on sale after enough stalls without one. */
  bTop?: boolean;
}
/** A pearl or another find from a mussel; an item, too. */
export interface MusselItemRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** Picture of the pearl in the open shell. */
  openIcon: string;
  /** Light behind the pearl when it is shown, and a sign on it. */
  lightBg?: string;
  tagIcon?: string;
  sellPrice: number;
  /** 1 to 5: stages of light before the shell opens. */
  level: number;
  /** Condition for finding the pearl. */
  Condition?: string;
}
/** A pearl that a task asks for. */
export interface MusselTaskItemRow {
  id: number;
  musselId: number;
  /** The base task, which must be under way. */
  taskId: number;
  itemId: number;
  /** Chance in percent that the first mussel holds the pearl, then the second one if the first had none, and so on. */
  probability: number[];
}
export interface MusselBaseConfigRow {
  id: number;
  maxRefreshCount: number;
  /** Real minutes until the player gets another refresh of the stall. */
  refreshCd: number;
  /** Stalls after which the best mussel is certain. */
  bestNeedCount: number;
  moonlightRecoveryDayNum: number;
  npcWords: string[];
}

/** A piece of jewellery made of pearls. */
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
  /** Weights with a lucky pearl. */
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
