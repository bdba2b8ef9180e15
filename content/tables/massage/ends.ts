/*
 * Registers the shared `massageEnds` as the table of massage endings.
 */
import { massageEnds } from '#content/goods/massage';
import { rows } from '@/cfg';

export default rows('massage_end_event_db', 'screens', massageEnds);
