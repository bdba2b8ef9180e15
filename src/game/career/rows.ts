/** What a life is called at present. */
export interface WorkingStageEvaluateRow {
  id: number;
  name: string;
  /** Attribute 1 to 5 that must be the player's best. */
  attrId: number;
  /** From which total on, 0 to 100. Keep one row at 0 for each attribute. */
  minScore: number;
  /** How many are said to hold it at first, and how many join them in a day. */
  initGetPlayerNum: [low: number, high: number];
  addGetPlayerNum: [low: number, high: number];
}
/** Something worth a photograph: a story of its own, which the player begins himself. */
export interface WorkingStageDeedRow {
  id: number;
  title: string;
  desc: string;
  /** May be empty. */
  picture: string;
  /** Three are shown. */
  rewards: [itemId: number, amount: number][];
  /** What has to be done before it can begin; two are shown, with how far each is. */
  conditionDescs: string[];
  baseTaskIds: number[];
  /** May hold "%c" and "%m". */
  progressDescs: string[];
  /** First and last step of its story. */
  unlockTaskId: number;
  finishNeedTaskId: number;
  condition: string;
}
/** A photograph for the card; its id is that of the thing. */
export interface WorkingStagePictureRow {
  id: number;
  picture: string;
  desc: string;
}

declare module '@/cfg' {
  interface Tables {
    working_stage_evaluate_db: WorkingStageEvaluateRow;
    working_stage_deed_db: WorkingStageDeedRow;
    working_stage_picture_db: WorkingStagePictureRow;
  }
}
