/** A place where something may be buried. */
export interface DigTreasurePosRow {
  id: number;
  /** One a day at most in each part of the town. */
  areaId: number;
  pathPoint: string;
  /** Always lies there. */
  itemId?: number;
}
export interface DigTreasureItemRow {
  /** What it is in the bag. */
  id: number;
  /** A row of `dig_treasure_level_db`. */
  level: number;
  weight: number;
  /** Tickets that it is worth during 永兴节. */
  ticketNum: number;
  /** What can be seen of it in the hole. */
  desc: string;
}
export interface DigTreasureLevelRow {
  id: number;
  weight: number;
  /** "#57b34a" */
  lightColor: string;
}
export interface DigTreasureBaseConfigRow {
  id: number;
  /** Buried each day, both included. */
  treasureNumRange: [least: number, most: number];
  /** Map units in which the detector feels something, and in which a pulse shows it. */
  detectionRadius: number;
  exposeRadius: number;
  /** What a pulse wears off the detector. */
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
