/** Local midnight, months from 1. */
export type ForecastDate = [year: number, month: number, day: number];

export interface NextForecastTurnRow {
  id: number;
  turn: number;
  startTime: ForecastDate;
  /** From here on there is a result. */
  voteEndTime: ForecastDate;
  turnEndTime: ForecastDate;
}
/** Ten a turn. */
export interface NextForecastItemRow {
  id: number;
  turn: number;
  name: string;
  describe: string;
  /** About two people; else about work. */
  bLove: boolean;
}
/** Its id is the turn. */
export interface NextForecastVoteRewardRow {
  id: number;
  rewards: [itemId: number, amount: number][];
  /** Votes that each of them takes. */
  voteCnt: number[];
  maxVote: number;
}
export interface NextForecastNormalTaskRow {
  id: number;
  turnId: number;
  baseTaskId: number[];
  /** As the tasks themselves say it. */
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
