/*
 * Draws a wooden street box closed, cracked and opened, plus a hammer, as strings of SVG shapes.
 * Small helpers build planks, posts and cracks, and the export combines them into pictures. Later
 * strings paint over earlier ones, so the order of concatenation is the depth. The cracks share
 * the canvas size and coordinates of the closed box, so they have to move whenever its planks
 * move.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

const wood = '#d99a5b';
const rim = '#b87742';
const steel = '#5b6c9c';
const [WIDTH, HEIGHT] = [240, 190];

/**
 * The dark rectangle is 3 taller than the face on top of it, which leaves a shaded lower edge.
 * Rows start 34 apart and are 30 high, so a gap of 4 shows the dark back.
 */
const plank = (y: number, face = wood): string =>
  rect(14, y, WIDTH - 28, 30, dark(face, 0.22), 4) +
  rect(14, y, WIDTH - 28, 27, face, 4) +
  rect(20, y + 4, WIDTH - 40, 3, light(face, 0.45), 1.5) +
  line(`M40 ${y + 16}h52M128 ${y + 19}h66`, dark(face, 0.14), 2.5);

const post = (x: number): string =>
  rect(x, 24, 30, 152, dark(rim, 0.2), 5) +
  rect(x, 24, 27, 149, rim, 5) +
  [38, 92, 146].map((y) => oval(x + 14, y + 8, 4.5, 4.5, dark(steel, 0.1)) + oval(x + 13, y + 7, 3, 3, light(steel, 0.5))).join('');

const shadow = oval(WIDTH / 2 + 4, HEIGHT - 10, 118, 13, C.shade, 'opacity=".22"');
/**
 * Rows 0 and 2 are lighter. The opened box leaves out the first row and flips the test, so the
 * plank at 102 stays the light one in both pictures.
 */
const front =
  rect(16, 30, WIDTH - 32, 140, dark(rim, 0.45), 4) +
  [34, 68, 102, 136].map((y, i) => plank(y, i % 2 ? wood : light(wood, 0.12))).join('') +
  post(6) +
  post(WIDTH - 36);
const question =
  path('M96 84q0-24 25-24t25 22q0 15-15 21q-5 2-5 10v3h-12v-5q0-14 11-19q8-4 8-10q0-9-12-9t-12 11Z', '#fff6d8') + oval(120, 130, 7.5, 7.5, '#fff6d8');

const lid =
  rect(0, 8, WIDTH, 30, dark(rim, 0.25), 7) +
  rect(0, 8, WIDTH, 26, light(rim, 0.1), 7) +
  rect(8, 12, WIDTH - 16, 3, light(rim, 0.5), 1.5) +
  rect(104, 2, 32, 42, dark(steel, 0.15), 5) +
  rect(104, 2, 32, 38, steel, 5) +
  oval(120, 20, 6, 6, dark(steel, 0.4));

/**
 * The thin pale copy, shifted by 2, reads as a lit broken edge.
 */
const crack = (d: string): string => line(d, dark(wood, 0.6), 5) + g(2, 2, line(d, light(wood, 0.6), 1.5));

/** A surprise box in the street: closed, cracked and opened. `game/surprises/<name>` */
export default {
  box: drawn(WIDTH, HEIGHT, shadow + front + question + lid, [6, 6, 10, 8]),
  cracks1: drawn(WIDTH, HEIGHT, crack('M70 40l14 22l-10 16l18 20') + crack('M172 46l-10 18l12 14')),
  cracks2: drawn(WIDTH, HEIGHT, crack('M92 98l-14 20l16 14l-8 22') + crack('M174 78l-20 18l16 24l-12 14l10 20') + crack('M50 128l18 8l-6 18')),
  opened: drawn(
    WIDTH,
    HEIGHT + 50,
    g(0, 50, shadow) +
      g(0, 50, rect(20, 26, WIDTH - 40, 40, dark(wood, 0.65), 4)) +
      g(0, 50, oval(120, 44, 92, 22, '#ffe28a') + oval(120, 42, 64, 14, '#fff6d8')) +
      g(0, 50, [68, 102, 136].map((y, i) => plank(y, i % 2 ? light(wood, 0.12) : wood)).join('') + post(6) + post(WIDTH - 36)) +
      g(20, 44, lid, -16, 0.9),
    [10, 10, 10, 8],
  ),
  hammer: drawn(
    170,
    150,
    g(
      150,
      140,
      rect(-118, -9, 122, 18, dark(rim, 0.2), 9) +
        rect(-118, -9, 122, 14, light(rim, 0.25), 7) +
        rect(-140, -44, 44, 88, dark(C.tomato, 0.3), 12) +
        rect(-140, -44, 40, 84, C.tomato, 12) +
        rect(-134, -38, 6, 70, light(C.tomato, 0.45), 3) +
        rect(-140, -24, 40, 8, '#fff6d8', 0, 'opacity=".85"') +
        rect(-140, 14, 40, 8, '#fff6d8', 0, 'opacity=".85"'),
      38,
    ),
    [6, 6, 6, 6],
  ),
} satisfies Record<string, Drawing>;
