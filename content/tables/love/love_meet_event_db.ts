/*
 * Supplies the meetings that `love_progress_db` lists in `meetEventIds`.
 */
import { meetings } from '#content/goods/love/meetings';
import { rows } from '@/cfg';

export default rows('love_meet_event_db', 'later', meetings);
