import type { Addition } from '@/world/carrying/addition';

/** Least and most, both included. */
type Range = [from: number, to: number];
/** A worker is lively three times, and tired in between. One value for each lively time. */
type Rounds = [number, number, number];

/** The terms of a contractor's job. */
interface Terms {
  /** Whole hours between which the job can begin. */
  startWorkTime: number;
  endWorkTime: number;
  /** 元 that the player puts in. */
  bond: number;
  /** Shown after "工程预估收益:". */
  estimatedIncome: string;
}
/** Terms of a shift with three workers. The table has only row 1. */
export interface ContracterEngineeringItemRow extends Terms {
  id: number;
  /** Game hours that the shift takes. */
  workTime: number;
  /** Change of fullness and health, beside that of the passing hours. */
  full: number;
  health: number;
  /** The employer. */
  NpcId: number;
  /** Days until the next shift is offered. */
  intervalDays: Range;
}
/** Terms of a day of the long project. The table has only row 1. */
export interface ContracterEngineeringLongTermRow extends Terms {
  id: number;
}

export type Targets = [brickType: number, amount: number][];

/** A site for one shift. Its belts make, and its baskets ask for, the kinds of brick in `targets`. */
export interface ContracterMoveBrickStageRow {
  id: number;
  /** Up to three rows of `move_brick_product_line_db`. */
  productionLines: number[];
  /** `basketGroup`: the group from which baskets come. `basketAmount`: how many baskets hang on the site at a time, up to 6. */
  basketGroup: number;
  basketAmount: number;
  targets: Targets;
  /** Seconds from the start to the wage split. */
  stageDuration: number;
  /** Game seconds of work, as tasks count them. */
  workDuration: number;
}
/** Belts, baskets and targets of the long project's three phases. The table has only row 1. */
export interface ContracterLongTermMoveBrickStageRow {
  id: number;
  productionLines: [number[], number[], number[]];
  basketGroups: [number, number, number];
  basketAmount: number;
  targets1: Targets;
  targets2: Targets;
  targets3: Targets;
}

/** A tool for a worker. Its effect on their load, and how long it lasts, are in the row of `move_brick_buff_db` with the same id. */
export interface ContracterMoveBrickBuffRow {
  id: number;
  name: string;
  icon: string;
  /** Rounds of tools in which a shift may offer this tool. A new round begins with each fifth of the progress. */
  round: Range;
  /** Whether the tool is sold only in the store of the long project, and never offered in a shift. */
  bLongTerm: boolean;
  weight: number;
  /** 元 that the tool takes from the takings of a shift. */
  cost: number;
  /** Energy that the tool adds, of 100. */
  addEnergyValue: number;
  /** Whether the tool wakes bored workers. */
  bPurify: boolean;
  speedAdditionType: Addition;
  speedValue: number;
  /** Replaces `speedValue` while it rains or snows. */
  rainSpeedValue: number;
  amountValue: number;
  /** Seconds. */
  buffDuration: number;
  /** Whether the tool helps until the evening. */
  bUnlimitedTime: boolean;
  /** Price in the store of the long project. */
  budget: number;
  /** Id of the video that gives the player this tool. */
  advId: string;
}
/** Tools that help all day: against colds, against heatstroke, and one that keeps a worker from tiring. */
export const UNLIMITED_BUFF_ID = { zqy: 708004001, blg: 708004002, djx: 708004003 } as const;

/** Rates of a worker. In the long project they depend on loyalty. */
export interface WorkerRates {
  /**
   * Energy, of 100, in a second: `consumeRatio` is lost in good work, `resumeRatioBadState` is regained while tired, `restResumeRatio` while resting.
   */
  consumeRatio: number;
  resumeRatioBadState: number;
  restResumeRatio: number;
  /** Seconds that a bored worker stands idle. */
  boredomDuration: number;
  /** Design units a second. */
  moveSpeedGoodState: Rounds;
  moveSpeedBadState: number;
  /** Bricks at a time. */
  brikAmoutsGoodState: Rounds;
  brickAmountsBadState: Rounds;
}
export interface WorkerRow extends WorkerRates {
  /** 1 to 4. */
  id: number;
  name: string;
  headIcon: string;
  spineId: string;
  /** Distance of the carried pile from the worker's middle. */
  brickOffsetX: number;
  /** Their column of `role_move_anim_db`. */
  animPlayRatioName: `worker${1 | 2 | 3 | 4}`;
  /** Said at the beginning of a shift. */
  beginWord: string;
  /** Said on becoming lively, tired, lively, tired, lively, tired, bored, at rest, too hot, cold; '' for nothing. */
  workerChangeStateWord: string[];
  /** Said when the wage is good, and when it is slightly too low. */
  happyWord: string[];
  slientWord: string[];
  /** Chance of falling ill at each change of the weather, 0 to 1. */
  coldRatio: number;
  heatstrokeRatio: number;
  /** Game hours. */
  coldRecoveryTime: Range;
  heatstrokeRecoveryTime: Range;
  /** Text about their life, shown until they have been ill. */
  atHome: string;
  /** Stories that they may tell by the factory after work. */
  storyIds: number[];
  /** Line of `worker_chat_db` that they write when they leave. */
  walkOutChatId: number;
}
/** Rates of a worker in the long project. If several ranges hold the worker's loyalty, the last row counts. */
export interface WorkerStateRow extends WorkerRates {
  id: number;
  workerId: number;
  favorabilityRange: Range;
}

/** A line in the chat with a worker. */
export interface WorkerChatRow {
  id: number;
  workerId: number;
  /** Whether the player writes this line, and not the worker. */
  bPlayer?: boolean;
  /** Whether the line begins a talk. */
  bFirst?: boolean;
  /** Short text on the button, if the player writes the line. */
  title?: string;
  content?: string;
  /** Shown in place of words. */
  picture?: string;
  pictureSize?: [width: number, height: number];
  /** Lines that may follow; none ends the talk. */
  nextIds: number[];
  /**
   * Group of first lines. As soon as a line of the group has been written, the others aren't offered any more. Above 0 for all talks that begin by
   * themselves.
   */
  mutexGroup?: number;
  /** Range of loyalty in which a first line is offered; 0 leaves a side open. */
  favorabilityRange?: Range;
  /** Conditions of a first line: a group that must have come before, days since the last line, and what else must hold. */
  afterGroup?: number;
  daysLater?: number;
  Condition?: string;
  /** Whether the worker never begins a talk with this line. */
  bBanAutoTrigger?: boolean;
  /** Seconds for which the worker types the line. */
  inputDelay?: number;
  /** Loyalty that the line adds. */
  addFavorability?: number;
  /** Row of `fix_NPC_option_db`. */
  effectOptionId?: number;
  /** Plot task that must be finished before the worker writes the line. */
  preMainTaskId?: number;
  /** Comment of 石大勇, who reads along in the upper bed. */
  aside?: string;
  /** 元 that the player must have in the purse to write the line. The money isn't spent. */
  cost?: number;
}

/** Illnesses by number, as in `worker_life_desc_db`. */
export const sick_type = { cold: 1, heatstroke: 2 } as const;
export interface WorkerLifeDescRow {
  id: number;
  workerId: number;
  sickType: (typeof sick_type)[keyof typeof sick_type];
  /** `decs1`: while the worker is ill. `decs2`: once they are well again. */
  decs1: string;
  decs2: string;
}

declare module '@/cfg' {
  interface Tables {
    contracter_engineering_item_db: ContracterEngineeringItemRow;
    contracter_engineering_long_term_db: ContracterEngineeringLongTermRow;
    contracter_move_brick_stage_db: ContracterMoveBrickStageRow;
    contracter_long_term_move_brick_stage_db: ContracterLongTermMoveBrickStageRow;
    contracter_move_brick_buff_db: ContracterMoveBrickBuffRow;
    worker_db: WorkerRow;
    worker_state_db: WorkerStateRow;
    worker_chat_db: WorkerChatRow;
    worker_life_desc_db: WorkerLifeDescRow;
  }
}
declare module '@/world/rows' {
  /** Play rates for the workers on a site, because each walks differently. */
  interface RoleMoveAnimRow extends Partial<Record<WorkerRow['animPlayRatioName'], number>> {}
}
