/*
 * Registers the shared `massagePhases` as the conversation events of massage phases.
 */
import { massagePhases } from '#content/goods/massage';
import { rows } from '@/cfg';

export default rows('massage_phase_conversation_event_db', 'common', massagePhases);
