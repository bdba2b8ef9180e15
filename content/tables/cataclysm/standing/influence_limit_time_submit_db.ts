/*
 * Puts the imported wishes into the table for limited-time requests unchanged.
 */
import { wishes } from '#content/goods/standing';
import { rows } from '@/cfg';

export default rows('influence_limit_time_submit_db', 'slot1', wishes);
