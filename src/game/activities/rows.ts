/** A piece of news about the town, and the buttons that it marks as new. */
export interface NewActivityRow {
  /** A higher id is newer. */
  id: number;
  tips: string[];
}

declare module '@/cfg' {
  interface Tables {
    new_activity_db: NewActivityRow;
  }
}
