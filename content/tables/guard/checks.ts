import { checks } from '../../checks';

export default checks({
  security_post_npc_db: {
    storyId: 'story_db',
    lieStoryId: 'story_db',
    warningStoryId: 'story_db',
    rule: ({ name, job, descWords, arrestErrorWords, strangeWords }) =>
      ([name, job, ...descWords].some((words) => words.length > 10) && 'the card has room for 10 signs a line') ||
      ([...arrestErrorWords, ...strangeWords].some((words) => words.length > 18) && 'a bubble has room for 18 signs'),
  },
  security_post_wrong_certificate_db: {
    npcId: 'security_post_npc_db',
    rule: ({ job, descWords }) => [job, ...descWords].some((words) => words.length > 10) && 'the card has room for 10 signs a line',
  },
  thief_trigger_db: {
    rule: ({ type, pretendId }, content) =>
      !content.row(type === 0 ? 'thief_normal_pretend_db' : 'thief_perfect_pretend_db', pretendId) && 'has no disguise',
  },
  nerve_test_score_db: { rule: ({ minScore, maxScore }) => minScore > maxScore && 'ends before it begins' },
});
