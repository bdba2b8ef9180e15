/*
 * Fills the table of questions for the guessing about covered cars.
 */
import { guessQuestions } from '#content/goods/carEvent';
import { rows } from '@/cfg';

export default rows('car_guess_question_db', 'common', guessQuestions);
