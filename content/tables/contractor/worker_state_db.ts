/*
 * Fills worker_state_db with `byLoyalty`; each `workerId` there belongs to a row of worker_db.
 */
import { byLoyalty } from '#content/goods/crew/men';
import { rows } from '@/cfg';

export default rows('worker_state_db', 'common', byLoyalty);
