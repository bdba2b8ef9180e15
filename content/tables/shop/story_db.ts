/*
 * Puts the shops' stories into the story table, as 'later' rows.
 */
import { shopStories } from '#content/goods/series/shops';
import { rows } from '@/cfg';

export default rows('story_db', 'later', shopStories);
