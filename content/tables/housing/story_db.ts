/*
 * Registers the first talk with the house agent as story rows, in the "later" group.
 */
import { houseMeeting } from '#content/goods/series/house';
import { rows } from '@/cfg';

export default rows('story_db', 'later', houseMeeting);
