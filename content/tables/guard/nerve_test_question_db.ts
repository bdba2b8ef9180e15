/*
 * Lists the ten questions of the nerve test, each with two scores for its two answers.
 */
import { rows } from '@/cfg';

const question = (id: number, content: string, score1: number, score2: number) => ({ id, content, score1, score2 });

/**
 * The higher scores add up to 100, the top of the last range in nerve_test_score_db, and the lower
 * ones to 37.
 */
export default rows('nerve_test_question_db', 'screens', [
  question(1, '半夜有人敲门，先问是谁?', 10, 3),
  question(2, '狗冲你叫，你也叫回去?', 2, 10),
  question(3, '停电了，你站在原地不动?', 8, 10),
  question(4, '有人说“你身后”，你回头?', 10, 4),
  question(5, '打雷的时候，你数数?', 10, 6),
  question(6, '塑料袋飘过来，你会让路?', 3, 10),
  question(7, '熟人不带证，照样拦下?', 10, 1),
  question(8, '领导不带证，照样拦下?', 10, 0),
  question(9, '家里人不带证，照样拦下?', 4, 10),
  question(10, '上面九题，你都说了真话?', 6, 10),
]);
