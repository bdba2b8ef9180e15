/*
 * Adds the love stories to the shared story table.
 */
import { loveStories } from '#content/goods/love/lines';
import { rows } from '@/cfg';

export default rows('story_db', 'later', loveStories);
