/** A title for the player's life so far. */
export interface WorkingStageEvaluateRow {
  id: number;
  name: string;
  /** Attribute 1 to 5 that must be the player's best. */
  attrId: number;
  /** Lowest total score for this title, 0 to 100. Each attribute needs a row with 0. */
  minScore: number;
  /** `initGetPlayerNum`: how many players are said to have this title at first. `addGetPlayerNum`: how many more each day. */
  initGetPlayerNum: [low: number, high: number];
  addGetPlayerNum: [low: number, high: number];
}
/** A deed that brings a photo: a story of its own, which the player starts from their card. */
export interface WorkingStageDeedRow {
  id: number;
  title: string;
  desc: string;
  /** May be empty. */
  picture: string;
  /** The first three are shown. */
  rewards: [itemId: number, amount: number][];
  /** Texts of what the player must do before the deed can begin, and the tasks that count it. The first two are shown, with their progress. */
  conditionDescs: string[];
  baseTaskIds: number[];
  /** Text of the progress: "%c" stands for the count, "%m" for the goal. */
  progressDescs: string[];
  /** First and last step of the deed's story. */
  unlockTaskId: number;
  finishNeedTaskId: number;
  condition: string;
}
/** A photo for the card. Its item has the same id. */
export interface WorkingStagePictureRow {
  id: number;
  picture: string;
  desc: string;
}
/** A stage of the road. Later stages have higher ids. */
export interface WorkingRoadTaskRow {
  id: number;
  /** First step of the stage's story. */
  taskId: number;
  /** A main task that also counts as this stage; 0 for none. */
  mainTaskId: number;
  icon: string;
  /** If empty, the title of the step `taskId` is shown. */
  title: string;
  /** A picture of `art/games/careerRoad.ts`; the one in pencil is called `…Pencil`. */
  house: string;
  /** Two lines about a finished stage, clear even to a player who comes back after a month. */
  past: string;
}
/** A side story, listed beside the road. `oldTaskId`: its first step in older saves, 0 if it is the same. */
export interface WorkingRoadBranchTaskRow {
  id: number;
  taskId: number;
  oldTaskId: number;
}
/** A visitor who walks along the road. */
export interface WorkingRoadNpcWordsRow {
  id: number;
  spineId: string;
  words: string[];
}
export interface WorkingRoadBaseConfigRow {
  id: number;
  /** Lines that the player says on the road. */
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
