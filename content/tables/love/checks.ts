/*
 * Declares which columns of the love tables point to rows elsewhere, and adds rules for what a
 * plain id lookup can't see. A rule gives false for a good row and a message for a bad one.
 * Dialogue tables point back to themselves through `nextIds`, so a talk can't run on into the
 * other table.
 */
import { checks } from '../../checks';

/** Number of characters that fit into a bubble. */
const BUBBLE = 16;

/**
 * The ids from 10000233 on are wedding things from `items.ts` that code hands out; a new one of
 * that sort belongs in this list too.
 */
export default checks({
  inCode: {
    gives: [
      9111, 9115, 10000233, 10000234, 10000235, 10000237, 10000238, 10000239, 10002721, 10002722, 10002723, 10002724, 10002725, 10002726, 10002728,
      10002729, 10002730,
    ],
  },
  love_progress_db: {
    'meetEventIds[]': 'love_meet_event_db',
    baseStoryId: 'story_db',
    // A heroine at a step with an empty pool would wait forever.
    rule: ({ eventPool }, content) =>
      !content.rows('love_event_pool_db').some(({ poolId }) => poolId === eventPool) && `nothing can happen: pool ${eventPool} is empty`,
  },
  love_event_pool_db: { eventId: 'love_event_db' },
  love_event_db: { plotTaskId: 'plot_main_task_db', afterFriendCycleShow: 'love_friend_cycle_show_db' },
  love_meet_event_db: {
    storyId: 'story_db',
    // Spreading counts whole code points, not UTF-16 units. Exactly 16 characters pass, 17 are
    // reported.
    rule: ({ calls }) => [...calls].length > BUBBLE && `calls more than a bubble holds: ${calls}`,
  },
  love_gift_db: { wants: ['itemId'], nextStoryId: 'story_db' },
  love_treat_favority_db: { storyId: 'story_db', enquireLikeDialogueId: 'love_treat_dialogue_db', enquireUnlikeDialogueId: 'love_treat_dialogue_db' },
  love_treat_dialogue_db: { 'nextIds[]': 'love_treat_dialogue_db' },
  restaurant_db: {
    'startDialogueIds[]': 'love_treat_dialogue_db',
    'normalChatDialogues[]': 'love_treat_dialogue_db',
    'menus[]': 'love_restaurant_menu_db',
    // An empty list holds no id to look up, so the reference on `menus[]` alone would not notice
    // it.
    rule: ({ menus }) => menus.length === 0 && 'has nothing to eat',
  },
  love_menu_favority_db: { npcId: 'plot_npc_db', menuId: 'love_restaurant_menu_db' },
  love_restaurant_with_parent_db: {
    id: 'restaurant_db',
    'startDialogueIds[]': 'love_eat_with_parent_dialogue_db',
    'normalChatDialogues[]': 'love_eat_with_parent_dialogue_db',
  },
  love_eat_with_parent_dialogue_db: { 'nextIds[]': 'love_eat_with_parent_dialogue_db' },
  love_quarrel_db: { npcId: 'plot_npc_db', 'questionIds[]': 'love_quarrel_question_db' },
  love_quarrel_question_db: { 'optionIds[]': 'love_quarrel_option_db' },
  love_friend_cycle_show_db: { rule: ({ comment }) => comment.length === 0 && 'leaves the player nothing to say' },
});
