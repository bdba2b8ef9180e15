/*
 * Joins the anchors' own lines with their thanks for gifts, 34 characters at most.
 */
import { thanksRows } from '#content/goods/streams/gifts';
import { rowsOf } from '#content/goods/streams/index';
import { rows } from '@/cfg';

export default rows('live_streaming_anchor_bubble_db', 'screens', [...rowsOf('lines'), ...thanksRows]);
