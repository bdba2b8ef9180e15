/*
 * Fills small_wish_db's slots: smallWishRows first, then the rows of everybodys.
 */
import { everybodys } from '#content/goods/pages/all';
import { smallWishRows } from '#content/tables/story/smallWishes.story';
import { rows } from '@/cfg';

export default rows('small_wish_db', 'slots', [...smallWishRows, ...everybodys.rows]);
