type Gift = [itemId: number, amount: number];
/** Days from New Year's Day, below 0 before it, and the hour. The date of New Year's Day is in `content/town/feasts.ts`. */
export type FeastDate = readonly [day: number, hour: number];

/** Settings of the festival, one row. */
export interface Year2024BaseConfigRow {
  id: number;
  /** The most dragon wood that one income or expense brings, and the most in a day. */
  dragonCloudSingleTimeNum: number;
  dragonCloudSingleDayNum: number;
  /** Dragon wood for a video, and most videos in a day. */
  adRewardNum: number;
  adLimitCount: number;
  activityDesc: string;
  /** Seconds between two draws for a red packet in the street, and percent that each failed draw adds to the chance. */
  getRedPacketInterval: number;
  perAddRedPacketRatio: number;
  getRedPacketMoneyRange: [min: number, max: number, weight: number][];
  getRedPacketPropWeights: [itemId: number, weight: number][];
  /** Drops for one gift of the dragon lantern: collected while the player was away, or found in the street. */
  dragonLightOfflineDropId: number;
  dragonLightOnlineDropId: number;
  /** Seconds until the next gift appears in the street, and most gifts that lie there. */
  dragonLightGiftOnlineInterval: number;
  dragonLightOnlineMaxNum: number;
}
/** A task of the day. */
export interface Year2024TaskRow {
  id: number;
  condition?: string;
  /** Whether this task is always among the three. */
  bMust?: 0 | 1;
  baseTaskId: number;
  rewards: Gift[];
  title: string;
  /** Path point to which the task leads. */
  pathPoint: string;
}
/** A time window of the festival: the start is included, the end is not. */
export interface Year2024TaskTimeRow {
  id: number;
  timeStart: FeastDate;
  timeEnd: FeastDate;
}
/** A reward for all dragon wood that the player has handed in. Ids run from 1 without gaps, and each reward needs more than the one before. */
export interface Year2024PersonalProgressRewardRow {
  id: number;
  needDragonWoodNum: number;
  reward: Gift;
  /** Whether it is one of the four great rewards. */
  bLight?: 0 | 1;
  /** Picture of the reward, if it isn't that of the item. */
  icon?: string;
}
export interface Year2024ServerProgressRewardRow {
  id: number;
  needDragonWoodNum: number;
  reward: Gift;
}
/** Dragon wood for money earned or spent: `ratio` pieces for each 元 of the sum that lies between the two bounds. */
export interface Year2024DragonCloudRebateRow {
  id: number;
  /** 1 for money earned, 0 for money spent. */
  bAddMoney: 0 | 1;
  rebateRange: [from: number, to: number];
  ratio: number;
}
export interface Year2024YearGreetingSentencePoolRow {
  id: number;
  content: string;
  /** The speaker: a name on the map, or the id of a player on the board. Without it everybody may say it. */
  who?: string;
}
/** Words on a red packet, and their short form on the button. */
export interface Year2024RedPacketWordPoolRow {
  id: number;
  content: string;
  shorContent: string;
  /** Id of the player on the board who writes these words. Without it everybody may write them. */
  who?: string;
}
/** Another player in the street. `id`: their rank on the board. Ranks without a row use the path of the first. */
export interface PedestrainYear2024PlayerMapRow {
  id: number;
  /** Names of the path points on the player's round. */
  pathPoints: readonly string[];
  /** Map units per second. */
  moveSpeed: number;
}
export interface PedestrainYear2024MapRow extends PedestrainYear2024PlayerMapRow {
  /** Figure of the visitor. */
  spineId: string;
  /** Tag under which the visitor's answers are found; empty for a visitor without answers. */
  npcTag: string;
}

declare module '@/cfg' {
  interface Tables {
    year2024_base_config_db: Year2024BaseConfigRow;
    year2024_task_db: Year2024TaskRow;
    year2024_task_time_db: Year2024TaskTimeRow;
    year2024_personal_progress_reward_db: Year2024PersonalProgressRewardRow;
    year2024_server_progress_reward_db: Year2024ServerProgressRewardRow;
    year2024_dragon_cloud_rebate_db: Year2024DragonCloudRebateRow;
    year2024_year_greeting_sentence_pool_db: Year2024YearGreetingSentencePoolRow;
    year2024_red_packet_word_pool_db: Year2024RedPacketWordPoolRow;
    pedestrain_year2024_player_map_db: PedestrainYear2024PlayerMapRow;
    pedestrain_year2024_map_db: PedestrainYear2024MapRow;
  }
}
