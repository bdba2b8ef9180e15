/** The numbers are kept in saves and rows: never change them. Lists of `pig_anim_db` have a value for each stage. */
export const PIG_STAGE = { child: 0, young: 1, adult: 2, old: 3, dead: 4 } as const;
export type PigStage = (typeof PIG_STAGE)[keyof typeof PIG_STAGE];
export const PIG_ESTRUS_STATE = { wait: 0, estrus: 1, pregnant: 2, nurturing: 3 } as const;
export const PIG_GENDER = { male: 1, female: 2 } as const;
export type PigGender = (typeof PIG_GENDER)[keyof typeof PIG_GENDER];
export const PIG_BEHAVIOR_STATE = { free: 0, rest: 1, eatBreakfast: 2, eatDinner: 3 } as const;
/** `wait`: the order is offered. `doing`: the player has accepted it. */
export const PIG_ORDER_STATE = { wait: 0, doing: 1 } as const;
export const PIG_EVENT_TYPE = { dead: 1, buyPig: 2, bornChild: 3, leaveNoHouse: 4, leaveHungry: 5 } as const;
export type PigEventType = (typeof PIG_EVENT_TYPE)[keyof typeof PIG_EVENT_TYPE];
export const PIG_ANIM_NAME = { idle: 'idle', walk: 'walk', run: 'run', rest: 'sleep' } as const;
export type PigAnimName = keyof typeof PIG_ANIM_NAME;

/** Places at the trough. The first half is on its left. */
export const PIG_TROUGH_SEAT_MAX = 16;
