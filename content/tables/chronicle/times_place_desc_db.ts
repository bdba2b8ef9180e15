/*
 * Registers the places that times_progress_db highlights, asks about or complains about.
 */
import { placeRows } from '#content/goods/chronicle';
import { rows } from '@/cfg';

export default rows('times_place_desc_db', 'screens', placeRows);
