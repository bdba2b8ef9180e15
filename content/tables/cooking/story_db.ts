/*
 * Fills story_db with the talks that open the cooking story in both lives.
 */
import { cookingMeetings } from '#content/goods/series/cooking';
import { rows } from '@/cfg';

export default rows('story_db', 'later', cookingMeetings);
