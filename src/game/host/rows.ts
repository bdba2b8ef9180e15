export interface LocalCdkRow {
  id: number;
  /** The code to type. Everybody can read it in the game's files, so it may only give small things. */
  key: string;
  rewards: [itemId: number, amount: number][];
  /** With a condition, the code works whenever it holds. */
  condition?: string;
}
/** Rewards for players who help to make the game. */
export interface CoCreationRow {
  id: number;
  /** For every helper. */
  normalReward: [itemId: number, ...more: number[]];
  limitRewards: [first: [itemId: number, amount: number], second: [itemId: number, amount: number]];
}
/** A reward for invited friends. */
export interface InviteRewardRow {
  id: number;
  /** The task that is done with enough friends. */
  baseTaskId: number;
  /** At most two. */
  rewards: [itemId: number, amount: number][];
  desc: string;
  statisId: number;
}
declare module '@/cfg' {
  interface Tables {
    local_cdk_db: LocalCdkRow;
    co_creation_base_config_db: CoCreationRow;
    invite_reward_db: InviteRewardRow;
  }
}
