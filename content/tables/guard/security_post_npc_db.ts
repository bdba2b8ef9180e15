/*
 * Publishes the people at the gate, whose texts checks.ts measures.
 */
import { gatePeople } from '#content/goods/gateCards';
import { rows } from '@/cfg';

export default rows('security_post_npc_db', 'screens', gatePeople);
