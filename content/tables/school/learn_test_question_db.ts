/*
 * Lists the test questions of each course; lessonId here is the course's id, not a lesson's.
 */
import { courses } from '#content/goods/school/courses';
import { answerOf, testQuestionOf } from '#content/goods/school/numbers';
import { rows } from '@/cfg';

/**
 * Unlike the lesson questions, these pass no place for the right answer to answerOf.
 */
export default rows(
  'learn_test_question_db',
  'screens',
  courses.flatMap(({ test }, course) =>
    test.map(([content, answers], i) => ({ id: testQuestionOf(course, i), lessonId: course + 1, content, ...answerOf(answers) })),
  ),
);
