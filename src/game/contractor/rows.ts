import type { Addition } from '@/world/carrying/addition';

/** Least and most, both included. */
type Range = [from: number, to: number];
/** One value for each of the three rounds between two tiring ones. */
type Rounds = [number, number, number];

/** The terms of a contractor's work. */
interface Terms {
  /** Whole hours between which it can begin. */
  startWorkTime: number;
  endWorkTime: number;
  /** 元 that the contractor puts in. */
  bond: number;
  /** Shown after "工程预估收益:". */
  estimatedIncome: string;
}
/** Row 1: a shift with three men. */
export interface ContracterEngineeringItemRow extends Terms {
  id: number;
  /** Game hours that it takes. */
  workTime: number;
  /** What it does to fullness and health, beside the hours that pass. */
  full: number;
  health: number;
  /** The employer. */
  NpcId: number;
  /** Days until the next one is offered. */
  intervalDays: Range;
}
/** Row 1: a day of the long project. */
export interface ContracterEngineeringLongTermRow extends Terms {
  id: number;
}

export type Targets = [brickType: number, amount: number][];

/** A site for one shift. Its lines make, and its baskets want, what the targets count. */
export interface ContracterMoveBrickStageRow {
  id: number;
  /** Up to three of `move_brick_product_line_db`. */
  productionLines: number[];
  /** Baskets of this group come, at most so many at a time (up to 6). */
  basketGroup: number;
  basketAmount: number;
  targets: Targets;
  /** Seconds from the start to the wage split. */
  stageDuration: number;
  /** Game seconds that tasks count. */
  workDuration: number;
}
/** Row 1: lines, baskets and targets of the project's three phases. */
export interface ContracterLongTermMoveBrickStageRow {
  id: number;
  productionLines: [number[], number[], number[]];
  basketGroups: [number, number, number];
  basketAmount: number;
  targets1: Targets;
  targets2: Targets;
  targets3: Targets;
}

/** Something for a worker. What it does to his load, and for how long, stands in the row of `move_brick_buff_db` with the same id. */
export interface ContracterMoveBrickBuffRow {
  id: number;
  name: string;
  icon: string;
  /** Rounds of tools in which a shift may offer it: one begins with each fifth of the progress. */
  round: Range;
  /** For the store of the long project; shifts never offer it. */
  bLongTerm: boolean;
  weight: number;
  /** 元 that it takes from the takings of a shift. */
  cost: number;
  /** Of 100. */
  addEnergyValue: number;
  /** Wakes bored men. */
  bPurify: boolean;
  speedAdditionType: Addition;
  speedValue: number;
  /** In place of `speedValue` while it rains or snows. */
  rainSpeedValue: number;
  amountValue: number;
  /** Seconds. */
  buffDuration: number;
  /** The tool helps until the evening. */
  bUnlimitedTime: boolean;
  /** What one costs in the store of the long project. */
  budget: number;
  /** The video that gives one. */
  advId: string;
}
/** Those that help all day, as the rules know them: against colds, against heatstroke, and the one that makes a man burn. */
export const UNLIMITED_BUFF_ID = { zqy: 708004001, blg: 708004002, djx: 708004003 } as const;

/** How somebody works: for the long project by his loyalty. */
export interface WorkerRates {
  /** Energy, of 100, that a second of good work takes, and that comes back while he is tired and while he rests. */
  consumeRatio: number;
  resumeRatioBadState: number;
  restResumeRatio: number;
  /** Seconds. */
  boredomDuration: number;
  /** Units a second. */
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
  /** How far from his middle he carries the pile. */
  brickOffsetX: number;
  /** His column of `role_move_anim_db`. */
  animPlayRatioName: `worker${1 | 2 | 3 | 4}`;
  /** Said at the beginning of a shift. */
  beginWord: string;
  /** Said when he gets lively, tired, lively, tired, lively, tired, bored, at rest, too hot, cold; '' for nothing. */
  workerChangeStateWord: string[];
  /** What he says to a good wage, and to one that is not quite it. */
  happyWord: string[];
  slientWord: string[];
  /** 0 to 1, at each change of the weather. */
  coldRatio: number;
  heatstrokeRatio: number;
  /** Game hours. */
  coldRecoveryTime: Range;
  heatstrokeRecoveryTime: Range;
  /** How he lives, as long as he has never been ill. */
  atHome: string;
  /** Told when he waits by the factory after work. */
  storyIds: number[];
  /** Line of `worker_chat_db` that he sends when he has had enough. */
  walkOutChatId: number;
}
/** The last row of a worker whose range holds his loyalty counts. */
export interface WorkerStateRow extends WorkerRates {
  id: number;
  workerId: number;
  favorabilityRange: Range;
}

/** A line in the chat with a worker. */
export interface WorkerChatRow {
  id: number;
  workerId: number;
  /** The player's line. */
  bPlayer?: boolean;
  /** Begins a conversation. */
  bFirst?: boolean;
  /** What the player picks, for his own lines. */
  title?: string;
  content?: string;
  /** Shown in place of words. */
  picture?: string;
  pictureSize?: [width: number, height: number];
  /** Lines that may follow; none ends the conversation. */
  nextIds: number[];
  /** Of openings: once a line of a group has been said, no other of it is offered. Above 0 for all that come by themselves. */
  mutexGroup?: number;
  /** Loyalty at which an opening is offered; 0 leaves a side open. */
  favorabilityRange?: Range;
  /** Of openings: another group that must have come before, nights since the last line, and what else must hold. */
  afterGroup?: number;
  daysLater?: number;
  Condition?: string;
  /** The worker never begins with it himself. */
  bBanAutoTrigger?: boolean;
  /** Seconds that he types. */
  inputDelay?: number;
  /** Loyalty. */
  addFavorability?: number;
  /** Row of `fix_NPC_option_db`. */
  effectOptionId?: number;
  /** Plot task that must be finished before he goes on. */
  preMainTaskId?: number;
  /** What 石大勇, who reads along, calls down from the upper bed. */
  aside?: string;
  /** 元 that one must have on oneself to say it. It takes none. */
  cost?: number;
}

/** The numbers of illnesses, as the life notes know them. */
export const sick_type = { cold: 1, heatstroke: 2 } as const;
export interface WorkerLifeDescRow {
  id: number;
  workerId: number;
  sickType: (typeof sick_type)[keyof typeof sick_type];
  /** While he is ill, and when he is well again. */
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
  /** Play rates of the men on a site, who walk each in his own way. */
  interface RoleMoveAnimRow extends Partial<Record<WorkerRow['animPlayRatioName'], number>> {}
}
