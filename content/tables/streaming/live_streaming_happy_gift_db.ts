/*
 * Supplies the bag rows; the first value of each reward is an item.
 */
import { bagRows } from '#content/goods/streams/gifts';
import { rows } from '@/cfg';

export default rows('live_streaming_happy_gift_db', 'screens', bagRows);
