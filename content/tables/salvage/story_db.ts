/*
 * Hands the river conversations to the table of stories.
 */
import { riverMeetings } from '#content/goods/series/river';
import { rows } from '@/cfg';

export default rows('story_db', 'later', riverMeetings);
