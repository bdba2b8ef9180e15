import { checks } from '#content/checks';

/** Characters that fit into a speech bubble of the auction hall. */
const BUBBLE = 13;

export default checks({
  gamble_stone_auction_npc_db: { npcId: 'fix_NPC_feedback_db', itemId: 'gamble_raw_stone_db' },
  treasure_identification_npc_db: { npcId: 'fix_NPC_feedback_db', itemId: 'treasure_identification_item_db' },
  treasure_not_add_word_db: { rule: ({ content }) => content.length > BUBBLE && `takes a second line: "${content}"` },
});
