/** What a patrol pays, and how its tasks are called on the screen over the town. */
export interface SgPatrolConfigRow {
  id: number;
  normalTaskReward: number;
  normalTaskDescShort: string;
  /** Somebody steals. */
  stealTaskReward: number;
  stealTaskDescShort: string;
}
declare module '@/cfg' {
  interface Tables {
    SG_patrol_config: SgPatrolConfigRow;
  }
}
