/*
 * Adds the stories of the `alms` series to the shared story table.
 */
import { almsStories } from '#content/goods/series/alms';
import { rows } from '@/cfg';

export default rows('story_db', 'later', almsStories);
