import { checks } from '#content/checks';

/** Signs in a bubble. */
const BUBBLE = 16;

export default checks({
  pedestrain_db: { spineId: 'spine_db', 'throwGarbageItems[].0': 'item_template_db' },
  role_conversation_db: {
    rule: ({ npcName, content: text }, content) => {
      if (!/^role2?$/.test(npcName) && !content.rows('fix_NPC_feedback_db').some(({ npcTag }) => npcTag === npcName))
        return `lets ${npcName} speak, whom fix_NPC_feedback_db does not know`;
      return [...text].length > BUBBLE && `has ${[...text].length} signs, and a bubble holds ${BUBBLE}`;
    },
  },
});
