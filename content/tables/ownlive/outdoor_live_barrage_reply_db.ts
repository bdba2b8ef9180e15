/*
 * Registers the prepared answers to viewers' lines under `screens`.
 */
import { replyRows } from '#content/goods/ownlive/rows';
import { rows } from '@/cfg';

export default rows('outdoor_live_barrage_reply_db', 'screens', replyRows);
