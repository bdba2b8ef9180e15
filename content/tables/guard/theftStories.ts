/*
 * Puts the thieves' stories into story_db, in the 'later' group.
 */
import { theftStories } from '#content/goods/thieves';
import { rows } from '@/cfg';

export default rows('story_db', 'later', theftStories);
