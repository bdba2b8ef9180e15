import { dark, line, oval, rect } from '../gen/svg';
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
  /** A lawn with a kerb; cells lie on it. */
  lawn: {
    width: 120,
    height: 120,
    slice: [34, 34, 34, 34],
    svg:
      rect(0, 5, 120, 115, '#3b2a6b', 26, 'opacity=".16"') +
      rect(0, 0, 120, 116, dark('#fff4dc', 0.16), 26) +
      rect(0, 0, 120, 111, '#fff4dc', 26) +
      rect(7, 7, 106, 97, '#a4d86e', 20),
  },
  cell: drawn(CELL, CELL, rect(2.5, 2.5, CELL - 5, CELL - 5, '#fffbe8', 9, 'opacity=".36"')),
  green: fits('#48a338', '#ecffd8'),
  red: fits(C.tomato, '#ffe1d6', line('M22 22L38 38M38 22L22 38', '#fff', 4, 'opacity=".75"')),
  dust: drawn(56, 34, oval(28, 22, 17, 11, '#fff8ea') + oval(40, 15, 11, 9, '#fff8ea') + oval(17, 17, 9, 7, '#fff8ea')),
} satisfies Record<string, Drawing>;
