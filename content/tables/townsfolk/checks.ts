import { motions } from '#art/people/motions';
import { type Content, checks } from '#content/checks';
import { fitting } from '#content/goods/fitting';
import { quietDoors } from '#content/goods/quietDoors';

/** Characters that fit into a speech bubble. */
const BUBBLE = 16;

/** Returns a message for a tag that isn't in `fix_NPC_feedback_db`. Only the two players and quiet doors may speak without a row there. */
const stranger = (tag: string, content: Content) =>
  !/^role2?$/.test(tag) &&
  !(tag in quietDoors) &&
  !content.rows('fix_NPC_feedback_db').some(({ npcTag }) => npcTag === tag) &&
  `names ${tag}, whom fix_NPC_feedback_db does not know`;
const tooLong = (...texts: string[]) => {
  const long = texts.find((text) => [...text].length > BUBBLE);
  return long !== undefined && `lets somebody say "${long}", and a bubble holds ${BUBBLE} signs`;
};

/** Returns a message for a line about a debt, a bed or the weather whose condition doesn't check that. */
const untrue = (condition: string, text: string) => {
  const missing = fitting.find(([said, when]) => said.test(text) && !condition.includes(when));
  return missing && `says "${text}" also when it is not so: \`fits\` adds ${missing[1]}`;
};

export default checks({
  pedestrain_db: { gives: ['throwGarbageItems[].0'], spineId: 'spine_db', rule: ({ npcTag }, content) => npcTag !== '' && stranger(npcTag, content) },
  role_conversation_db: {
    rule: ({ npcName, condition, content: text }, content) => stranger(npcName, content) || tooLong(text) || untrue(condition, text),
  },
  fix_NPC_behavior_db: {
    rule: ({ npcName, action, bubbleDescs }, content) =>
      stranger(npcName, content) ||
      tooLong(...bubbleDescs) ||
      (!(action in motions) && `wants ${action}, which nobody can do: see art/people/motions.ts`),
  },
});
