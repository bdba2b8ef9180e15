/*
 * Registers the shared `massageLines` as the conversation lines of massage events.
 */
import { massageLines } from '#content/goods/massage';
import { rows } from '@/cfg';

export default rows('massage_event_conversation_db', 'screens', massageLines);
