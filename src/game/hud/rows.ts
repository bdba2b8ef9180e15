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
declare module '@/cfg' {
  interface Tables {
    small_map_ban_transmit_area_db: SmallMapBanTransmitAreaRow;
  }
}
