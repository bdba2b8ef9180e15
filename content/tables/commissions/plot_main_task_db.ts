/*
 * Gathers the steps of all commissions under 'slots', in one list for both players.
 */
import { told } from '#content/goods/commissions/all';
import { rows } from '@/cfg';

export default rows(
  'plot_main_task_db',
  'slots',
  told.flatMap(({ plot }) => plot),
);
