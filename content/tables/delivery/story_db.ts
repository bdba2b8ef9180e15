/*
 * Fills story_db with the talk in which 小飞 asks for help.
 */
import { riderMeeting } from '#content/goods/series/rider';
import { rows } from '@/cfg';

export default rows('story_db', 'later', riderMeeting);
