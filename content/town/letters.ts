/** Kinds of titles for letters. */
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

/** Subjects of letters. Players choose among three texts for each, in this order: 1 to 3 ask how the other person is, 4 to 6 are about food. */
export const SUBJECT = { own: 0, hello: 1, food: 2, toil: 3, advice: 4, night: 5 } as const;
const BODIES = 3;
export const subjectOf = (contentId: number): number => Math.min(SUBJECT.night, Math.max(SUBJECT.hello, Math.ceil(contentId / BODIES) || 0));

/** Ids of a neighbour's texts, by the neighbour's place in `people.ts`: the address, and a letter about a subject. */
export const addressOf = (person: number): number => 301 + person;
export const letterOf = (person: number, subject: number): number => 1001 + person * 10 + subject;
/** Subjects of letters in a help group: one with a wished-for item, and thanks for help. */
export const IN_GROUP = { gives: 6, thanks: 7 } as const;
export const wallOf = (person: number, line: number): number => 101 + 2 * person + line;
/** Returns the id of the first line in a letter of thanks for this item. */
export const thanksFor = (sendItemId: number): number => 100 + sendItemId;

/** Rows of the letter tables from which the neighbours choose: small items, and an envelope for the answer. */
export const townWrites = {
  sendItemIds: [1, 2, 3, 4, 5, 6],
  envelopeId: 41,
  /** Texts that belong to the help groups: a wish that comes true, and an application that is accepted or refused. */
  wish: { preId: 201, contentId: 201 },
  accepted: { preId: 202, contentId: 202 },
  refused: { preId: 202, contentId: 203 },
} as const;
