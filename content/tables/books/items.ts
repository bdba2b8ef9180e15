/*
 * Defines the two family books as keepsake items, under the ids that `#content/goods/books`
 * exports.
 */
import { PROMISES, REPAIRS } from '#content/goods/books';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('keepsake', '家里', [
    [REPAIRS, '爸爸的修理本', 'orange-book', 0, '没坏的他也记着，怕它坏。'],
    [PROMISES, '小满的清单', 'green-spiral-notepad', 0, '第一册。他说还有第二册。'],
  ]),
]);
