import { answerOf, lessonOf, questionOf, questions } from '#content/goods/school/numbers';
import { rows } from '@/cfg';

/** Places of the right answer: each comes equally often, and none twice in a row. */
const PLACES = [2, 0, 3, 1, 0, 2, 1, 3];

export default rows(
  'learn_question_db',
  'screens',
  questions(({ content, answers, explain, hint: [hintName, hint] }, course, lesson, i) => [
    {
      id: questionOf(course, lesson, i),
      classId: lessonOf(course, lesson),
      content,
      ...answerOf(answers, PLACES[(5 * course + 3 * lesson + i) % PLACES.length]),
      explain,
      hintName,
      hint,
    },
  ]),
);
