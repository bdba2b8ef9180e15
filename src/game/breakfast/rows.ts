import type { ItemAmount } from '@/game/bag/rows';

/** A food sold as it is. Pancakes are made to order from `breakfast_cake_material_db`. */
export interface BreakfastFoodRow {
  id: number;
  /** 1 drink, 2 steamed bun, 4 grilled food. At most nine of each, because their list doesn't scroll. */
  type: 1 | 2 | 4;
  name: string;
  /** The recipe that the player must know. */
  menuId: number;
  /** For one portion; the first is the main material. A drink takes one of each. */
  materials: ItemAmount[];
  /** Seconds that a customer waits for it. */
  waitTime: number;
  /** Pictures: on the list of foods, on its cooking button, in a customer's order, while it cooks, and when it is ready. */
  menuIcon: string;
  icon: string;
  needIcon: string;
  makeIcon: string;
  finishIcon: string;
  /** The item that an unsold portion becomes in the bag when the stall closes. */
  leftoverItemId?: number;
}

/** A material for pancakes. The id is that of the item. */
export interface BreakfastCakeMaterialRow {
  id: number;
  /** 1 batter, 2 egg, 3 filling, 4 sauce, 5 meat. The stall has boxes for 1, 1, 2, 2 and 3 of them. */
  type: 1 | 2 | 3 | 4 | 5;
  name: string;
  /** Picture of its box. */
  icon: string;
  /** Its part in the picture of a finished pancake, 50 × 50. */
  finishIcon?: string;
  /** Picture of it spread on the griddle. */
  layerIcon: string;
  /** Drawing order in a pancake; higher ones lie on top. The folded top is 4. */
  index: number;
}

/** A material that the player can buy for the stall. */
export interface BreakfastMaterialRow {
  /** The id of the item. */
  id: number;
  /** 元 for one. */
  price: number;
  /** 元 that customers pay for one in a finished breakfast, on an average day and before any markup. */
  street: number;
  /** Amount that is enough for a morning. */
  aMorning: number;
  /** The recipe that the player must know; 0 for none. */
  menuId: number;
}

/** A regular customer. */
export interface BreakfastCustomerRow {
  /** Their figure in `spine_db`. */
  id: string;
  /** Weights in the draw of their orders: for each food on offer, for a pancake, and extra for favourite foods. */
  allFoodFavoriteWeight: number;
  cakeWeight: number;
  favorites: [foodId: number, weight: number][];
  /** Lines of the customer: when they walk past, when they have waited in vain, and when they got their breakfast. */
  descPool1: string[];
  descPool2: string[];
  descPool3: string[];
  /** Series of steps (`mgrPlot`) that opens after any of their stories; 0 for none. */
  taskId: number;
  /** Stories in the order they are told, each once the customer was served `services` times. `menuId`: recipe that it teaches; 0 for none. */
  stories: [storyId: number, services: number, menuId: number][];
}

export interface BreakfastPriceIncreaseRow {
  id: number;
  /** Percent above the market price. */
  increaseValue: number;
  /** Percent of the passers-by who stop. */
  buyRatio: number;
}

export interface BreakfastBaseConfigRow {
  id: number;
  /** Game hours. */
  openTimes: [from: number, to: number];
  /** The story of the first visit, and the recipes that it teaches. */
  firstStoryId: number;
  firstMenuIds: number[];
  /** Materials given with those recipes. */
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
