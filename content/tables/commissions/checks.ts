/*
 * Checks that the commissions, the shop and the character book refer to rows that exist, and that
 * their longer texts fit on screen.
 */
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { checks } from '../../checks';

export default checks({
  inCode: { wants: [Item.ITEM_ID_TRUST_CARD] },
  trust_task_db: {
    npcId: 'trust_npc_db',
    startTaskId: 'plot_main_task_db',
    endTaskId: 'plot_main_task_db',
    // Exactly 30 signs still fit, and punctuation counts too.
    rule: ({ desc }) => desc.length > 30 && `a notice has room for 30 signs: ${desc}`,
  },
  trust_shop_db: { gives: ['items[].0'], wants: ['price.0'], 'ownItems[]': 'item_template_db' },
  character_book_db: {
    'storyIds[]': 'character_story_db',
    // Exactly 60 signs pass; the message quotes the text, which makes the row easy to find.
    rule: ({ introduction }) => introduction.length > 60 && `an introduction has room for 60 signs: ${introduction}`,
  },
  character_story_db: { gives: ['rewards[].0'] },
});
