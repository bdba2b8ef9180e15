import type { ItemReason } from '@/cfgIds';
import type { WorkKind } from '@/world/work/kinds';
import type { JobId } from '@/zvframework/Const';

/** One level of one job. */
export interface JobRow {
  id: number;
  /** An `E_JOB_ID`. */
  jobId: JobId;
  level: number;
  /** Open from the start; only the first level's word counts. */
  bDefaultUnlocked: 0 | 1;
  /** Experience to leave this level. */
  needExp: number;
  /** 元 of an ordinary game hour. */
  baseRewardAmount: number;
}
export interface JobBaseInfoRow {
  /** An `E_JOB_ID`. */
  id: number;
  title: string;
  /** 元 for the entrance test; 0 without one. */
  unlockConsume: number;
  /** Why that money went: an item reason. */
  testItemStatisId: ItemReason;
  /** Main task that comes first; 0 none. */
  preMainTaskId: number;
}

/** An hour of simple work, once a day: it needs no talent, only an answer for everybody who comes. */
export interface OddJobRow {
  id: JobId;
  /** `scene/<name>` */
  scene: string;
  /** The house of the map in which it is, if the river can come in. */
  house?: string;
  /** Told when the hour is over. */
  overStoryId: number;
  /** Said to the pay when nobody has left a tip. */
  noTips: string;
  /** As what the hour is paid, and what kind of work festivals take it for. */
  reason: ItemReason;
  workId: WorkKind;
  /** People who may come, and which of the two answers, 1 or 2, earns a tip. */
  guests: { who: string; storyId: number; help: number }[];
}

declare module '@/cfg' {
  interface Tables {
    job_db: JobRow;
    job_base_info_db: JobBaseInfoRow;
    odd_job_db: OddJobRow;
  }
}
