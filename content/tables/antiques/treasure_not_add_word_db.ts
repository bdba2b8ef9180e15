/*
 * Passes the bidders' words on unchanged, filed under 'screens'.
 */
import { words } from '#content/goods/bidders';
import { rows } from '@/cfg';

export default rows('treasure_not_add_word_db', 'screens', words);
