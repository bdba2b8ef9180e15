/** A part of the town that nobody gets to by pointing at the map. */
export interface SmallMapBanTransmitAreaRow {
  id: string;
  /** Map units: its lower left corner and its size. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** When it is open; never without one. */
  condition?: string;
}
/** Another picture of the town, in two halves; the last one whose condition holds is shown. */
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
