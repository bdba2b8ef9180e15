/** The effects of talents (`farm_worker_talent_db.effect`): those of a worker, and those of a warden for all workers. */
export const FARM_WORKER_TALENT_EFFECT = {
  /** Brings this many seeds a day. */
  FREE_SEED_X_TIMES: 1,
  /** Brings a tool for this many uses a day. */
  FREE_X_TOOL_Y: 2,
  /** Needs no tool for one kind of work, this many times a day. */
  FREE_X_CATEGORY_TOOL_Y: 3,
  /** Wears a tool, or all tools of a kind, this many percent less. */
  SUB_TOOL_DURABILITY_CONSUME: 4,
  SUB_TOOLCATEGORY_DURABILITY_CONSUME: 5,
  /** Works this many hours a day longer. */
  ADD_WORK_DURATION: 6,
  /** Costs this many 元 a day less. */
  SUB_WORK_WAGES: 7,
  ADD_FOCUS: 8,
  ADD_TOTAL_WORK_DURATION: 9,
  SUB_ALL_WAGES: 10,
  ADD_ALL_FOCUS: 11,
  /** Brings this many of one tool each morning. */
  ADD_SOME_TOOLS_EVERYDAY: 12,
} as const;
export type TalentEffect = (typeof FARM_WORKER_TALENT_EFFECT)[keyof typeof FARM_WORKER_TALENT_EFFECT];

/** Tasks that a bed may need. Saves keep these numbers. */
export const FARM_WORKER_TASK_TYPE = { NONE: 0, PLOW: 1, SEEDING: 2, WATTERING: 3, FEEDING: 4, DISINSECTION: 5, HARVEST: 6 } as const;
export type TaskType = (typeof FARM_WORKER_TASK_TYPE)[keyof typeof FARM_WORKER_TASK_TYPE];
