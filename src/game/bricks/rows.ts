import type { TitledTrade } from '@/game/options/hourOf';
import type { CarryingTool } from '@/world/carrying/Carrier';
import type { Raised } from '@/world/work/tellHour';
import type { TradeTitle } from '@/world/work/titles';
import type { JobId } from '@/zvframework/Const';
import type { ViewName } from '@/zvframework/view/view';

/** A brick carrier's title, and what the foreman expects at it. */
export interface MoveBrickTitleRow extends TradeTitle {
  /** Spans one after the other: in so many seconds, so many bricks picked up since the start of the stage. */
  targets: [seconds: number, bricks: number][];
  /** Bricks that one can carry at a time. */
  carries: number;
}

/** What a shift is like, by experience. The last stage also takes what lies outside every window. */
export interface MoveBrickStageRow {
  /** From 1 without gaps. */
  id: number;
  minExp: number;
  maxExp: number;
  /** Told once, before the first shift of the stage; 0 none. */
  guideStoryId: number;
  /** Two or three of `move_brick_product_line_db`. */
  productionLines: number[];
  /** Baskets of this group come, at most so many at a time (up to 6). */
  basketGroup: number;
  basketAmount: number;
  /** Seconds after which a basket that doesn't wait comes at the latest, beside the others. */
  hurryInterval: number;
  /** The foreman brings three tools of this group. */
  buffGroup: number;
  /** Seconds until he comes for the first time, and until he comes again. */
  firstBuffShowTime: number;
  buffRefreshInterval: number;
  /** Seconds. */
  stageDuration: number;
  /** The stage's name in statistics. */
  statis: string;
}

export interface MoveBrickProductLineRow {
  id: number;
  /** The kinds it makes, in turn. */
  brickId: number[];
  /** Seconds for a brick, while there is room for it. */
  pace: number;
}

export interface MoveBrickBrickRow {
  id: number;
  /** The kind that contractors count. */
  type: number;
  name: string;
  icon: string;
  width: number;
  height: number;
  /** The room it takes in a pile: from front to back, from side to side, and upward. */
  pileUpLen: number;
  pileUpWidth: number;
  pileUpHeight: number;
  /** 元 and experience in an ordinary basket, and in one that does not wait. */
  price1: number;
  exp1: number;
  price2: number;
  exp2: number;
}

export interface MoveBrickBasketRow {
  id: number;
  /** The group that stages name. */
  goup: number;
  weight: number;
  /** 0 waits, 1 leaves when its time is over. */
  type: 0 | 1;
  /** A kind of brick stands in it once. */
  demand: [brickId: number, min: number, max: number][];
  /** Seconds; more than 0 also where nobody counts them. */
  timeRange: [min: number, max: number];
}

/** Something that the foreman brings: it helps for a while. */
export interface MoveBrickBuffRow extends CarryingTool {
  /** The group that stages name; 0 comes from elsewhere. A group has three at least. */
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

/** What he remarks on: a target that is met, one that is not, the first basket of a shift that doesn't wait, and its last seconds. */
export const REMARK = { praise: 0, urging: 1, hurry: 2, lastRun: 3 } as const;
export type Remark = (typeof REMARK)[keyof typeof REMARK];
export interface MoveBrickOverseerDialogueRow {
  id: number;
  type: Remark;
  dialogue: string;
}

/** A notice on the board of the agency. */
export interface JobAgentJobsRow extends Raised {
  /** The board begins with the lowest: what brings most in a day stands there. */
  id: number;
  /** An `E_JOB_ID`; 0 for self-employed work. */
  jobId: JobId | 0;
  /** Plot task that must be finished; it stands before the condition. */
  preTaskId?: number;
  condition?: string;
  /** Opens when the notice is taken. */
  startDialog?: ViewName;
  /** Or the path point to which the player then walks. */
  leadsTo?: string;
  /** Or the view of the app on his phone with which he goes to work. */
  app?: string;
  /** The same work as its own door offers it: the notice says when that is open. */
  optionId?: number;
  title: string;
  desc: string;
  /** What follows on that for whoever still has to pass its paper. */
  test?: string;
  /** What is paid for, in words. */
  pay: string;
  /** What has to hold before it can begin, and the words for a player who comes earlier. */
  waits?: readonly [until: string, says: string];
  /**
   * 元 of an hour, for a beginner and a skilled worker, unless its own door says what clumsy hands earn; and how many hours of it a day has. Without the
   * first it brings things and no money.
   */
  hour?: readonly [first: number, later: number];
  hours: number;
  /** Between these hours of the day he comes and goes as he likes. */
  open?: readonly [from: number, to: number];
  /** Without a title to tell how good he is: his first try may bring less than a beginner's usual hour. */
  bSkilled?: true;
  /** 元 of an hour for slow hands in their first shift, where that is not the usual part. */
  clumsy?: number;
  /** The feature that knows the player's title in this trade. */
  titledBy?: TitledTrade;
  icon: string;
  /** The agency's part of the pay, 0 to 1. */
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
