import { books } from '#content/goods/books';
import { rows } from '@/cfg';

/** Id before the first page. Each book has the next 20 ids for its pages. */
const FIRST = 712006000;

export default rows(
  'book_detail_db',
  'later',
  books.flatMap(([itemId, pages], book) =>
    pages.map(([icon, title, text], page) => ({ id: FIRST + 20 * book + page + 1, itemId, icon: `icon/${icon}`, title, text })),
  ),
);
