/*
 * Supplies the scenes, which must not lead back to an earlier one.
 */
import { rowsOf } from '#content/goods/streams/index';
import { rows } from '@/cfg';

export default rows('live_streaming_special_theater_db', 'screens', rowsOf('scenes'));
