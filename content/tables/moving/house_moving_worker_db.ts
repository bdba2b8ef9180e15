/*
 * Passes the ready-made `movingWorkers` on as rows of the `later` group.
 */
import { movingWorkers } from '#content/goods/movers';
import { rows } from '@/cfg';

export default rows('house_moving_worker_db', 'later', movingWorkers);
