/*
 * Builds what the teacher says from two sources: general lines for waiting, right, wrong and
 * slept-through answers, and one line written for each lesson question.
 */
import { questionOf, questions } from '#content/goods/school/numbers';
import { rows } from '@/cfg';
import { type LearnTeacherChatRow, TEACHER } from '@/game/school/rows';

const { idle, right, wrong, question, asleep } = TEACHER;
/**
 * Lines that suit any question, grouped by type. Each must keep to the 24 signs that the checks
 * allow for her bubble.
 */
const always: readonly (readonly [LearnTeacherChatRow['type'], readonly string[]])[] = [
  [
    idle,
    [
      '想好了再按，不急。',
      '头离铃还有两寸。',
      '灯会闪，是老灯，不是暗号。',
      '写不下来的，用耳朵记。',
      '谁的肚子在叫？下课有包子。',
      '这题我当年也想了一会儿。',
    ],
  ],
  [right, ['对。坐下，坐下还是对的。', '对了。谁教的？……哦，我。', '很好，铃也替你高兴。', '对！后排的，听见没有？']],
  [wrong, ['不对，不过你醒着，这很重要。', '错得很有想法。看黑板。', '差一点。差的那点在黑板上。', '没关系，问题还在，你也还在。']],
  [asleep, ['……你也睡着了。来，看黑板。', '时间到。梦里答的不算。', '嘘，让他睡完这一题。']],
];

/**
 * General ids start at type * 100 + 1, so type 2 would have 201, 202 and so on. Their questionId 0
 * ties them to no question.
 */
export default rows('learn_teacher_chat_db', 'screens', [
  ...always.flatMap(([type, lines]) => lines.map((msg, i) => ({ id: type * 100 + i + 1, type, questionId: 0, msg }))),
  ...questions(({ teacher }, course, lesson, i) => {
    const questionId = questionOf(course, lesson, i);
    // The line takes over the question's id, so question ids must stay clear of the general ones.
    return [{ id: questionId, type: question, questionId, msg: teacher }];
  }),
]);
