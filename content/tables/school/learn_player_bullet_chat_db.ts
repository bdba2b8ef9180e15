/*
 * Gives each lesson question its chat lines; a line is both label and message, so it must fit on
 * the button.
 */
import { questionOf, questions } from '#content/goods/school/numbers';
import { rows } from '@/cfg';

export default rows(
  'learn_player_bullet_chat_db',
  'screens',
  questions(({ chat }, course, lesson, i) => {
    const questionId = questionOf(course, lesson, i);
    // Question 123 gets the ids 1231, 1232 and 1233; up to ten lines stay clear of the next
    // question's.
    return chat.map((msg, n) => ({ id: questionId * 10 + n + 1, questionId, label: msg, msg }));
  }),
);
