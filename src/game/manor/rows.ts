/** Kinds of things on the land, which are also the pages of its drawer. */
export const MANOR_BUILD_TYPE = { none: 0, build: 1, decorate: 2, house: 3 } as const;
export type ManorBuildType = (typeof MANOR_BUILD_TYPE)[keyof typeof MANOR_BUILD_TYPE];

/** Side of a cell of the land, in map units. The wood is cleared in blocks of three by three. */
export const MANOR_GRID_W = 80;
export const MANOR_BLOCK = 3;

export type Cost = readonly [itemId: number, amount: number];
/** Number of columns and rows. */
export type Cells = readonly [columns: number, rows: number];

/** A look for the cottage. It is an item as well. */
export interface ManorHouseRow {
  id: number;
  name: string;
  icon: string;
  /** The house from outside. */
  img: string;
  /** Id of `manor_house_type_db`. */
  type: number;
  prosperous: number;
  /** Pieces that a new player has. */
  defaultAmount: number;
  /** Texts and place in the bag, and where the player gets it. */
  desc: string;
  itemType: number;
  attributionType: number;
  access: string;
}
/** A building on the land that makes or does something. In the bag it is an item. */
export interface ManorBuildingRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** `img`: picture of the building. `prefab`: its name on the map. */
  img: string;
  prefab: string;
  size: Cells;
  /** Id of `manor_building_type_db`. */
  theme: number;
  prosperous: number;
  /** How many can stand on the land. */
  max: number;
  /** Whether the building has levels and makes things. */
  bCanUpgrade: boolean;
  produceId?: number;
  /** The story at the building, and its options. */
  storyID: number;
  optionIds: readonly number[];
  itemType: number;
  attributionType: number;
  access: string;
}
/** A level of a building. The id is ten times the building's id, plus the level. */
export interface ManorBuildingLevelRow {
  id: number;
  buildingId: number;
  lv: number;
  /** Real hours for one piece. */
  produceRate: number;
  /** Pieces that fit into the building's store. */
  storeMax: number;
  /** The cost of the next level. */
  upgradeCost: readonly Cost[];
}
/** A decoration on the land. The id is that of its item. */
export interface ManorDecorateRow {
  id: number;
  name: string;
  icon: string;
  des: string;
  img: string;
  prefab: string;
  size: Cells;
  /** Id of `manor_decorate_type_db`. */
  type: number;
  prosperous: number;
  max: number;
}
export interface ManorTypeRow {
  id: number;
  name: string;
}
/** A core, which unlocks things in the workshop. It is an item as well. */
export interface ManorCoreRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  itemType: number;
  attributionType: number;
  access: string;
}
/** A thing made in the workshop. The id is that of its item. */
export interface ManorCoreTechnologyItemRow {
  id: number;
  /** Tab of the workshop, 1 to 4. */
  type: number;
  /** The core needed; 0: none. */
  coreId: number;
  /** Pieces that the player may have in bag and store room together; −1: no limit. */
  limitNum: number;
  makeCost: readonly Cost[];
}
/** A comfort level of the land. Levels count from 1 without a gap. */
export interface ManorComfortLevelRow {
  id: number;
  /** Lowest and highest comfort, both included. */
  prosperousRange: readonly [least: number, most: number];
  /** Real hours for a house coin. */
  manorCoinGenerateSpeed: number;
  manorCoinCeiling: number;
  icon: string;
}
/** The price of the first cleared block, the second and so on. */
export interface ManorFoundationPriceRow {
  id: number;
  moneyCost: number;
  shovelCost: number;
}
export interface ManorBaseConfigRow {
  id: number;
  /** Videos on a real day: for coins of the wind, and for house coins. */
  adFengYunCoinCount: number;
  adHouseCoinCount: number;
}
declare module '@/cfg' {
  interface Tables {
    manor_base_config_db: ManorBaseConfigRow;
    manor_building_db: ManorBuildingRow;
    manor_building_level_db: ManorBuildingLevelRow;
    manor_building_type_db: ManorTypeRow;
    manor_comfort_level_db: ManorComfortLevelRow;
    manor_core_db: ManorCoreRow;
    manor_core_technology_item_db: ManorCoreTechnologyItemRow;
    manor_decorate_db: ManorDecorateRow;
    manor_decorate_type_db: ManorTypeRow;
    manor_foundation_price_db: ManorFoundationPriceRow;
    manor_house_db: ManorHouseRow;
    manor_house_type_db: ManorTypeRow;
  }
}
