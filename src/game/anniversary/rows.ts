/** Days after the first of the festival, and the hour. */
export type FeastDate = readonly [day: number, hour: number];

/** What the festival of tickets goes by, one row. */
export interface AnniversaryConfigRow {
  id: number;
  /** From here on the chests are open. */
  happyStart: FeastDate;
  dinnerStart: FeastDate;
  /** Gold for a work ticket. */
  buyTicketCost: number;
  /** While this step of a story is under way, litter lies in the park. */
  parkGarbageReplyTaksId: number;
  garbageItems: readonly number[];
  /** Least and most for a piece of litter. */
  garbageCount: readonly [number, number];
  /** Festival tickets for a won game at its stalls. */
  rewardChess: number;
  rewardGobang: number;
  rewardDoudizhu: number;
}
/** Tasks of a work follow each other in the order of the table, and begin anew after the last. */
export interface AnniversaryNormalTaskRow {
  id: number;
  workId: number;
  baseTaskId: number;
  title: string;
  /** Where it can be done: a path point, or `work`. */
  pathPoint: string;
  icon: string;
  /** Work tickets. */
  rewardTicketNum: number;
}
/** A story that one can join from a certain day on. The id is its first step. */
export interface AnniversaryLimitTaskRow {
  id: number;
  startTime: FeastDate;
  rewardTicketNum: number;
  /** The person it is about. */
  roleShadowIcon?: string;
}
/** A chest that is opened for festival tickets. */
export interface AnniversaryShopRow {
  id: number;
  name: string;
  nameColor: string;
  icon: string;
  dropId: number;
  needTicketNum: number;
}
/** Things that exist only during the festival; the id is the item. */
export interface AnniversaryItemRow {
  id: number;
}
export interface MillionaireBaseConfigRow {
  id: number;
  /** Work tickets a throw. */
  costTicketNum: number;
  /** What lies on a grid, and what does when that has nothing left to give. */
  millionaireDropId1: number;
  millionaireDropId2: number;
}
/** A guest of the dinner, in the order in which they stand; the last one is the host. */
export interface AnniversaryDinnerRow {
  id: number;
  /** 1: before the table, else behind it. */
  parentId: number;
  spineId: string;
  idleAnim: string;
  walkAnim: string;
  startX: number;
  startY: number;
  endX: number;
  endY: number;
  /** Speaks twice as many seconds after everybody has come. */
  wordIdx: number;
  word: string;
}
/** A line of the television. */
export interface AnniversaryTvRow {
  id: number;
  group: number;
  /** 1 葱葱, 2 小叶, 99 a passer-by who gets into the picture. */
  roleId: 1 | 2 | 99;
  word: string;
  /** Seconds after the line. */
  afterWordWait?: number;
  /** Behind the last line of a group: the one that follows. */
  jumpGroup?: number;
}

declare module '@/cfg' {
  interface Tables {
    anniversary_config_db: AnniversaryConfigRow;
    anniversary_normal_task_db: AnniversaryNormalTaskRow;
    anniversary_limit_task_db: AnniversaryLimitTaskRow;
    anniversary_shop_db: AnniversaryShopRow;
    anniversary_item_db: AnniversaryItemRow;
    millionaire_base_config_db: MillionaireBaseConfigRow;
    anniversary_dinner_db: AnniversaryDinnerRow;
    anniversary_tv_db: AnniversaryTvRow;
  }
}
