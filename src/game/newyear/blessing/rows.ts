/** A kind of wish: 1 money, 2 clothes, 3 things, 4 vehicles. */
export interface Year2024BlessPoolRow {
  id: number;
  /** The drop from which a fulfilled wish draws. */
  dropId: number;
  /** Chance of the first wish, and what each failure adds to it, 0–1. */
  successRatio: number;
  addSuccessRatio: number;
  /** Whether the same thing can be won again. Only shown: the drop itself prevents repeats. */
  bRepeat: boolean;
}

declare module '@/cfg' {
  interface Tables {
    year2024_bless_pool_db: Year2024BlessPoolRow;
  }
}
