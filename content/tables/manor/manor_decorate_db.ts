/*
 * Registers `decorateRows` under 'later', unlike the 'common' tables beside it.
 */
import { decorateRows } from '#content/goods/manor';
import { rows } from '@/cfg';

export default rows('manor_decorate_db', 'later', decorateRows);
