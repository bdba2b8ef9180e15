/*
 * Gathers the base rows of all commissions into one flat list.
 */
import { told } from '#content/goods/commissions/all';
import { rows } from '@/cfg';

export default rows(
  'base_task_db',
  'common',
  told.flatMap(({ base }) => base),
);
