/*
 * Collects the `trust` part of each commission in `told` as the rows of trust_task_db.
 */
import { told } from '#content/goods/commissions/all';
import { rows } from '@/cfg';

export default rows(
  'trust_task_db',
  'common',
  told.map(({ trust }) => trust),
);
