/*
 * Adds the stories of the gate to the shared story table.
 */
import { gateStories } from '#content/goods/gateCards';
import { rows } from '@/cfg';

export default rows('story_db', 'later', gateStories);
