/*
 * Publishes the shared `levelRows` unchanged as the table of building levels.
 */
import { levelRows } from '#content/goods/manor';
import { rows } from '@/cfg';

export default rows('manor_building_level_db', 'common', levelRows);
