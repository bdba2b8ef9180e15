/*
 * Fills the table of deeds from the list shared with other content.
 */
import { deeds } from '#content/goods/deeds';
import { rows } from '@/cfg';

export default rows('working_stage_deed_db', 'common', deeds);
