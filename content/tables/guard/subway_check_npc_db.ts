/*
 * Publishes the passengers, whose figures, stories and bubbles checks.ts verifies.
 */
import { passengerRows } from '#content/goods/passengerRows';
import { rows } from '@/cfg';

export default rows('subway_check_npc_db', 'later', passengerRows);
