/*
 * Checks that questions lead to existing directions and further questions, and that their titles
 * and waiting times are usable.
 */
import { checks } from '#content/checks';

export default checks({
  gpt_question_db: {
    directionId: 'gpt_question_direction_db',
    'nextQuestionIds[]': 'gpt_question_db',
    // A title of exactly eight signs passes; a wait of 0 doesn't.
    rule: ({ questionTitle, waitTime }) =>
      (questionTitle.length > 8 && `a button holds eight signs: ${questionTitle}`) || (waitTime <= 0 && 'even a machine takes a moment'),
  },
});
