/*
 * Registers the stories that character_book_db names in `storyIds`.
 */
import { characterStories } from '#content/goods/commissions/book';
import { rows } from '@/cfg';

export default rows('character_story_db', 'common', characterStories);
