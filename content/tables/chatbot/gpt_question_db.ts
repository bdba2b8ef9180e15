/*
 * Registers the questions, whose rows are kept in the shared bell module.
 */
import { questionRows } from '#content/goods/bell';
import { rows } from '@/cfg';

export default rows('gpt_question_db', 'common', questionRows);
