/*
 * Supplies the anchors, whose streams must end by 20 and after they begin.
 */
import { anchorRows } from '#content/goods/streams/index';
import { rows } from '@/cfg';

export default rows('live_streaming_anchor_db', 'common', anchorRows);
