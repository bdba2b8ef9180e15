/*
 * Adds the studio's conversations to the story table.
 */
import { studioMeetings } from '#content/goods/series/studio';
import { rows } from '@/cfg';

export default rows('story_db', 'later', studioMeetings);
