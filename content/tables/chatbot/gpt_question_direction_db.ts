/*
 * Registers the directions that gpt_question_db refers to by `directionId`.
 */
import { directionRows } from '#content/goods/bell';
import { rows } from '@/cfg';

export default rows('gpt_question_direction_db', 'common', directionRows);
