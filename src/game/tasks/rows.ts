/** One level of one job. */
export interface JobRow {
  id: number;
  /** An `E_JOB_ID`. */
  jobId: number;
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
  testItemStatisId: string;
  /** Main task that comes first; 0 none. */
  preMainTaskId: number;
}

/** What the story brings up by itself: when, and with which chat or story. */
export interface MainTaskRow {
  id: number;
  /** Step of its line. */
  taskProgress: number;
  /** 0 by the guide, 1 as soon as the condition holds, 2 in the evening, 3 in the evening on which a debt that was put off is due. */
  type: number;
  condition?: string;
  baseTaskId: number;
  /** 1 a chat, 2 a story, else nothing is said. */
  chatType?: number;
  storyId?: number;
}
export interface ForceTaskRow extends MainTaskRow {
  taskLine: number;
}
/** At which step the main line is while a task of the stories is the current one. */
export interface PlotMainToTaskProgressRow {
  /** The story's task. */
  id: number;
  taskLine: number;
  taskProgress: number;
}

declare module '@/cfg' {
  interface Tables {
    main_task_db: MainTaskRow;
    force_task_db: ForceTaskRow;
    plot_main_to_task_progress_db: PlotMainToTaskProgressRow;
    job_db: JobRow;
    job_base_info_db: JobBaseInfoRow;
  }
}
