/*
 * Registers the ranch conversations under 'later' instead of 'common'.
 */
import { ranchMeetings } from '#content/goods/series/ranch';
import { rows } from '@/cfg';

export default rows('story_db', 'later', ranchMeetings);
