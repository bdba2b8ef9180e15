export type PassReward = [itemId: number, amount: number, durability?: number];

export interface TheWarOrderConfigRow {
  id: number;
  /** Number of the season. A new number clears the player's progress. */
  currentStageIndex: number;
  /** First day of the season by the device's calendar, with months from 1. */
  startDate: [year: number, month: number, day: number];
}
/** A day of the season, with the pool of its tasks. The id is the day; after the last row its pool stays. */
export interface TheWarOrderDayRow {
  id: number;
  day: number;
  taskPoolId: number;
}
export interface TheWarOrderTaskRow {
  id: number;
  poolId: number;
  /** Each day has one task of each group. */
  groupId: number;
  baseTaskId: number;
  /** Times that the task counts in a day, and experience for each time. */
  maxFinishCount: number;
  unitExp: number;
  taskDesc: string;
}
/** A level, which is also its id; the first is 0. */
export interface TheWarOrderLevelRow {
  id: number;
  level: number;
  /** Experience from this level to the next one. */
  needExp: number;
  normalRewards: PassReward[];
  adRewards: PassReward[];
  /** Replaces `adRewards`, unless it is empty. */
  extraAdReward: PassReward[];
  bNormalShowInPreview?: 0 | 1;
  bAdShowInPreview?: 0 | 1;
  /** Whether the level has the big reward of the last station. */
  bsuperReward?: 0 | 1;
}
export interface TheWarOrderShopRow {
  id: number;
  bShow: 0 | 1;
  type: 1 | 2;
  levelLimit: number;
  price: [itemId: number, amount: number];
  /** How rewards are drawn, and how many. */
  extractType: [kind: 1 | 2 | 3, draws: number];
  rewardItemIds: [itemId: number, amount: number, weight: number][];
  /** The offer counts as bought when the player has all of these. */
  ownItems: [itemId: number, amount: number][];
  /** Indexes in `rewardItemIds`. The offer also counts as bought when the player has received all of these rewards. */
  tagRewardIndex: number[];
  /** How often the player can buy the offer; −1 for any number. */
  maxBuyCount: number;
}

declare module '@/cfg' {
  interface Tables {
    the_war_order_config_db: TheWarOrderConfigRow;
    the_war_order_day_db: TheWarOrderDayRow;
    the_war_order_task_db: TheWarOrderTaskRow;
    the_war_order_level_db: TheWarOrderLevelRow;
    the_war_order_shop_db: TheWarOrderShopRow;
  }
}
