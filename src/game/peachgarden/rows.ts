type Pair = [number, number];

export interface PeachGardenBaseConfigRow {
  id: number;
  /** How far the detector hears, and how far its pulse reaches. */
  detectionRadius: number;
  exposeRadius: number;
}
export interface MiningAreaRow {
  id: number;
  /** Minutes of the game. */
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
  /** 0–1, for each pile. */
  specialRatio: number;
  specialWeights: [itemId: number, weight: number][];
}
export interface OreWeightRow {
  id: number;
  oreId: number;
  miningLevel: number;
  /** Kilograms, and where between them most lie: −3 to 3. */
  weightRange: [least: number, most: number, centre: number];
}
/** An ore, by its number. */
export interface PeachGardenOreRow {
  id: number;
  name: string;
  icon: string;
  /** How it lies on the ground, where that is another picture. */
  mapIcon?: string;
  scaleForMap?: number;
  /** Percent. */
  pureness: number;
  level: number;
  type: number;
  itemId: number;
}
/** What is found beside the ores, by its item. */
export interface PeachGardenMiningSpecialItemRow {
  id: number;
  name: string;
  icon: string;
  mapIcon?: string;
  scaleForMap?: number;
  exp: number;
  /** 元 */
  price: number;
}
export interface PeachGardenOreLevelRow {
  id: number;
  /** Points of a pile whose best ore has this level. */
  hp: number;
}
export interface PeachGardenOreTypeRow {
  id: number;
  name: string;
  icon: string;
  /** Its colour, for the light out of the ground. */
  color: number;
}
export interface PeachGardenMiningLevelRow {
  id: number;
  /** Points that a stroke takes. */
  digSpeed: number;
  digMoveSpeed: number;
  /** Percent, and a share. */
  oreWeight: number;
  digSpecialRatio: number;
  oreIds: number[];
  header: string;
  /** To the next level. */
  needExp: number;
}
/** 元 for a kilogram from that purity on. */
export interface PeachGardenPurityPriceRow {
  id: number;
  oreType: number;
  purity: number;
  price: number;
}
/** By how often has been scrubbed; 99 after a video. */
export interface PeachGardenPurifyCountRow {
  id: number;
  /** Seconds of the soap from end to end. */
  duration: number;
  operateBarWidth1: number;
  operateBarWidth2: number;
}
/** 1 right, 2 nearly, 3 not at all: percent of the content that is lost, points of purity that are gained. */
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
