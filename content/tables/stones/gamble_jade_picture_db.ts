/*
 * Passes the shared jade pictures to their table; `items.ts` makes items of the same list.
 */
import { jadePictures } from '#content/goods/stones';
import { rows } from '@/cfg';

export default rows('gamble_jade_picture_db', 'common', jadePictures);
