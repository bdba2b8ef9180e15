/** The totals of a shift at the gate. */
export interface PostTotals {
  totalPriceUp: number;
  totalPriceDown: number;
  /** Fines paid already. Those for escaped people are paid at the end. */
  fined: number;
  /** Hours of the shift. */
  hours: number;
}
