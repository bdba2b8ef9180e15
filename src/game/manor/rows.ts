/** What stands on the land in the country, and the pages on which it is chosen. */
export const MANOR_BUILD_TYPE = { none: 0, build: 1, decorate: 2, house: 3 } as const;

/** Side of a cell of that land, in map units. The wood is cleared in blocks of three by three. */
export const MANOR_GRID_W = 80;
export const MANOR_BLOCK = 3;

/** A house that can stand in the country. */
export interface ManorHouseRow {
  id: number;
  name: string;
  icon: string;
  /** From outside. */
  img: string;
  prosperous: number;
  /** What a new player has of it. */
  defaultAmount: number;
}
/** Something that yields or helps, on the land of that house. */
export interface ManorBuildingRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** Name of the thing on the map. */
  prefab: string;
  /** Id of `manor_building_type_db`. */
  theme: number;
  prosperous: number;
}
/** Something pretty there; its id is that of the item that is put up. */
export interface ManorDecorateRow {
  id: number;
  name: string;
  icon: string;
  des: string;
  prefab: string;
  /** Id of `manor_decorate_type_db`. */
  type: number;
  prosperous: number;
}
export interface ManorTypeRow {
  id: number;
  name: string;
}
declare module '@/cfg' {
  interface Tables {
    manor_building_db: ManorBuildingRow;
    manor_building_type_db: ManorTypeRow;
    manor_decorate_db: ManorDecorateRow;
    manor_decorate_type_db: ManorTypeRow;
    manor_house_db: ManorHouseRow;
  }
}
