/*
 * Supplies the ready-made offers as rows of `fix_NPC_option_db`.
 */
import { offers } from '#content/goods/offers';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', offers);
