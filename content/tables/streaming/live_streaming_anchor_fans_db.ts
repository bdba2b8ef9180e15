/*
 * Supplies the fan levels; each anchor needs a row for level 0.
 */
import { rowsOf } from '#content/goods/streams/index';
import { rows } from '@/cfg';

export default rows('live_streaming_anchor_fans_db', 'screens', rowsOf('fans'));
