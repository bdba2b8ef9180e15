/** An area that can't be reached by a tap on the small map. */
export interface SmallMapBanTransmitAreaRow {
  id: string;
  /** Its lower left corner and size, in map units. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Condition under which it can be reached; without one never. */
  condition?: string;
}
/** A picture of the town for the map, in two halves. The last row whose condition holds is shown. */
export interface MiniMapRow {
  id: number;
  Condition: string;
  mapUrlLeft: string;
  mapUrlRight: string;
}
declare module '@/cfg' {
  interface Tables {
    mini_map_db: MiniMapRow;
    small_map_ban_transmit_area_db: SmallMapBanTransmitAreaRow;
  }
}
