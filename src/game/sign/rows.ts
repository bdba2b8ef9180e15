/** 1: so many of a thing. 2: a buff; the amount does not count. */
export type SignReward = [kind: 1 | 2, id: number, amount: number];

/** One of the days, from 1 without gaps. */
export interface Sign7Row {
  id: number;
  day: number;
  normalRewards: SignReward;
  /** For a film. */
  adRewards: SignReward;
  /** Stands above the thing's own name; a buff has none. */
  nameNormal?: string;
  nameAd?: string;
  bShowTag1?: 0 | 1;
  bShowTag2?: 0 | 1;
  bShowTip?: 0 | 1;
}
export interface SignCountReward7Row {
  id: number;
  index: number;
  /** Films that it takes. */
  needAmount: number;
  rewards: [itemId: number, amount: number];
}

declare module '@/cfg' {
  interface Tables {
    sign_7_db: Sign7Row;
    sign_count_reward_7_db: SignCountReward7Row;
  }
}
