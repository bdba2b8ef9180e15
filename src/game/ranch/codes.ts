/** Stored in saves and tables: never change a number. */
export const RANCH_ANIM_TYPE = { cattle: 1, sheep: 2, chicken: 3 } as const;
export type RanchAnimType = (typeof RANCH_ANIM_TYPE)[keyof typeof RANCH_ANIM_TYPE];
const actors = { [RANCH_ANIM_TYPE.cattle]: 'ranchCattle', [RANCH_ANIM_TYPE.sheep]: 'ranchSheep', [RANCH_ANIM_TYPE.chicken]: 'ranchChicken' } as const;
/** Returns the name under which the town remembers where an animal stands. */
export const actorOf = (animType: RanchAnimType, uid: number): string => `${actors[animType]}_${uid}`;
export const RANCH_GENDER = { male: 1, female: 2 } as const;
export type RanchGender = (typeof RANCH_GENDER)[keyof typeof RANCH_GENDER];
/** Indices of the lists in `ranch_cattle_db`. */
export const RANCH_GROWTH_STAGE = { child: 0, young: 1, adult: 2 } as const;
export const RANCH_STATE = {
  /** Walks behind the player until they stand in the ranch. */
  followRole: 1,
  backToCowshed: 2,
  /** Out on the grass. */
  free: 3,
  /** In the birth house, where she isn't seen. */
  pregnant: 4,
} as const;

export const EXPERIMENT_STATE = { error: 0, none: 1, executing: 2, fining: 3, fail: 4, die: 5, noExperimentAmount: 6 } as const;
export type ExperimentState = (typeof EXPERIMENT_STATE)[keyof typeof EXPERIMENT_STATE];
/** Results of experiments whose best value is remembered. */
export const EXPERIMENT_RESULT_TYPE = { hp: 1, weight: 2, mikeOutAmount: 3, woolOutAmount: 4 } as const;
export type ExperimentResultType = (typeof EXPERIMENT_RESULT_TYPE)[keyof typeof EXPERIMENT_RESULT_TYPE];
