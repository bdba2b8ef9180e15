/*
 * Passes the talk rows of the barbecue meeting on to `story_db`, under `later`.
 */
import { barbecueMeeting } from '#content/goods/series/barbecue';
import { rows } from '@/cfg';

export default rows('story_db', 'later', barbecueMeeting);
