/*
 * Supplies the event pools from `forHim`, under 'slot1'.
 */
import { forHim } from '#content/goods/love/lines';
import { rows } from '@/cfg';

export default rows('love_event_pool_db', 'slot1', forHim.pools);
