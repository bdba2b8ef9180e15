/** A thing that the stall sells for red packets. */
export interface NewYear2023RewardRow {
  id: number;
  rewardItemId: number;
  rewardCount: number;
  costItemId: number;
  costCount: number;
  /** Whether the player can own only one of it. */
  bLimit: boolean;
}
export interface NewYear2023ConfigRow {
  id: number;
  /** Most red packets in a day. */
  commonAddCount: number;
}

declare module '@/cfg' {
  interface Tables {
    new_year_2023_reward_db: NewYear2023RewardRow;
    new_year_2023_config_db: NewYear2023ConfigRow;
  }
}
