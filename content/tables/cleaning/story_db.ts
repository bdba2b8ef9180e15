/*
 * Registers the dialogues of both sweeping series together.
 */
import { sweepingStories } from '#content/goods/series/sweeping';
import { rows } from '@/cfg';

export default rows('story_db', 'later', sweepingStories);
