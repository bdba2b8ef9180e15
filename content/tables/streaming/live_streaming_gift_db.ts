/*
 * Supplies the gifts, which refer to an anchor bubble and a role bubble.
 */
import { giftRows } from '#content/goods/streams/gifts';
import { rows } from '@/cfg';

export default rows('live_streaming_gift_db', 'screens', giftRows);
