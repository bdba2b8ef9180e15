/*
 * Registers the massage series' conversations as story rows, under 'later'.
 */
import { massageMeetings } from '#content/goods/series/massage';
import { rows } from '@/cfg';

export default rows('story_db', 'later', massageMeetings);
