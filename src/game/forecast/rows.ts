/** A date at local midnight. Months count from 1. */
export type ForecastDate = [year: number, month: number, day: number];

export interface NextForecastTurnRow {
  id: number;
  turn: number;
  startTime: ForecastDate;
  /** End of the vote. From then on there is a result. */
  voteEndTime: ForecastDate;
  turnEndTime: ForecastDate;
}
/** A poster for the vote, one of ten in each turn. */
export interface NextForecastItemRow {
  id: number;
  turn: number;
  name: string;
  describe: string;
  /** Whether the poster is about love; if not, it is about work. */
  bLove: boolean;
}
/** Rewards for votes. The id is the turn. */
export interface NextForecastVoteRewardRow {
  id: number;
  rewards: [itemId: number, amount: number][];
  /** Votes needed for each reward. */
  voteCnt: number[];
  maxVote: number;
}
export interface NextForecastNormalTaskRow {
  id: number;
  turnId: number;
  baseTaskId: number[];
  /** Texts of the tasks. */
  taskDesc: string[];
}

declare module '@/cfg' {
  interface Tables {
    next_forecast_turn_db: NextForecastTurnRow;
    next_forecast_item_db: NextForecastItemRow;
    next_forecast_vote_reward_db: NextForecastVoteRewardRow;
    next_forecast_normal_task_db: NextForecastNormalTaskRow;
  }
}
