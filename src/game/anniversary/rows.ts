/** A moment of the festival. `day`: days after its first day. */
export type FeastDate = readonly [day: number, hour: number];

/** Settings of the festival. The table has one row. */
export interface AnniversaryConfigRow {
  id: number;
  /** From this moment on players can open the chests. */
  happyStart: FeastDate;
  dinnerStart: FeastDate;
  /** 元 for a work ticket. */
  buyTicketCost: number;
  /** During this step of a story, litter lies in the park. */
  parkGarbageReplyTaksId: number;
  garbageItems: readonly number[];
  /** Least and most items in a piece of litter. */
  garbageCount: readonly [number, number];
  /** Festival tickets for a won game at a stall. */
  rewardChess: number;
  rewardGobang: number;
  rewardDoudizhu: number;
}
/** A task of a job. The tasks of one job follow in the order of the table, and start again after the last. */
export interface AnniversaryNormalTaskRow {
  id: number;
  workId: number;
  baseTaskId: number;
  title: string;
  /** Where the player can do the task: a path point, or `work`. */
  pathPoint: string;
  icon: string;
  /** Work tickets for the task. */
  rewardTicketNum: number;
}
/** A story that players can join from a certain day on. `id`: its first step. */
export interface AnniversaryLimitTaskRow {
  id: number;
  startTime: FeastDate;
  rewardTicketNum: number;
  /** Portrait of the person whom the story is about. */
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
/** An item that exists only during the festival. */
export interface AnniversaryItemRow {
  id: number;
}
export interface MillionaireBaseConfigRow {
  id: number;
  /** Work tickets for a throw. */
  costTicketNum: number;
  /** `millionaireDropId1`: gifts on the squares. `millionaireDropId2`: used when the first has nothing left. */
  millionaireDropId1: number;
  millionaireDropId2: number;
}
/** A guest of the dinner. The last row is the host. */
export interface AnniversaryDinnerRow {
  id: number;
  /** 1 for guests in front of the table, else they are behind it. */
  parentId: number;
  spineId: string;
  idleAnim: string;
  walkAnim: string;
  startX: number;
  startY: number;
  endX: number;
  endY: number;
  /** The line comes 2 × `wordIdx` seconds after the last guest has arrived. */
  wordIdx: number;
  word: string;
}
/** A line of the television programme. */
export interface AnniversaryTvRow {
  id: number;
  group: number;
  /** 1 葱葱, 2 小叶, 99 a passer-by who gets into the picture. */
  roleId: 1 | 2 | 99;
  word: string;
  /** Seconds until the next line. */
  afterWordWait?: number;
  /** On the last line of a group: the group that follows. */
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
