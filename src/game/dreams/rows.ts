/** What a day has in store. The phone's lock page shows it like a leaf of an almanac. */
export interface FateRow {
  id: number;
  weight: number;
  /** Begins as the fate is drawn. */
  buffId: number;
  /** What one should do today, and what one shouldn't; both are written downwards. */
  title1: string;
  title2: string;
  desc1: string;
  /** What the buff is about, and its percentage. */
  desc2: string;
  addParam: number;
}

declare module '@/cfg' {
  interface Tables {
    fate_db: FateRow;
  }
}
