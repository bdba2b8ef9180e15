/*
 * Registers the works series' conversations as story rows, under 'later'.
 */
import { worksMeetings } from '#content/goods/series/works';
import { rows } from '@/cfg';

export default rows('story_db', 'later', worksMeetings);
