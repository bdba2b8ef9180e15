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
/** A stage of the road. Those further on have higher ids. */
export interface WorkingRoadTaskRow {
  id: number;
  /** First step of its story. */
  taskId: number;
  /** Of a main task that stands for it as well; 0: none. */
  mainTaskId: number;
  icon: string;
  /** Without one it is called after that first step. */
  title: string;
  /** A picture of `art/games/careerRoad.ts`; the one in pencil is called `…Pencil`. */
  house: string;
  /** Two lines for a stage that is over, also for a player who comes back after a month. */
  past: string;
}
/** A story beside the road; `oldTaskId` is where it began in older lives, 0 where it always began there. */
export interface WorkingRoadBranchTaskRow {
  id: number;
  taskId: number;
  oldTaskId: number;
}
/** A visitor who comes back along the road. */
export interface WorkingRoadNpcWordsRow {
  id: number;
  spineId: string;
  words: string[];
}
export interface WorkingRoadBaseConfigRow {
  id: number;
  /** What the player says to himself. */
  roleWords: string[];
  /** Seconds between two visitors. */
  generateNpcInterval: number;
}

declare module '@/cfg' {
  interface Tables {
    working_road_task_db: WorkingRoadTaskRow;
    working_road_branch_task_db: WorkingRoadBranchTaskRow;
    working_road_npc_words_db: WorkingRoadNpcWordsRow;
    working_road_base_config_db: WorkingRoadBaseConfigRow;
    working_stage_evaluate_db: WorkingStageEvaluateRow;
    working_stage_deed_db: WorkingStageDeedRow;
    working_stage_picture_db: WorkingStagePictureRow;
  }
}
