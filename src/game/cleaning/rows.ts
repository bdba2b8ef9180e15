/** 元 and four kinds of garbage. What is left out is 0. */
export type RewardAmounts = readonly number[];

export interface JinrenStageRow {
  id: number;
  /** 元 for any run. */
  baseMoney: number;
  /** Only after a video. */
  bRewardStage?: boolean;
  /** Points without which nobody sets off. */
  stageNeedScore: number;
}
export interface JinrenPointRow {
  id: number;
  stageId: number;
  /** Its kind and a number, such as `reward_1`, or `start`. */
  pointId: string;
  /** Its cell; rows count from below. */
  x: number;
  y: number;
  score: number;
  rewardAmounts: RewardAmounts;
  /** One of them happens there. */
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
  /** For one more cell, and from a supply point. */
  gridPower: number;
  supplyPower: number;
  /** Game minutes a cell. */
  gridTime: number;
  /** Runs that earn the plan of a machine. */
  countRewardCount: number;
  /** Rows of the plan, from below: a dot for each cell on which one can drive. */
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
