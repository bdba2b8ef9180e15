/** A comment that a resident left under the notices. */
export interface PlayerAdviceRow {
  id: number;
  name: string;
  text: string;
  /** The committee's answer. */
  reason: string;
}
declare module '@/cfg' {
  interface Tables {
    player_advice_db: PlayerAdviceRow;
  }
}
