/*
 * Registers the prepared bubble rows of the stream under `screens`.
 */
import { bubbleRows } from '#content/goods/ownlive/rows';
import { rows } from '@/cfg';

export default rows('outdoor_live_bubble_db', 'screens', bubbleRows);
