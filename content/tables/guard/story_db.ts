/*
 * Adds the stories of the guard series to the story table.
 */
import { guardStories } from '#content/goods/series/guard';
import { rows } from '@/cfg';

export default rows('story_db', 'later', guardStories);
