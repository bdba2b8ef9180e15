/*
 * Hands the talks of the pig story to `story_db` unchanged.
 */
import { pigStories } from '#content/goods/series/pigs';
import { rows } from '@/cfg';

export default rows('story_db', 'later', pigStories);
