import { books } from '#content/goods/books';
import { rows } from '@/cfg';

/** Pages of a book have the hundreds of their own. */
const FIRST = 712006000;

export default rows(
  'book_detail_db',
  'later',
  books.flatMap(([itemId, pages], book) =>
    pages.map(([icon, title, text], page) => ({ id: FIRST + 20 * book + page + 1, itemId, icon: `icon/${icon}`, title, text })),
  ),
);
