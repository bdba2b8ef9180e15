/** What can be wished for. 1 is money, 2 clothes, 3 things, 4 vehicles. */
export interface Year2024BlessPoolRow {
  id: number;
  /** What a wish that comes true draws from. */
  dropId: number;
  /** Chance of the first wish, and how much better it is after each that failed; shares of 1. */
  successRatio: number;
  addSuccessRatio: number;
  /** Whether one can get the same thing again; keeping it from coming is up to the drop. */
  bRepeat: boolean;
}

declare module '@/cfg' {
  interface Tables {
    year2024_bless_pool_db: Year2024BlessPoolRow;
  }
}
