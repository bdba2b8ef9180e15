/*
 * Registers the character book, whose entries list their stories by id.
 */
import { characterBook } from '#content/goods/commissions/book';
import { rows } from '@/cfg';

export default rows('character_book_db', 'later', characterBook);
