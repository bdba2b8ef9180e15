type Pair = [number, number];

export interface PeachGardenBaseConfigRow {
  id: number;
  /** Distances in which the detector reacts to a pile, and in which its pulse shows one. */
  detectionRadius: number;
  exposeRadius: number;
}
export interface MiningAreaRow {
  id: number;
  /** Game minutes of a visit. */
  limitTime: number;
  /** Path points at two opposite corners. */
  dividePos1: string;
  dividePos2: string;
  enterLodingId: number;
}
export interface MiningOutputRow {
  id: number;
  miningAreaId: number;
  miningLevel: number;
  oreNumWeight: Pair[];
  oreWeight: [oreId: number, weight: number][];
  /** Chance of a special find for each pile, 0–1. */
  specialRatio: number;
  specialWeights: [itemId: number, weight: number][];
}
export interface OreWeightRow {
  id: number;
  oreId: number;
  miningLevel: number;
  /** Kilograms: the least, the most, and where between them most ores lie, from −3 to 3. */
  weightRange: [least: number, most: number, centre: number];
}
/** A kind of ore. `itemId`: the item that it is in the bag. */
export interface PeachGardenOreRow {
  id: number;
  name: string;
  icon: string;
  /** Picture on the ground, where it differs from the icon. */
  mapIcon?: string;
  scaleForMap?: number;
  /** Purity in percent. */
  pureness: number;
  level: number;
  type: number;
  itemId: number;
}
/** A special find that isn't an ore. Its id is also the id of an item. */
export interface PeachGardenMiningSpecialItemRow {
  id: number;
  name: string;
  icon: string;
  mapIcon?: string;
  scaleForMap?: number;
  exp: number;
  /** Price in 元. */
  price: number;
}
export interface PeachGardenOreLevelRow {
  id: number;
  /** Hit points of a pile whose best ore has this level. */
  hp: number;
}
export interface PeachGardenOreTypeRow {
  id: number;
  name: string;
  icon: string;
  /** Colour of the light above the ground. */
  color: number;
}
export interface PeachGardenMiningLevelRow {
  id: number;
  /** Hit points that a stroke takes from a pile. */
  digSpeed: number;
  digMoveSpeed: number;
  /** Shown on the page of levels: weight of the ores in percent, and chance of special finds as a share. */
  oreWeight: number;
  digSpecialRatio: number;
  oreIds: number[];
  header: string;
  /** Experience to the next level. */
  needExp: number;
}
/** Price in 元 for a kilogram from a certain purity on. */
export interface PeachGardenPurityPriceRow {
  id: number;
  oreType: number;
  purity: number;
  price: number;
}
/** Difficulty of each scrub, by its number; 99 for all scrubs after a video that makes them easy. */
export interface PeachGardenPurifyCountRow {
  id: number;
  /** Seconds in which the soap slides from end to end. */
  duration: number;
  operateBarWidth1: number;
  operateBarWidth2: number;
}
/** Results of a scrub: 1 right, 2 nearly, 3 missed. Loss of weight in percent, and gain of purity in points. */
export interface PeachGardenPurifyResultRow {
  id: number;
  weightChange: Pair;
  purenessChange: Pair;
}
declare module '@/cfg' {
  interface Tables {
    peach_garden_base_config_db: PeachGardenBaseConfigRow;
    mining_area_db: MiningAreaRow;
    mining_output_db: MiningOutputRow;
    ore_weight_db: OreWeightRow;
    peach_garden_ore_db: PeachGardenOreRow;
    peach_garden_mining_special_item_db: PeachGardenMiningSpecialItemRow;
    peach_garden_ore_level_db: PeachGardenOreLevelRow;
    peach_garden_ore_type_db: PeachGardenOreTypeRow;
    peach_garden_mining_level_db: PeachGardenMiningLevelRow;
    peach_garden_purity_price_db: PeachGardenPurityPriceRow;
    peach_garden_purify_count_db: PeachGardenPurifyCountRow;
    peach_garden_purify_result_db: PeachGardenPurifyResultRow;
  }
}
