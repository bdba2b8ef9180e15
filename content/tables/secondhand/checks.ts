import { checks } from '#content/checks';

/** Characters that fit into a bubble, in two lines. */
const BUBBLE = 26;

export default checks({
  second_hand_item_db: {
    gives: ['itemId'],
    wants: ['itemId'],
    'flawIds[]': 'second_hand_item_flaw_db',
    rule: ({ flawIds, failedDeductionRatio }) =>
      (flawIds.length < 4 && 'four spots are to be seen on it') || (failedDeductionRatio >= 1 && 'nobody buys it once a repair has failed'),
  },
  second_hand_npc_db: {
    id: 'fix_NPC_feedback_db',
    'itemIdPool[]': 'second_hand_item_db',
    spineId: 'spine_db',
    rule: ({ id, itemIdPool }, { row, rows }) => {
      const answered = new Set(
        rows('second_hand_npc_conversation_db')
          .filter(({ npcId }) => npcId === id)
          .map(({ flawId }) => flawId),
      );
      const silent = itemIdPool.flatMap((kind) => row('second_hand_item_db', kind)?.flawIds ?? []).filter((flaw) => !answered.has(flaw));
      return silent.length > 0 && `has nothing to say about ${silent.join(', ')}`;
    },
  },
  second_hand_npc_conversation_db: {
    npcId: 'second_hand_npc_db',
    flawId: 'second_hand_item_flaw_db',
    rule: ({ contents }) => contents.some((line) => line.length > BUBBLE) && 'says more than his bubble holds',
  },
});
