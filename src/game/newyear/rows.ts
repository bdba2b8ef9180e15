type Gift = [itemId: number, amount: number];
/** Days after New Year's Day (below 0 before it), and the hour. For the day itself see `content/town/feasts.ts`. */
export type FeastDate = readonly [day: number, hour: number];

/** Settings of the festival, one row. */
export interface Year2024BaseConfigRow {
  id: number;
  /** The most dragon wood from one gain or expense, and from all of a day. */
  dragonCloudSingleTimeNum: number;
  dragonCloudSingleDayNum: number;
  /** Dragon wood for a video, and videos per day. */
  adRewardNum: number;
  adLimitCount: number;
  activityDesc: string;
  /** Seconds between two chances of a red packet in the street, and the increase of the chance in per cent. */
  getRedPacketInterval: number;
  perAddRedPacketRatio: number;
  getRedPacketMoneyRange: [min: number, max: number, weight: number][];
  getRedPacketPropWeights: [itemId: number, weight: number][];
  /** Drops for one gift of the dragon lantern: gathered while the player was away, or found in the street. */
  dragonLightOfflineDropId: number;
  dragonLightOnlineDropId: number;
  /** Seconds between two gifts in the street, and the most that lie there. */
  dragonLightGiftOnlineInterval: number;
  dragonLightOnlineMaxNum: number;
}
/** A task of the day. */
export interface Year2024TaskRow {
  id: number;
  condition?: string;
  /** Whether the task always comes first. */
  bMust?: 0 | 1;
  baseTaskId: number;
  rewards: Gift[];
  title: string;
  /** Path point where the task can be done. */
  pathPoint: string;
}
/** A time window of the festival: the start is included, the end is not. */
export interface Year2024TaskTimeRow {
  id: number;
  timeStart: FeastDate;
  timeEnd: FeastDate;
}
/** A prize for the player's total. Ids run from 1 without gaps; each needs more than the one before. */
export interface Year2024PersonalProgressRewardRow {
  id: number;
  needDragonWoodNum: number;
  reward: Gift;
  /** Whether it is one of the great prizes. */
  bLight?: 0 | 1;
  /** Picture of the prize, where it holds more than the item. */
  icon?: string;
}
export interface Year2024ServerProgressRewardRow {
  id: number;
  needDragonWoodNum: number;
  reward: Gift;
}
/** Dragon wood for each coin of the part of a sum between the two bounds. */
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
  /** Speaker of the answer: a name on the map, or a player's id on the boards. Without it the answer is common. */
  who?: string;
}
/** Words on a red packet and on the button that writes them. */
export interface Year2024RedPacketWordPoolRow {
  id: number;
  content: string;
  shorContent: string;
  /** Player's id on the boards, for words that only this player writes. */
  who?: string;
}
/** Another player in the street, by board rank. Ranks without a row use the first one's path. */
export interface PedestrainYear2024PlayerMapRow {
  id: number;
  /** Names of the path points of the round. */
  pathPoints: readonly string[];
  /** Units per second. */
  moveSpeed: number;
}
export interface PedestrainYear2024MapRow extends PedestrainYear2024PlayerMapRow {
  /** Figure of the player. */
  spineId: string;
  /** Tag for the answers; empty for a player without any. */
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
