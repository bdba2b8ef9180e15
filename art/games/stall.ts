/*
 * Holds one drawing, a bin of 60 by 66, whose shapes are painted in the order they are joined, so
 * the shadow lies under the body and the ribs on top.
 */
import { dark, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';

const steel = '#6d6890';

/** Things that every kind of stall has. */
export default {
  bin: {
    width: 60,
    height: 66,
    svg:
      oval(30, 62, 28, 7, C.shade, 'opacity=".2"') +
      path('M6 16H54L49 64H11Z', steel) +
      path('M38 16H54L49 64H36Z', dark(steel, 0.2)) +
      rect(2, 8, 56, 11, '#8a86ac', 5) +
      rect(22, 2, 16, 8, '#8a86ac', 3) +
      line('M21 30V52M30 30V52M39 30V52', '#a9a6c6', 3.5),
    bleed: [2, 2, 2, 6],
  },
} satisfies Record<string, Drawing>;
