/*
 * Puts the talks of the ore series into `later`.
 */
import { oreMeetings } from '#content/goods/series/ore';
import { rows } from '@/cfg';

export default rows('story_db', 'later', oreMeetings);
