/** `farm_worker_talent_db.effect`: what a worker is good at, and what a warden does for all of them. */
export const FARM_WORKER_TALENT_EFFECT = {
  /** So many seeds a day of his own. */
  FREE_SEED_X_TIMES: 1,
  /** A tool of his own for so many uses a day. */
  FREE_X_TOOL_Y: 2,
  /** So many times a day he needs no tool for one kind of work. */
  FREE_X_CATEGORY_TOOL_Y: 3,
  /** Wears a tool less, in percent; and all tools of a kind. */
  SUB_TOOL_DURABILITY_CONSUME: 4,
  SUB_TOOLCATEGORY_DURABILITY_CONSUME: 5,
  /** Hours a day. */
  ADD_WORK_DURATION: 6,
  /** 元 a day. */
  SUB_WORK_WAGES: 7,
  ADD_FOCUS: 8,
  ADD_TOTAL_WORK_DURATION: 9,
  SUB_ALL_WAGES: 10,
  ADD_ALL_FOCUS: 11,
  /** Brings so many of one tool each morning. */
  ADD_SOME_TOOLS_EVERYDAY: 12,
} as const;
export type TalentEffect = (typeof FARM_WORKER_TALENT_EFFECT)[keyof typeof FARM_WORKER_TALENT_EFFECT];

/** What a bed needs. Saves keep these numbers. */
export const FARM_WORKER_TASK_TYPE = { NONE: 0, PLOW: 1, SEEDING: 2, WATTERING: 3, FEEDING: 4, DISINSECTION: 5, HARVEST: 6 } as const;
export type TaskType = (typeof FARM_WORKER_TASK_TYPE)[keyof typeof FARM_WORKER_TASK_TYPE];
