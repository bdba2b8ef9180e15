/*
 * Declares the checks for the guard tables: which columns must point to stories, figures or
 * people, and how long a text may be before it outgrows its card or bubble. A rule yields a
 * complaint as text, or false when the row is fine.
 */
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { checks } from '../../checks';

export default checks({
  inCode: { gives: [Item.ITEM_ID_REPORT_BOOK] },
  security_post_npc_db: {
    storyId: 'story_db',
    lieStoryId: 'story_db',
    warningStoryId: 'story_db',
    // The card is checked first, so a row that breaks both limits reports only the card. Exactly
    // 10 or 18 signs still pass.
    rule: ({ name, job, descWords, arrestErrorWords, strangeWords }) =>
      ([name, job, ...descWords].some((words) => words.length > 10) && 'the card has room for 10 signs a line') ||
      ([...arrestErrorWords, ...strangeWords].some((words) => words.length > 18) && 'a bubble has room for 18 signs'),
  },
  security_post_wrong_certificate_db: {
    npcId: 'security_post_npc_db',
    rule: ({ job, descWords }) => [job, ...descWords].some((words) => words.length > 10) && 'the card has room for 10 signs a line',
  },
  subway_check_npc_db: {
    ...{ id: 'spine_db', storyId: 'story_db', normalStoryId: 'story_db', bagStoryId: 'story_db', impatientStoryId: 'story_db' },
    ...{ warnNormalStoryId: 'story_db', warnAbnormalStoryId: 'story_db', skaterStoryId2: 'story_db' },
    rule: ({ normalWards, checkOverWords, badGuyWord }) =>
      [...normalWards, ...checkOverWords, badGuyWord].some((words) => words.length > 16) && 'a bubble has room for 16 signs',
  },
  security_car_db: { npcId: 'spine_db' },
  security_fighting_dialogue_db: { rule: ({ dialogue }) => dialogue.length > 18 && 'a bubble has room for 18 signs' },
  security_quarrel_dialogue_db: { rule: ({ dialogue }) => dialogue.length > 18 && 'a bubble has room for 18 signs' },
  thief_trigger_db: {
    // The table depends on the type: 0 looks up `pretendId` among the normal disguises, and any
    // other value among the perfect ones.
    rule: ({ type, pretendId }, content) =>
      !content.row(type === 0 ? 'thief_normal_pretend_db' : 'thief_perfect_pretend_db', pretendId) && 'has no disguise',
  },
  nerve_test_score_db: { rule: ({ minScore, maxScore }) => minScore > maxScore && 'ends before it begins' },
});
