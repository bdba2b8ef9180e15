/*
 * Adds the conversations of both hair series to story_db, in the 'later' group.
 */
import { hairMeetings } from '#content/goods/series/hair';
import { hairNoteMeetings } from '#content/goods/series/hairNotes';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...hairMeetings, ...hairNoteMeetings]);
