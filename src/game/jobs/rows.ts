import type { ItemReason } from '@/cfgIds';
import type { WorkKind } from '@/world/work/kinds';
import type { JobId } from '@/zvframework/Const';

/** A level of a job. */
export interface JobRow {
  id: number;
  /** An `E_JOB_ID`. */
  jobId: JobId;
  level: number;
  /** 1: open from the start. Only the first level's value counts. */
  bDefaultUnlocked: 0 | 1;
  /** Experience for the next level. */
  needExp: number;
  /** 元 for an ordinary game hour. */
  baseRewardAmount: number;
}
export interface JobBaseInfoRow {
  /** An `E_JOB_ID`. */
  id: number;
  title: string;
  /** 元 for the entrance test; 0 for jobs without a test. */
  unlockConsume: number;
  /** Item reason under which the fee for the test is booked. */
  testItemStatisId: ItemReason;
  /** The task before the job; 0 for none. */
  preMainTaskId: number;
}

/** Pay of an hour of simple work, and its effect on the player's state. */
export interface OddHourTerms {
  /** 元 for the hour. `tip`: 元 from each guest who was helped. */
  pay: number;
  tip: number;
  feel: number;
  full: number;
  health: number;
}

/** A guest in an hour of simple work. */
export interface OddGuest {
  who: string;
  /** The guest's first words. `good`: the story row that ends the talk if they were helped. */
  storyId: number;
  good: number;
  /**
   * For guests who order first. `halves`: the two halves of the order. `comes`: the row in which they come for it. `mixedUp`: their last row if they
   * get a wrong one. `first`: what they wanted before they changed their mind.
   */
  order?: { halves: readonly [string, string]; comes: number; mixedUp: number; first?: readonly [string, string] };
  /** Whether the guest must be listened to: their last words alone lead to a wrong answer. One of these comes in each hour. */
  bKeen?: boolean;
  /** What helps the guest, if others may need the same. */
  needs?: string;
  /** Set if the guest comes in this life only. */
  life?: 1 | 2;
}
/** An hour of simple work, once a day: the player answers the wishes of some guests. */
export interface OddJobRow extends OddHourTerms {
  id: JobId;
  /** `scene/<name>` */
  scene: string;
  /** The house on the map, if the flood can reach it. */
  house?: string;
  /** A short hint on the screen, for the whole hour. */
  advice: string;
  /** Stories for the end of the hour, told in turn. */
  overStoryIds: readonly number[];
  /** Words with the pay when no guest gave a tip. */
  noTips: string;
  /** The item reason of the pay. `workId`: what the job counts as for festivals. */
  reason: ItemReason;
  workId: WorkKind;
  guests: OddGuest[];
}

declare module '@/cfg' {
  interface Tables {
    job_db: JobRow;
    job_base_info_db: JobBaseInfoRow;
    odd_job_db: OddJobRow;
  }
}
