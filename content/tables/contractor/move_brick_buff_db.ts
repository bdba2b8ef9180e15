/*
 * Fills move_brick_buff_db with `carriedTools`; the ids in contracter_move_brick_buff_db have to
 * be found among them.
 */
import { carriedTools } from '#content/goods/crew/tools';
import { rows } from '@/cfg';

export default rows('move_brick_buff_db', 'common', carriedTools);
