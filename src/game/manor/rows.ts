/** What stands on the land in the country, and the pages on which it is chosen. */
export const MANOR_BUILD_TYPE = { none: 0, build: 1, decorate: 2, house: 3 } as const;
export type ManorBuildType = (typeof MANOR_BUILD_TYPE)[keyof typeof MANOR_BUILD_TYPE];

/** Side of a cell of that land, in map units. The wood is cleared in blocks of three by three. */
export const MANOR_GRID_W = 80;
export const MANOR_BLOCK = 3;

export type Cost = readonly [itemId: number, amount: number];
/** Columns and rows. */
export type Cells = readonly [columns: number, rows: number];

/** A house that can stand in the country. It is an item as well: whoever has it can let it stand there. */
export interface ManorHouseRow {
  id: number;
  name: string;
  icon: string;
  /** From outside. */
  img: string;
  /** Id of `manor_house_type_db`. */
  type: number;
  prosperous: number;
  /** What a new player has of it. */
  defaultAmount: number;
}
/** Something that yields or helps, on the land of that house. It is an item as well, until it is put up. */
export interface ManorBuildingRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** Its picture, and its name on the map. */
  img: string;
  prefab: string;
  size: Cells;
  /** Id of `manor_building_type_db`. */
  theme: number;
  prosperous: number;
  /** So many of them may stand there. */
  max: number;
  /** Has levels, and makes something. */
  bCanUpgrade: boolean;
  produceId?: number;
  /** What is to be heard there, and what can be done besides. */
  storyID: number;
  optionIds: readonly number[];
  itemType: number;
  attributionType: number;
  access: string;
}
/** One level of such a building: its id is ten times that of the building, and the level. */
export interface ManorBuildingLevelRow {
  id: number;
  buildingId: number;
  lv: number;
  /** Real hours for one thing. */
  produceRate: number;
  /** So many wait there until somebody comes. */
  storeMax: number;
  /** What the next level takes. */
  upgradeCost: readonly Cost[];
}
/** Something pretty there; its id is that of the item that is put up. */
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
/** A core with which he can make more in the workshop. It is an item as well. */
export interface ManorCoreRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  itemType: number;
  attributionType: number;
  access: string;
}
/** What the workshop makes; the id is that of the item. */
export interface ManorCoreTechnologyItemRow {
  id: number;
  /** The tab, 1 to 4. */
  type: number;
  /** The core that it takes; 0: none. */
  coreId: number;
  /** So many may the player have in bag and store room; −1: as many as he likes. */
  limitNum: number;
  makeCost: readonly Cost[];
}
/** How comfortable the whole land is, and what that brings. Levels count from 1 without a gap. */
export interface ManorComfortLevelRow {
  id: number;
  /** From and to, both of them included. */
  prosperousRange: readonly [least: number, most: number];
  /** Real hours for one house coin. */
  manorCoinGenerateSpeed: number;
  manorCoinCeiling: number;
  icon: string;
}
/** What the first block costs that is cleared, the second and so on. */
export interface ManorFoundationPriceRow {
  id: number;
  moneyCost: number;
  shovelCost: number;
}
export interface ManorBaseConfigRow {
  id: number;
  /** So many videos a real day. */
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
