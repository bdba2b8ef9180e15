/*
 * Adds the stories told by odd job guests to the story table.
 */
import { oddJobStories } from '#content/goods/oddJobs';
import { rows } from '@/cfg';

export default rows('story_db', 'later', oddJobStories);
