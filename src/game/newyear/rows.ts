type Gift = [itemId: number, amount: number];
/** Days after New Year's Day, below 0 before it, and the hour: the day itself moves, see `content/town/feasts.ts`. */
export type FeastDate = readonly [day: number, hour: number];

/** What the festival goes by, one row. */
export interface Year2024BaseConfigRow {
  id: number;
  /** Dragon wood that one gain or expense brings at most, and all of a day. */
  dragonCloudSingleTimeNum: number;
  dragonCloudSingleDayNum: number;
  /** Dragon wood for a video, and videos a day. */
  adRewardNum: number;
  adLimitCount: number;
  activityDesc: string;
  /** Seconds between two chances that somebody in the street brings a red packet, and by how many per cent each is better than the last. */
  getRedPacketInterval: number;
  perAddRedPacketRatio: number;
  getRedPacketMoneyRange: [min: number, max: number, weight: number][];
  getRedPacketPropWeights: [itemId: number, weight: number][];
  /** What one gift of the dragon lantern draws from: gathered while one was away, or found in the street. */
  dragonLightOfflineDropId: number;
  dragonLightOnlineDropId: number;
  /** Seconds between two gifts in the street, and how many lie there at most. */
  dragonLightGiftOnlineInterval: number;
  dragonLightOnlineMaxNum: number;
}
/** What the player can do for the festival today. */
export interface Year2024TaskRow {
  id: number;
  condition?: string;
  /** Comes first, whatever is drawn. */
  bMust?: 0 | 1;
  baseTaskId: number;
  rewards: Gift[];
  title: string;
  /** Where it can be done. */
  pathPoint: string;
}
/** When something of the festival can be done: the start belongs to it, the end does not. */
export interface Year2024TaskTimeRow {
  id: number;
  timeStart: FeastDate;
  timeEnd: FeastDate;
}
/** Ids from 1 without gaps; each wants more than the one before. */
export interface Year2024PersonalProgressRewardRow {
  id: number;
  needDragonWoodNum: number;
  reward: Gift;
  /** One of the great ones. */
  bLight?: 0 | 1;
  /** What is shown, where more comes with it than the thing itself. */
  icon?: string;
}
export interface Year2024ServerProgressRewardRow {
  id: number;
  needDragonWoodNum: number;
  reward: Gift;
}
/** Of a sum of money, the part between the two bounds brings so much dragon wood for each coin. */
export interface Year2024DragonCloudRebateRow {
  id: number;
  /** 1 for what is earned, 0 for what is spent. */
  bAddMoney: 0 | 1;
  rebateRange: [from: number, to: number];
  ratio: number;
}
export interface Year2024YearGreetingSentencePoolRow {
  id: number;
  content: string;
  /** Whose answer it is: his name on the map, or the one by which the boards know him. Without one it is anybody's. */
  who?: string;
}
/** What stands on a red packet, and on the button that writes it. */
export interface Year2024RedPacketWordPoolRow {
  id: number;
  content: string;
  shorContent: string;
  /** Only he writes it, as the boards know him. */
  who?: string;
}
/** Somebody of the street, by his place on the board; who has no row of his own takes the first one's way. */
export interface PedestrainYear2024PlayerMapRow {
  id: number;
  /** Names of path points, round and round. */
  pathPoints: readonly string[];
  /** Map units a second. */
  moveSpeed: number;
}
export interface PedestrainYear2024MapRow extends PedestrainYear2024PlayerMapRow {
  /** His figure. */
  spineId: string;
  /** By which he answers; empty for who has nothing to say. */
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
