/*
 * Fills contracter_move_brick_buff_db with `workerTools`; the checks want at least three
 * short-term ones for each round.
 */
import { workerTools } from '#content/goods/crew/tools';
import { rows } from '@/cfg';

export default rows('contracter_move_brick_buff_db', 'common', workerTools);
