/** A piece of news about the town, and the buttons that it marks as new. */
export interface NewActivityRow {
  /** Newer news have a higher id. */
  id: number;
  tips: string[];
}

declare module '@/cfg' {
  interface Tables {
    new_activity_db: NewActivityRow;
  }
}
