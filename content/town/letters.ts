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

/** What letters speak of. Players choose among three bodies for each, in this order: 1 to 3 ask how one is, 4 to 6 speak of food. */
export const SUBJECT = { own: 0, hello: 1, food: 2, toil: 3, advice: 4, night: 5 } as const;
const BODIES = 3;
export const subjectOf = (contentId: number): number => Math.min(SUBJECT.night, Math.max(SUBJECT.hello, Math.ceil(contentId / BODIES) || 0));

/** Rows of what the neighbours write, by their place in `people.ts`: how they address somebody, and what they say to a subject. */
export const addressOf = (person: number): number => 301 + person;
export const letterOf = (person: number, subject: number): number => 1001 + person * 10 + subject;
/** Letters in a help group: with a wished-for thing, and thanks for help. */
export const IN_GROUP = { gives: 6, thanks: 7 } as const;
export const wallOf = (person: number, line: number): number => 101 + 2 * person + line;
/** The first line of a letter of thanks for this thing. */
export const thanksFor = (sendItemId: number): number => 100 + sendItemId;

/** Rows of the letter tables from which townsfolk choose: small things, and an envelope for the answer. */
export const townWrites = {
  sendItemIds: [1, 2, 3, 4, 5, 6],
  envelopeId: 41,
  /** Fixed by the help groups: a wish fulfilled, an application accepted or refused. */
  wish: { preId: 201, contentId: 201 },
  accepted: { preId: 202, contentId: 202 },
  refused: { preId: 202, contentId: 203 },
} as const;
