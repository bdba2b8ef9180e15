/*
 * Registers the shared `massageEvents` as the table of events during a massage.
 */
import { massageEvents } from '#content/goods/massage';
import { rows } from '@/cfg';

export default rows('massage_event_db', 'screens', massageEvents);
