/*
 * Registers `doorStories`, the stories to which moving tasks refer by `storyId`.
 */
import { doorStories } from '#content/goods/moving';
import { rows } from '@/cfg';

export default rows('story_db', 'later', doorStories);
