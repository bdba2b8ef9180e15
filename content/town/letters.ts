/** What a letter's title says about it. */
export const POST_TITLE_TYPE = {
  init: 0,
  default: 1,
  recordMoveRequest: 2,
  recordMoveReturn: 3,
  applyToJoinGuild: 4,
  inviteBigFlash: 5,
  agreeBigFlash: 6,
  sendBigFlashHelpAward: 7,
} as const;
export const POST_TYPE1 = { simple: 1, system: 2 } as const;
export const POST_TYPE2 = { simple: 1, reply: 2, system: 3, fillWish: 4, applyResult: 5 } as const;
export const POST_EQUIP_TYPE = { headwear: 1, cloth: 2, emote: 3, hairStyle: 4, hairDye: 5 } as const;

/** Rows of the letter tables from which townsfolk choose: greetings, bodies, small things, and what a helper writes on the wall. */
export const townWrites = {
  preIds: [1, 2, 3, 4],
  contentIds: [1, 2, 3, 4, 5, 6, 7, 8],
  sendItemIds: [1, 2, 3, 4, 5, 6],
  messageIds: [1, 2, 3, 4, 5, 6],
  /** Fixed by the help groups: a wish fulfilled, an application accepted. */
  wish: { preId: 201, contentId: 201 },
  accepted: { preId: 202, contentId: 202 },
} as const;
