/** A place where something may be buried. */
export interface DigTreasurePosRow {
  id: number;
  /** Part of the town. Each has at most one treasure a day. */
  areaId: number;
  pathPoint: string;
  /** Item that always lies here, in place of a random one. */
  itemId?: number;
}
export interface DigTreasureItemRow {
  /** Item id. */
  id: number;
  /** Id of a row in `dig_treasure_level_db`. */
  level: number;
  weight: number;
  /** Tickets that the player gets for it during 永兴节. */
  ticketNum: number;
  /** What the player sees of it in the hole. */
  desc: string;
}
export interface DigTreasureLevelRow {
  id: number;
  weight: number;
  /** Colour of the light over the hole, such as "#57b34a". */
  lightColor: string;
}
export interface DigTreasureBaseConfigRow {
  id: number;
  /** Treasures buried each day, both ends included. */
  treasureNumRange: [least: number, most: number];
  /** Map units within which the detector signals a treasure (`detectionRadius`), and within which a pulse reveals it (`exposeRadius`). */
  detectionRadius: number;
  exposeRadius: number;
  /** Durability that a pulse costs the detector. */
  costDurability: number;
}

declare module '@/cfg' {
  interface Tables {
    dig_treasure_pos_db: DigTreasurePosRow;
    dig_treasure_item_db: DigTreasureItemRow;
    dig_treasure_level_db: DigTreasureLevelRow;
    dig_treasure_base_config_db: DigTreasureBaseConfigRow;
  }
}
