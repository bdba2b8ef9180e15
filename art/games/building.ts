import { line, oval, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

/** So large is a cell of the new district on the map. */
const CELL = 60;
const fits = (color: string, rim: string, mark = ''): Drawing =>
  drawn(
    CELL,
    CELL,
    rect(2, 2, CELL - 4, CELL - 4, color, 9, 'opacity=".74"') +
      rect(3.5, 3.5, CELL - 7, CELL - 7, 'none', 8, `stroke="${rim}" stroke-width="3" opacity=".9"`) +
      mark,
  );

/** What one builds with, whatever is built. */
export default {
  cell: drawn(CELL, CELL, rect(2.5, 2.5, CELL - 5, CELL - 5, '#fffbe8', 9, 'opacity=".42"')),
  green: fits('#48a338', '#ecffd8'),
  red: fits(C.tomato, '#ffe1d6', line('M22 22L38 38M38 22L22 38', '#fff', 4, 'opacity=".75"')),
  dust: drawn(56, 34, oval(28, 22, 17, 11, '#fff8ea') + oval(40, 15, 11, 9, '#fff8ea') + oval(17, 17, 9, 7, '#fff8ea')),
} satisfies Record<string, Drawing>;
