import { dark, g, line, many, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

/** The size of a cell of the new district on the map. */
const CELL = 60;
const fits = (color: string, rim: string, mark = ''): Drawing =>
  drawn(
    CELL,
    CELL,
    rect(2, 2, CELL - 4, CELL - 4, color, 9, 'opacity=".74"') +
      rect(3.5, 3.5, CELL - 7, CELL - 7, 'none', 8, `stroke="${rim}" stroke-width="3" opacity=".9"`) +
      mark,
  );

/** A meadow with clover and poppies, for a sign about bees. */
const bloom = rng(12);
const meadow = many(34, (i) => {
  const [around, far] = [bloom() * 6.28, Math.sqrt(bloom()) * 0.82];
  const [x, y] = [135 + Math.cos(around) * far * 118, 100 + Math.sin(around) * far * 76];
  const color = ['#ffffff', '#ff8fb0', '#ffd257', '#b08ad0'][i % 4]!;
  return (
    line(`M${x} ${y + 12}V${y}`, '#4f9d3c', 2.5) +
    many(5, (k) => oval(x + Math.cos(k * 1.257) * 4.6, y + Math.sin(k * 1.257) * 4.6, 3.6, 3.6, color)) +
    oval(x, y, 2.8, 2.8, '#ffa92e')
  );
});
const beeBed = drawn(
  270,
  200,
  path('M14 122Q4 60 66 26Q138-2 208 22Q270 52 258 118Q238 184 136 184Q34 184 14 122Z', '#6fb84f') +
    path('M24 118Q16 66 74 36Q138 10 202 32Q258 58 246 112Q228 170 136 172Q42 172 24 118Z', '#86cc5c') +
    meadow +
    g(
      134,
      92,
      rect(-3, 18, 7, 38, '#8a5a3a', 2) + rect(-31, -15, 62, 38, '#a86f42', 8) + rect(-31, -19, 62, 38, '#fff3dc', 8) + thing('honeybee', 0, 0, 30),
    ) +
    thing('honeybee', 62, 66, 20, -16) +
    thing('honeybee', 206, 56, 22, 14),
);

/** Pictures shown on the map while the player places a building or an ornament. */
export default {
  /** A lawn with a kerb, under the cells on which the player can build. */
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
  beeBed,
  green: fits('#48a338', '#ecffd8'),
  red: fits(C.tomato, '#ffe1d6', line('M22 22L38 38M38 22L22 38', '#fff', 4, 'opacity=".75"')),
  dust: drawn(56, 34, oval(28, 22, 17, 11, '#fff8ea') + oval(40, 15, 11, 9, '#fff8ea') + oval(17, 17, 9, 7, '#fff8ea')),
} satisfies Record<string, Drawing>;
