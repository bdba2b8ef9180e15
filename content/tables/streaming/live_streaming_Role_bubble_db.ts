/*
 * Joins the lines under 'mine' with the rows for sent gifts; labels may have eight characters.
 */
import { sentRows } from '#content/goods/streams/gifts';
import { rowsOf } from '#content/goods/streams/index';
import { rows } from '@/cfg';

export default rows('live_streaming_Role_bubble_db', 'screens', [...rowsOf('mine'), ...sentRows]);
