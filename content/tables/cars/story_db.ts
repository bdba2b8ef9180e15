/*
 * Passes coachStories to story_db as they stand, without reshaping them.
 */
import { coachStories } from '#content/goods/driving/coach';
import { rows } from '@/cfg';

export default rows('story_db', 'later', coachStories);
