/*
 * Supplies the products, each tied to an anchor and to extra bubbles.
 */
import { rowsOf } from '#content/goods/streams/index';
import { rows } from '@/cfg';

export default rows('live_streaming_shopping_trolley_db', 'screens', rowsOf('products'));
