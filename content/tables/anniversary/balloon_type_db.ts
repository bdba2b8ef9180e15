/*
 * Passes the shared balloonTypes on unchanged as the common rows of balloon_type_db.
 */
import { balloonTypes } from '#content/goods/anniversary/balloons';
import { rows } from '@/cfg';

export default rows('balloon_type_db', 'common', balloonTypes);
