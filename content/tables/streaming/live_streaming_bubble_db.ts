/*
 * Supplies the 'audience' rows, to which the answers of anchor bubbles refer.
 */
import { rowsOf } from '#content/goods/streams/index';
import { rows } from '@/cfg';

export default rows('live_streaming_bubble_db', 'screens', rowsOf('audience'));
