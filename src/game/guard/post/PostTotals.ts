/** The totals of a shift at the gate. */
export interface PostTotals {
  totalPriceUp: number;
  totalPriceDown: number;
  /** 元 of fines that are already paid. Those for impostors who slipped away are paid at the end. */
  fined: number;
  /** Game hours of the shift. */
  hours: number;
}
