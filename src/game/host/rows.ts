export interface LocalCdkRow {
  id: number;
  /** The code to type. It can be read in the game's files, so it may only give small things. */
  key: string;
  rewards: [itemId: number, amount: number][];
  /** With a condition, the code works whenever it holds. */
  condition?: string;
}
/** Rewards for players who help to develop the game. */
export interface CoCreationRow {
  id: number;
  /** The item that every helper gets. */
  normalReward: [itemId: number, ...more: number[]];
  limitRewards: [first: [itemId: number, amount: number], second: [itemId: number, amount: number]];
}
/** A reward for invited friends. */
export interface InviteRewardRow {
  id: number;
  /** The task that is done once enough friends have joined. */
  baseTaskId: number;
  /** At most two items. */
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
