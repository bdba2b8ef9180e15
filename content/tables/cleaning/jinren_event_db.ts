/*
 * Registers the event cards that points refer to through `eventIds`.
 */
import { eventRows } from '#content/goods/sweeping';
import { rows } from '@/cfg';

export default rows('jinren_event_db', 'later', eventRows);
