export interface LocalCdkRow {
  id: number;
  /** What the player types, sign by sign. Everybody can read it in the game's files: it may only give small things. */
  key: string;
  rewards: [itemId: number, amount: number][];
  /** With one, the code works as often as this holds. */
  condition?: string;
}
/** What players get who help to make the game. */
export interface CoCreationRow {
  id: number;
  /** For everybody. */
  normalReward: [itemId: number, ...more: number[]];
  limitRewards: [first: [itemId: number, amount: number], second: [itemId: number, amount: number]];
}
/** What a player gets for friends that he brought. */
export interface InviteRewardRow {
  id: number;
  /** Is done when so many have come. */
  baseTaskId: number;
  /** Two things at most. */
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
