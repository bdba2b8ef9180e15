/** A row for nights: a text, a chance or a result, by `type`. */
export interface NightRow {
  id: number;
  type: number;
  value: string;
  condition: string;
  /** Whether this row excludes all others of its type while its condition holds. */
  bAlone?: true;
  /** Changes of mood, fullness and health. */
  stateChange?: [feel: number, full: number, health: number];
}
/** A place to sleep, by its `live_type`. */
export interface LiveTypeRow {
  id: number;
  name: string;
  /** The place on the map where the player wakes up. */
  wayPoint: string;
  recoverPower: number;
}
declare module '@/cfg' {
  interface Tables {
    light_event_hotel_db: NightRow;
    light_event_rent_db: NightRow;
    light_event_park_db: NightRow;
    live_type_db: LiveTypeRow;
  }
}
