/*
 * Puts the talk with the station master into the `later` stories.
 */
import { trainMeeting } from '#content/goods/series/train';
import { rows } from '@/cfg';

export default rows('story_db', 'later', trainMeeting);
