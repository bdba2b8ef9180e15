/*
 * Fills the table of pictures from the module of the deeds.
 */
import { pictures } from '#content/goods/deeds';
import { rows } from '@/cfg';

export default rows('working_stage_picture_db', 'common', pictures);
