import type { TableDate } from '@/zvframework/tableDate';

/** A season of the ranked challenge. Dates are read on the device's clock. */
export interface SeasonTimeRow {
  id: number;
  seasonStartDate: TableDate;
  seasonEndDate: TableDate;
  /** When ranked players can collect their reward. */
  rewardStartDate: TableDate;
  rewardEndDate: TableDate;
}
export interface RankRewardRow {
  id: number;
  /** First and last rank that get this reward. */
  minRank: number;
  maxRank: number;
  /** At most six items. */
  rankRewards: [itemId: number, amount: number][];
  titleIcon: string;
  titleTxt: string;
}
/** A title for some ranks of a season. Its item has the same id. */
export interface RankTitleRow {
  id: number;
  minRank: number;
  maxRank: number;
}
/** Players whose results don't count. */
export interface BlackManRow {
  id: number;
  uuid: string;
}

declare module '@/cfg' {
  interface Tables {
    season_time_db: SeasonTimeRow;
    rank_reward_db: RankRewardRow;
    rank_title_db: RankTitleRow;
    black_man_db: BlackManRow;
  }
}
