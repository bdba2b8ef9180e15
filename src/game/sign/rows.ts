/** 1: an item with its amount. 2: a buff; the amount doesn't count. */
export type SignReward = [kind: 1 | 2, id: number, amount: number];

/** One of the seven days. They are numbered from 1 without gaps. */
export interface Sign7Row {
  id: number;
  day: number;
  normalRewards: SignReward;
  /** Reward for a video. */
  adRewards: SignReward;
  /** Shown in place of the item's own name. Without it a buff has no name. */
  nameNormal?: string;
  nameAd?: string;
  bShowTag1?: 0 | 1;
  bShowTag2?: 0 | 1;
  bShowTip?: 0 | 1;
}
export interface SignCountReward7Row {
  id: number;
  index: number;
  /** Number of videos that the player must watch for the reward. */
  needAmount: number;
  rewards: [itemId: number, amount: number];
}

declare module '@/cfg' {
  interface Tables {
    sign_7_db: Sign7Row;
    sign_count_reward_7_db: SignCountReward7Row;
  }
}
