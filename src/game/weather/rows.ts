export type Weather = 'BIG_RAIN' | 'SMALL_RAIN' | 'BIG_SNOW' | 'SMALL_SNOW' | 'SUNNY' | 'OVERCAST';

/** The weather for three hours of one day of the year. */
export interface WeatherRow {
  id: number;
  month: number;
  day: number;
  /** Hour at which it begins. */
  hour: number;
  weather: Weather;
  /** ℃ */
  temp: number;
}
export interface WeatherEffectRow {
  id: Weather;
  /** An `anim_node_db` id. */
  effect: string;
}

export interface TreeBaseConfigRow {
  id: number;
  /** Least and most trees with a mushroom a day. */
  mushroomNum: [number, number];
  /** How often a day a tree drops something. */
  dailyDropCount: number;
  /** `baseRatio`: chance from 0 to 1 that a shake drops something. `addRatio`: added after each shake that drops nothing. */
  baseRatio: number;
  addRatio: number;
  /** Change of fullness by a shake. */
  fullNum: number;
}
export interface TreeRow {
  /** Number of the tree on the map. */
  id: number;
  /** Number of its picture, `TreeNN`. */
  look: number;
  dropItems: [itemId: number, weight: number][];
}
export interface TreeDropRow {
  /** The item that falls. */
  id: number;
  name: string;
  /** How many may fall in a day; 0 for no limit. */
  dailyLimitCount: number;
  /** None falls while the player has this many of the first item in `item`; 0 for no limit. */
  maxAmount: number;
  item: number[];
  /** The cat that falls in place of an item; 0 for none. */
  catId: number;
}
/** An item that a tree drops only while a task asks for it. */
export interface TreeDropTaskRow {
  /** The tree. */
  id: number;
  taskId: number;
  itemId: number;
}
export interface TreeItemRow {
  id: number;
  name: string;
  /** Game days, in spite of the column's name. */
  qualityGuaranteeHour: number;
}
export interface TreeMakeItemRow {
  /** The item that is made. */
  id: number;
  partItems: [itemId: number, amount: number][];
  /** Measure words for the parts, and for the item that is made. */
  beMakeUnit: string;
  unit: string;
}

declare module '@/cfg' {
  interface Tables {
    weather_db: WeatherRow;
    weather_effect_db: WeatherEffectRow;
    /** The name of this table really ends in `_db_db`. */
    tree_base_config_db_db: TreeBaseConfigRow;
    tree_db: TreeRow;
    tree_drop_db: TreeDropRow;
    tree_drop_task_db: TreeDropTaskRow;
    tree_item_db: TreeItemRow;
    tree_make_item_db: TreeMakeItemRow;
  }
}
