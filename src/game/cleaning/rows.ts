/** Amounts of 元 and of four kinds of garbage. Missing ones are 0. */
export type RewardAmounts = readonly number[];

export interface JinrenStageRow {
  id: number;
  /** 元 for any run, whatever the route. */
  baseMoney: number;
  /** Whether the map is only for players who have watched a video. */
  bRewardStage?: boolean;
  /** Score that a route needs before the sweeper sets off. */
  stageNeedScore: number;
}
export interface JinrenPointRow {
  id: number;
  stageId: number;
  /** Kind of the point and a number, such as `reward_1`; or `start`. */
  pointId: string;
  /** Column from the left, and row from below. */
  x: number;
  y: number;
  score: number;
  rewardAmounts: RewardAmounts;
  /** Events of which one happens at the point. */
  eventIds: readonly number[];
}
export interface JinrenEventRow {
  id: number;
  /** A `point_type`. */
  type: number;
  title: string;
  content: string;
  rewardAmounts: RewardAmounts;
}
export interface JinrenBaseConfigRow {
  id: number;
  startPower: number;
  /** `gridPower`: battery that each further cell takes. `supplyPower`: battery that a supply point gives. */
  gridPower: number;
  supplyPower: number;
  /** Game minutes for each cell. */
  gridTime: number;
  /** Paid runs after which the player gets the plan of a machine. */
  countRewardCount: number;
  /** Rows of the map from below, with a dot for each cell on which the sweeper can drive. */
  streets: readonly string[];
}

declare module '@/cfg' {
  interface Tables {
    jinren_stage_db: JinrenStageRow;
    jinren_point_db: JinrenPointRow;
    jinren_event_db: JinrenEventRow;
    jinren_base_config_db: JinrenBaseConfigRow;
  }
}
