/*
 * Registers the neighbours whom trust_task_db names by `npcId`.
 */
import { neighboursWhoAsk } from '#content/goods/commissions/all';
import { rows } from '@/cfg';

export default rows('trust_npc_db', 'common', neighboursWhoAsk);
