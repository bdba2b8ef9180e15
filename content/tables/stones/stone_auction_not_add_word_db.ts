/*
 * Passes the shared words of the bidders to their table, under `screens`.
 */
import { words } from '#content/goods/bidders';
import { rows } from '@/cfg';

export default rows('stone_auction_not_add_word_db', 'screens', words);
