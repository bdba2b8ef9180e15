export type Weather = 'BIG_RAIN' | 'SMALL_RAIN' | 'BIG_SNOW' | 'SMALL_SNOW' | 'SUNNY' | 'OVERCAST';

/** Three hours of one day of the year. */
export interface WeatherRow {
  id: number;
  month: number;
  day: number;
  /** Begins at. */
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
  /** How often a day one tree gives something. */
  dailyDropCount: number;
  /** Chance from 0 to 1 that a shake gives something, right after it gave something; each shake for nothing adds `addRatio`. */
  baseRatio: number;
  addRatio: number;
  /** What a shake does to fullness. */
  fullNum: number;
}
export interface TreeRow {
  /** Number of the tree on the map. */
  id: number;
  /** Its drawing: the number of a `TreeNN`. */
  look: number;
  dropItems: [itemId: number, weight: number][];
}
export interface TreeDropRow {
  /** What falls. */
  id: number;
  name: string;
  /** 0 as many as fall. */
  dailyLimitCount: number;
  /** No more falls when the player has so many of the first of `item`; 0 no end. */
  maxAmount: number;
  item: number[];
  /** A cat falls, not a thing. */
  catId: number;
}
/** What a tree holds back until a task looks for it. */
export interface TreeDropTaskRow {
  /** The tree. */
  id: number;
  taskId: number;
  itemId: number;
}
export interface TreeItemRow {
  id: number;
  name: string;
  /** Game days, whatever the column is called. */
  qualityGuaranteeHour: number;
}
export interface TreeMakeItemRow {
  /** What is made. */
  id: number;
  partItems: [itemId: number, amount: number][];
  /** Words for counting the parts and the whole. */
  beMakeUnit: string;
  unit: string;
}

declare module '@/cfg' {
  interface Tables {
    weather_db: WeatherRow;
    weather_effect_db: WeatherEffectRow;
    /** This table's name really ends twice. */
    tree_base_config_db_db: TreeBaseConfigRow;
    tree_db: TreeRow;
    tree_drop_db: TreeDropRow;
    tree_drop_task_db: TreeDropTaskRow;
    tree_item_db: TreeItemRow;
    tree_make_item_db: TreeMakeItemRow;
  }
}
