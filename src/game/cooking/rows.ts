import type { ItemAmount } from '@/game/bag/rows';

export interface ICookBaseConfigRow {
  id: number;
  /** Game minutes that cooking a dish takes. */
  costTime: number;
  /** Number of dishes made over the roaring fire after a video. The fire turns each into two to four. */
  adFireCount: number;
  /** Seconds that the heat takes from one end of the track to the other. */
  duration: number;
}

/** A dish that the player can learn. */
export interface ICookCookbookRow {
  /** The item id of the dish. */
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** The dish appears in the cookery book when this condition holds. */
  Condition?: string;
  /** At most four different ingredients. */
  materials: ItemAmount[];
  /** Game days that the dish keeps, in spite of the name; 0 for ever. */
  qualityGuaranteeHours: number;
  /** Times that the dish has to be cooked until one button is enough for it. */
  proficiency: number;
  /** 元 that the restaurant pays for one dish. */
  sellPrice: number;
}

/** An exchange of food for another item. */
export interface FoodChangeRow {
  /** The item id of the food. */
  id: number;
  changeItemId: number;
  /** Items for one piece of food. */
  changeCount: number;
}

declare module '@/cfg' {
  interface Tables {
    i_cook_base_config_db: ICookBaseConfigRow;
    i_cook_cookbook_db: ICookCookbookRow;
    food_change: FoodChangeRow;
  }
}
