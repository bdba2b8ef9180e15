/** What one gets: a thing, how many, and how long it lasts. */
export type PassReward = [itemId: number, amount: number, durability?: number];

export interface TheWarOrderConfigRow {
  id: number;
  /** Another number is another season, and clears everything. */
  currentStageIndex: number;
  /** Its first day by the device's calendar, months from 1. */
  startDate: [year: number, month: number, day: number];
}
/** Its id is the day of the season; after the last one its pool stays. */
export interface TheWarOrderDayRow {
  id: number;
  day: number;
  taskPoolId: number;
}
export interface TheWarOrderTaskRow {
  id: number;
  poolId: number;
  /** One of each group comes a day. */
  groupId: number;
  baseTaskId: number;
  /** Times a day that it counts, and what for. */
  maxFinishCount: number;
  unitExp: number;
  taskDesc: string;
}
/** Its id is the level, from 0. */
export interface TheWarOrderLevelRow {
  id: number;
  level: number;
  /** From here to the next. */
  needExp: number;
  normalRewards: PassReward[];
  adRewards: PassReward[];
  /** Takes the place of the other when there is one. */
  extraAdReward: PassReward[];
  bNormalShowInPreview?: 0 | 1;
  bAdShowInPreview?: 0 | 1;
  /** What waits at the last station. */
  bsuperReward?: 0 | 1;
}
export interface TheWarOrderShopRow {
  id: number;
  bShow: 0 | 1;
  type: 1 | 2;
  levelLimit: number;
  price: [itemId: number, amount: number];
  /** How it is drawn, and how often. */
  extractType: [kind: 1 | 2 | 3, draws: number];
  rewardItemIds: [itemId: number, amount: number, weight: number][];
  /** The order counts as bought when the player has all of these. */
  ownItems: [itemId: number, amount: number][];
  /** Rewards that have been received, by their places in the list above. */
  tagRewardIndex: number[];
  /** −1: any number. */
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
