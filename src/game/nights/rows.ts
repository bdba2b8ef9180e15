/** The kinds of places, in the order in which the evening asks for them: the last one that can be had is the best. */
export const live_type = { hotel: 1, rent_house_old: 2, rent_house_new: 3, small_house: 4, medium_house: 5, villa: 6, QiYueHouse: 7 } as const;

/** A line, a chance or a closing of a night; `type` says which. */
export interface NightRow {
  id: number;
  type: number;
  value: string;
  condition: string;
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
