/** Somebody who sells what he no longer needs. */
export interface SecondHandNpcRow {
  id: number;
  /** What he may have. */
  itemIdPool: number[];
}

declare module '@/cfg' {
  interface Tables {
    second_hand_npc_db: SecondHandNpcRow;
  }
}
