/*
 * Declares the rules for the evening school's tables: which column refers to which table, and what
 * a row needs to fit the screen and be playable. A rule gives a message for a bad row and a falsy
 * value for a good one, so its chain of || ends with the first problem found. Several rules also
 * look up other tables through content, because a course depends on its lessons, questions and
 * chat lines.
 */
import { checks } from '#content/checks';
import type { LearnQuestionRow, LearnTestQuestionRow } from '@/game/school/rows';

/** Number of characters that fit on the board and into the chat. */
const [ASKED, ANSWERED, EXPLAINED, HINTED, SAID, WRITTEN] = [32, 10, 42, 12, 24, 9];

/**
 * Holds what lesson questions and test questions have in common. Answers are compared as a set: 甲,
 * 乙, 甲, 丙 leaves three of four and is refused. A usual Chinese character counts as one sign, just
 * like a Latin letter.
 */
const unfair = ({ content, answerId, ...row }: LearnQuestionRow | LearnTestQuestionRow) => {
  const answers = [row.select1, row.select2, row.select3, row.select4];
  return (
    (!answerId && 'has no right answer: put a star before it') ||
    (new Set(answers).size < 4 && 'offers an answer twice') ||
    (content.length > ASKED && `a question has room for ${ASKED} signs`) ||
    (answers.some((says) => says.length > ANSWERED) && `an answer has room for ${ANSWERED} signs`)
  );
};

export default checks({
  learn_db: {
    gives: ['rewardId'],
    teacherSpine: 'spine_db',
    // With openEndTime 18, a lesson of two hours ends at 20 at the latest; three hours would just
    // pass, four would not. A test of 10 questions needs at least 11 to draw from.
    rule: ({ id, testQuestionNum, lessonUseTime }, content) => {
      const lessons = content.rows('learn_lesson_db').filter(({ lessonId }) => lessonId === id);
      const asked = new Set<string>();
      // Questions of the lessons and of the test go into one list, so the test can't repeat a
      // lesson's question either.
      const all = [
        ...content.rows('learn_question_db').filter(({ classId }) => lessons.some((lesson) => lesson.id === classId)),
        ...content.rows('learn_test_question_db').filter(({ lessonId }) => lessonId === id),
      ];
      for (const question of all) asked.add(question.content);
      // Only test questions have a lessonId; lesson questions have a classId instead, which is how
      // the two are told apart in the joint list.
      const inTest = all.filter((question) => 'lessonId' in question).length;
      return (
        (lessons.length === 0 && 'has no lessons') ||
        (asked.size < all.length && 'asks something twice') ||
        (inTest <= testQuestionNum && 'has too few questions for its test: it would be the same each time') ||
        (content.row('learn_config_db', 1)!.openEndTime + lessonUseTime > 21 && 'would last into the night')
      );
    },
  },
  learn_lesson_db: {
    lessonId: 'learn_db',
    rule: ({ id }, content) => {
      const count = content.rows('learn_question_db').filter(({ classId }) => classId === id).length;
      return (count < 3 || count > 5) && 'a lesson has three to five questions';
    },
  },
  learn_question_db: {
    classId: 'learn_lesson_db',
    // The player's chat needs exactly three lines for each question, while the teacher needs at
    // least one.
    rule: (row, content) =>
      unfair(row) ||
      (row.explain.length > EXPLAINED && `an explanation has room for ${EXPLAINED} signs`) ||
      (row.hint.length > HINTED && `whoever helps has room for ${HINTED} signs`) ||
      (content.rows('learn_player_bullet_chat_db').filter(({ questionId }) => questionId === row.id).length !== 3 &&
        'needs three lines for the chat') ||
      (!content.rows('learn_teacher_chat_db').some(({ questionId }) => questionId === row.id) && 'needs a line of the teacher'),
  },
  learn_test_question_db: { lessonId: 'learn_db', rule: unfair },
  learn_dummy_db: { figure: 'spine_db' },
  learn_player_bullet_chat_db: { rule: ({ label }) => label.length > WRITTEN && `the button has room for ${WRITTEN} signs` },
  learn_teacher_chat_db: { rule: ({ msg }) => msg.length > SAID && `her bubble has room for ${SAID} signs` },
});
