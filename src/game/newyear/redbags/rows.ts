/** Something that the couplet stall gives for red packets. */
export interface NewYear2023RewardRow {
  id: number;
  rewardItemId: number;
  rewardCount: number;
  costItemId: number;
  costCount: number;
  /** One at a time: whoever has it doesn't get another. */
  bLimit: boolean;
}
export interface NewYear2023ConfigRow {
  id: number;
  /** Red packets that a day brings at most. */
  commonAddCount: number;
}

declare module '@/cfg' {
  interface Tables {
    new_year_2023_reward_db: NewYear2023RewardRow;
    new_year_2023_config_db: NewYear2023ConfigRow;
  }
}
