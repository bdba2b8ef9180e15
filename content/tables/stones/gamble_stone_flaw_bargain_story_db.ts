/*
 * Passes the shared stories for haggling over flaws to their table.
 */
import { bargainStories } from '#content/goods/haggles';
import { rows } from '@/cfg';

export default rows('gamble_stone_flaw_bargain_story_db', 'screens', bargainStories);
