import { checks } from '../../checks';

export default checks({
  trust_task_db: {
    npcId: 'trust_npc_db',
    startTaskId: 'plot_main_task_db',
    endTaskId: 'plot_main_task_db',
    rule: ({ desc }) => desc.length > 30 && `a notice has room for 30 signs: ${desc}`,
  },
  trust_shop_db: { 'price.0': 'item_template_db', 'items[].0': 'item_template_db', 'ownItems[]': 'item_template_db' },
  character_book_db: {
    'storyIds[]': 'character_story_db',
    rule: ({ introduction }) => introduction.length > 60 && `an introduction has room for 60 signs: ${introduction}`,
  },
  character_story_db: { 'rewards[].0': 'item_template_db' },
});
