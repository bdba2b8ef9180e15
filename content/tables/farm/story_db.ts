/*
 * Passes the farm's conversations on to story_db.
 */
import { farmStories } from '#content/goods/series/farm';
import { rows } from '@/cfg';

export default rows('story_db', 'later', farmStories);
