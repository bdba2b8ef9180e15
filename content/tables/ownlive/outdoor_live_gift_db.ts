/*
 * Registers the prepared gift rows of the stream under `screens`.
 */
import { giftRows } from '#content/goods/ownlive/rows';
import { rows } from '@/cfg';

export default rows('outdoor_live_gift_db', 'screens', giftRows);
