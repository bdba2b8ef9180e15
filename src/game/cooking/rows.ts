import type { ItemAmount } from '@/game/bag/rows';

/** The only row has the id 1. */
export interface ICookBaseConfigRow {
  id: number;
  /** Game minutes that a dish takes. */
  costTime: number;
  /** Dishes for which a video lets the fire roar. */
  adFireCount: number;
  /** Seconds in which the heat runs from one end of the track to the other. */
  duration: number;
}

/** A dish that one can learn. */
export interface ICookCookbookRow {
  /** The dish itself, an item. */
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** A dish is unknown until this holds. */
  Condition?: string;
  /** Up to four, each thing once. */
  materials: ItemAmount[];
  /** Game days that the dish keeps; 0 for ever. */
  qualityGuaranteeHours: number;
  /** Dishes after which the hands know it by themselves. */
  proficiency: number;
  /** 元 that the restaurant pays for one. */
  sellPrice: number;
}

/** What somebody takes in exchange for food. */
export interface FoodChangeRow {
  /** The food, an item. */
  id: number;
  changeItemId: number;
  /** For each piece of food. */
  changeCount: number;
}

declare module '@/cfg' {
  interface Tables {
    i_cook_base_config_db: ICookBaseConfigRow;
    i_cook_cookbook_db: ICookCookbookRow;
    food_change: FoodChangeRow;
  }
}
