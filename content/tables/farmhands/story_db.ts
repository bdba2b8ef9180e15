/*
 * Hands the talks of the farmhand series to the story table.
 */
import { farmhandStories } from '#content/goods/series/farmhands';
import { rows } from '@/cfg';

export default rows('story_db', 'later', farmhandStories);
