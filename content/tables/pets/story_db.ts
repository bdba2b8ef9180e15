/*
 * Joins the dialogues of the strays, the chase and the first pet into story_db.
 */
import { chaseMeetings } from '#content/goods/series/chase';
import { petMeetings } from '#content/goods/series/pets';
import { strayMeetings } from '#content/goods/series/strays';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...strayMeetings, ...chaseMeetings, ...petMeetings]);
