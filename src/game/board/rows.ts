/** What somebody has written under the notices. */
export interface PlayerAdviceRow {
  id: number;
  name: string;
  text: string;
  /** What the committee answered. */
  reason: string;
}
declare module '@/cfg' {
  interface Tables {
    player_advice_db: PlayerAdviceRow;
  }
}
