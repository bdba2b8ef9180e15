import type { ItemAmount } from '@/game/bag/rows';

/** Something that is sold as it is. Pancakes are made to order out of `breakfast_cake_material_db`. */
export interface BreakfastFoodRow {
  id: number;
  /** 1 drink, 2 steamed bun, 4 from the grill. At most nine of each: their list does not scroll. */
  type: 1 | 2 | 4;
  name: string;
  /** The recipe that one must know. */
  menuId: number;
  /** For one portion; the first is what it is made of. A drink takes one of each. */
  materials: ItemAmount[];
  /** Seconds that somebody waits for it. */
  waitTime: number;
  /** On the list, on its button, in somebody's wish, and at the stall: while it cooks and when it is ready. */
  menuIcon: string;
  icon: string;
  needIcon: string;
  makeIcon: string;
  finishIcon: string;
  /** What is left of it when the stall closes goes into the bag as this. */
  leftoverItemId?: number;
}

/** What goes onto a pancake. The id is that of the item. */
export interface BreakfastCakeMaterialRow {
  id: number;
  /** 1 batter, 2 egg, 3 filling, 4 sauce, 5 meat. At the stall there is room for 1, 1, 2, 2 and 3 of them. */
  type: 1 | 2 | 3 | 4 | 5;
  name: string;
  /** In its box. */
  icon: string;
  /** In the picture of a finished pancake, 50 × 50. */
  finishIcon?: string;
  /** Spread on the griddle. */
  layerIcon: string;
  /** What lies higher is drawn later; the folded top is 4. */
  index: number;
}

/** What the wholesaler brings in the morning. */
export interface BreakfastMaterialRow {
  /** The item. */
  id: number;
  /** 元 for one. */
  price: number;
  /** 元 that the street pays for one in a finished breakfast, on an ordinary day and before any markup. */
  street: number;
  /** How many are enough for a morning. */
  aMorning: number;
  /** The recipe that the player must know; 0 for none. */
  menuId: number;
}

/** A regular of the street. */
export interface BreakfastCustomerRow {
  /** His figure in `spine_db`. */
  id: string;
  /** Weights of his wishes: for each food on offer, for a pancake, and for what he likes best. */
  allFoodFavoriteWeight: number;
  cakeWeight: number;
  favorites: [foodId: number, weight: number][];
  /** Walking past, after waiting in vain, and with breakfast in his hand. */
  descPool1: string[];
  descPool2: string[];
  descPool3: string[];
  /** Plot task that opens after any of his stories; 0 none. */
  taskId: number;
  /** Told one after the other, each once he has been served so often. With a recipe he teaches it. */
  stories: [storyId: number, services: number, menuId: number][];
}

export interface BreakfastPriceIncreaseRow {
  id: number;
  /** Percent above the market price. */
  increaseValue: number;
  /** Percent of the passers-by who stop for it. */
  buyRatio: number;
}

export interface BreakfastBaseConfigRow {
  id: number;
  /** Hours of the game. */
  openTimes: [from: number, to: number];
  /** What is told at the first visit, and the recipe that it teaches. */
  firstStoryId: number;
  firstMenuIds: number[];
  /** A basket of materials that comes with it. */
  firstMaterials: ItemAmount[];
}

declare module '@/cfg' {
  interface Tables {
    breakfast_food_db: BreakfastFoodRow;
    breakfast_cake_material_db: BreakfastCakeMaterialRow;
    breakfast_material_db: BreakfastMaterialRow;
    breakfast_customer_db: BreakfastCustomerRow;
    breakfast_price_increase_db: BreakfastPriceIncreaseRow;
    breakfast_base_config_db: BreakfastBaseConfigRow;
  }
}
