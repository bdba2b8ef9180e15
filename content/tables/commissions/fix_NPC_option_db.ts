/*
 * Gathers the dialogue options that the commissions bring with them.
 */
import { told } from '#content/goods/commissions/all';
import { rows } from '@/cfg';

export default rows(
  'fix_NPC_option_db',
  'common',
  told.flatMap(({ options }) => options),
);
