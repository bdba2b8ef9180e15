/*
 * Puts the talks at the bank among the later stories.
 */
import { bankStories } from '#content/goods/series/bank';
import { rows } from '@/cfg';

export default rows('story_db', 'later', bankStories);
