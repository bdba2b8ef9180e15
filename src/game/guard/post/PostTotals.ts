/** What has happened in a shift at the gate. */
export interface PostTotals {
  totalPriceUp: number;
  totalPriceDown: number;
  /** Fines that have changed hands already; for whoever slipped away one pays at the end. */
  fined: number;
  /** For which the guard stood there. */
  hours: number;
}
