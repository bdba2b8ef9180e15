/*
 * Adds the small wish stories to story_db under 'later'.
 */
import { smallWishStories } from '#content/goods/series/smallWishes';
import { rows } from '@/cfg';

export default rows('story_db', 'later', smallWishStories);
