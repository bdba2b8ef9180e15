/*
 * Checks that the text of a book page fits on it, and that its book is an item.
 */
import { checks } from '#content/checks';

const LINES = 7;
const SIGNS = 14;

export default checks({
  book_detail_db: {
    wants: ['itemId'],
    // Counts the rows after wrapping. An empty line still takes one row, and a line of 15 signs
    // takes two. Spreading the string counts code points, so a sign stored as a surrogate pair
    // counts once.
    rule: ({ text }) =>
      text.split('\n').reduce((sum, line) => sum + Math.max(1, Math.ceil([...line].length / SIGNS)), 0) > LINES &&
      'has more to say than a page holds',
  },
});
