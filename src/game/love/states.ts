// Saved numbers: never change them.
export const LOVE_NPC_MOOD = { ANGRY: 1, HAPPY: 2, NORMAL: 3, SAD: 4 } as const;
export type LoveMood = (typeof LOVE_NPC_MOOD)[keyof typeof LOVE_NPC_MOOD];
/** `ACCOMPANY`: time spent together. `CONSUME`: money. */
export const LOVE_EVENT_TYPE = { NONE: 0, ACCOMPANY: 1, CONSUME: 2 } as const;
export type LoveEventType = (typeof LOVE_EVENT_TYPE)[keyof typeof LOVE_EVENT_TYPE];
export const LOVE_EVENT_STATE = { NOT_RECEIVE: 0, EXECUTING: 1, FINISHED: 2 } as const;
export type LoveEventState = (typeof LOVE_EVENT_STATE)[keyof typeof LOVE_EVENT_STATE];
/** `EXETING`: a heroine is out with the player for a meal. */
export const LOVE_TREAT_STATE = { LOCK: 0, EXETING: 1, FINISHED: 2 } as const;
export type LoveTreatState = (typeof LOVE_TREAT_STATE)[keyof typeof LOVE_TREAT_STATE];
export const LOVE_MEET_EVENT_TYPE = { RAIN_UMBRELLA: 1, BRICK_DRINK: 2, TREAT_DATE_ACCIDENT: 3 } as const;
export const LOVE_EVENT_CATEGORY = { FLYER: 1 } as const;
export const ENGAGEMENT_CONFIRM_STATE = { NONE: 0, TIPED: 1, FINISHED: 2 } as const;
export type EngagementConfirmState = (typeof ENGAGEMENT_CONFIRM_STATE)[keyof typeof ENGAGEMENT_CONFIRM_STATE];
export const LOVE_TAGS = { ENGAGEMENT_CONFIRM: 'ENGAGEMENT_CONFIRM' } as const;
/** Effects of a line in a talk. */
export const LOVE_DIALOGUE_EFFECT = {
  ADD_ITEM: 'ADD_ITEM',
  ADD_BUFF: 'ADD_BUFF',
  SUB_LOVE_LEVEL: 'SUB_LOVE_LEVEL',
  PLAY_ANIM: 'PLAY_ANIM',
  PLAY_EFFECT: 'PLAY_EFFECT',
  END_TREAT: 'END_TREAT',
  MENU: 'MENU',
} as const;
