/** A line, a chance or a closing of a night; `type` says which. */
export interface NightRow {
  id: number;
  type: number;
  value: string;
  condition: string;
  /** As long as it holds, nothing else goes through anybody's head. */
  bAlone?: true;
  /** Mood, fullness, health. */
  stateChange?: [feel: number, full: number, health: number];
}
/** A kind of place to sleep, by its number. */
export interface LiveTypeRow {
  id: number;
  name: string;
  /** Where the player wakes up. */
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
