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
/** Who buys fish. */
export interface SeaFoodMarketRow {
  id: number;
  willBuyFishIds: number[];
  /** 元 a kilogram, by the fish; others bring half. */
  prices: Record<number, number>;
}

declare module '@/cfg' {
  interface Tables {
    fishing_waters_db: FishingWatersRow;
    finshing_rod_db: FinshingRodRow;
    fish_bait_db: FishBaitRow;
    weather_for_fishing_db: WeatherForFishingRow;
    fish_pool_db: FishPoolRow;
    fish_db: FishRow;
    sea_food_market: SeaFoodMarketRow;
  }
}
