/*
 * Hands the talk with the woodcutter to the story table.
 */
import { fellingMeetings } from '#content/goods/series/felling';
import { rows } from '@/cfg';

export default rows('story_db', 'common', fellingMeetings);
