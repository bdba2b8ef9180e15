/** Something new in the town, and the buttons that it is about. */
export interface NewActivityRow {
  /** Rises with every piece of news. */
  id: number;
  tips: string[];
}

declare module '@/cfg' {
  interface Tables {
    new_activity_db: NewActivityRow;
  }
}
