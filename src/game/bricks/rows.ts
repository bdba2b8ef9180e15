import type { TitledTrade } from '@/game/options/hourOf';
import type { CarryingTool } from '@/world/carrying/Carrier';
import type { Raised } from '@/world/work/tellHour';
import type { TradeTitle } from '@/world/work/titles';
import type { JobId } from '@/zvframework/Const';
import type { ViewName } from '@/zvframework/view/view';

/** A brick carrier's title, and what the foreman expects of it. */
export interface MoveBrickTitleRow extends TradeTitle {
  /** Spans that run one after the other: seconds of the span, and bricks that must have been picked up in this shift when it ends. */
  targets: [seconds: number, bricks: number][];
  /** Bricks that the player can carry at a time, without tools. */
  carries: number;
}

/** Belts, baskets and tools of a shift. The player's experience decides the stage. The last stage also applies outside of all ranges. */
export interface MoveBrickStageRow {
  /** Ids run from 1 without gaps. */
  id: number;
  minExp: number;
  maxExp: number;
  /** Story that is told once, before the first shift of the stage; 0 for none. */
  guideStoryId: number;
  /** Ids of two or three belts in `move_brick_product_line_db`. */
  productionLines: number[];
  /** `basketGroup`: baskets of this group come. `basketAmount`: how many hang at a time, at most 6. */
  basketGroup: number;
  basketAmount: number;
  /** Seconds between two hurried baskets, at most. They come in addition to `basketAmount`. */
  hurryInterval: number;
  /** The foreman brings three tools of this group. */
  buffGroup: number;
  /** Seconds until the foreman first brings tools, and until he comes again. */
  firstBuffShowTime: number;
  buffRefreshInterval: number;
  /** Seconds of a shift. */
  stageDuration: number;
  /** The stage's name in statistics. */
  statis: string;
}

export interface MoveBrickProductLineRow {
  id: number;
  /** Kinds of bricks that the belt makes, in turn. */
  brickId: number[];
  /** Seconds between two bricks, while the belt has room. */
  pace: number;
}

export interface MoveBrickBrickRow {
  id: number;
  /** Kind of brick, as the contractor's site counts them. */
  type: number;
  name: string;
  icon: string;
  width: number;
  height: number;
  /** Size in a pile: depth, width and height. */
  pileUpLen: number;
  pileUpWidth: number;
  pileUpHeight: number;
  /** 元 and experience for each brick, in an ordinary basket (1) and in a hurried one (2). */
  price1: number;
  exp1: number;
  price2: number;
  exp2: number;
}

export interface MoveBrickBasketRow {
  id: number;
  /** Group that a stage names as its `basketGroup`. */
  goup: number;
  weight: number;
  /** 0 waits until it is full, 1 is hurried: it leaves when its time is over. */
  type: 0 | 1;
  /** Bricks that the basket wants: an amount between `min` and `max` is drawn. Each kind is listed once. */
  demand: [brickId: number, min: number, max: number][];
  /** Seconds until a hurried basket leaves. Above 0 for `type` 0 too, although such a basket never leaves. */
  timeRange: [min: number, max: number];
}

/** A tool that the foreman brings. It helps the player for a while. */
export interface MoveBrickBuffRow extends CarryingTool {
  /** Group that a stage names as its `buffGroup`, with at least three tools; 0 for tools that the foreman doesn't bring. */
  group: number;
  name: string;
  width: number;
  height: number;
  backIdleEmptyAnim: string;
  frontIdleEmptyAnim: string;
  backIdleWeightAnim: string;
  frontIdleWeightAnim: string;
  backRunEmptyAnim: string;
  frontRunEmptyAnim: string;
  backRunWeightAnim: string;
  frontRunWeightAnim: string;
}

/** Occasions for a remark of the foreman: a target that is met, one that is not, the first hurried basket of a shift, and its last seconds. */
export const REMARK = { praise: 0, urging: 1, hurry: 2, lastRun: 3 } as const;
export type Remark = (typeof REMARK)[keyof typeof REMARK];
export interface MoveBrickOverseerDialogueRow {
  id: number;
  type: Remark;
  dialogue: string;
}

/** A notice on the agency's board. */
export interface JobAgentJobsRow extends Raised {
  /** The board begins with the lowest id, so the jobs that pay most in a day have the lowest ids. */
  id: number;
  /** An `E_JOB_ID`; 0 for self-employed work. */
  jobId: JobId | 0;
  /** Plot task that must be finished before the notice has a place on the board. `condition` can still hide it there. */
  preTaskId?: number;
  condition?: string;
  /** Dialog that opens when the notice is taken. */
  startDialog?: ViewName;
  /** In place of a dialog: the path point to which the player walks. */
  leadsTo?: string;
  /** In place of a dialog: the view of the phone app in which the job begins. */
  app?: string;
  /** Row of `fix_NPC_option_db`: the option for the same job at its workplace, which also has the opening hours. */
  optionId?: number;
  title: string;
  desc: string;
  /** Added to `desc` while the player still has to pass the test for the job. */
  test?: string;
  /** The kind of pay, in words. */
  pay: string;
  /** Condition without which the job can't begin yet, and the text for a player who comes earlier. */
  waits?: readonly [until: string, says: string];
  /**
   * `hour`: 元 per hour for a beginner and a skilled worker, unless the option at the workplace says what a slow one earns; undefined for jobs that
   * pay in goods. `hours`: hours of this job that a day has room for.
   */
  hour?: readonly [first: number, later: number];
  hours: number;
  /** Hours of the day between which the player can come and go. */
  open?: readonly [from: number, to: number];
  /** The job has no titles, but needs skill: the first try may bring less than a beginner's usual hour. */
  bSkilled?: true;
  /** 元 per hour for a slow player in the first shift, if that isn't the usual part of `hour`. */
  clumsy?: number;
  /** Manager that knows the player's title in this trade. */
  titledBy?: TitledTrade;
  icon: string;
  /** The agency's share of the pay, 0 to 1. */
  share: number;
}

declare module '@/cfg' {
  interface Tables {
    move_brick_titlte_db: MoveBrickTitleRow;
    move_brick_stage_db: MoveBrickStageRow;
    move_brick_product_line_db: MoveBrickProductLineRow;
    move_brick_brick_db: MoveBrickBrickRow;
    move_brick_basket_db: MoveBrickBasketRow;
    move_brick_buff_db: MoveBrickBuffRow;
    move_brick_overseer_dialogue_db: MoveBrickOverseerDialogueRow;
    job_agent_jobs_db: JobAgentJobsRow;
  }
}
