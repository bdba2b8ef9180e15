/*
 * Draws the three pictures of a machine with a face: the body with its open mouth, a shutter for
 * the mouth, and a puff of smoke.
 */
import { dark, g, light, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

/**
 * The shades of the casing are derived from this one colour, so changing it recolours the machine
 * as a whole.
 */
const BODY = '#4fa8a0';
const IRON = '#6a7399';

/** The machine, with an opening like a mouth for the things that the player puts in. */
const machine = drawn(
  300,
  236,
  g(
    150,
    224,
    oval(0, 2, 140, 10, '#3b2a6b', 'opacity=".2"') +
      [-96, 72].map((x) => rect(x, -18, 24, 20, dark(IRON, 0.25), 4)).join('') +
      rect(-132, -150, 264, 138, dark(BODY, 0.22), 34) +
      rect(-132, -156, 264, 136, BODY, 34) +
      rect(-112, -148, 224, 9, light(BODY, 0.45), 4) +
      path('M-84-156L-62-206H62L84-156Z', dark(IRON, 0.1)) +
      rect(-96, -214, 192, 16, light(IRON, 0.3), 7) +
      rect(-74, -122, 148, 78, dark(IRON, 0.3), 16) +
      rect(-68, -117, 136, 68, '#3d3458', 12) +
      [-102, 102].map((x) => oval(x, -96, 13, 13, '#fff') + oval(x + (x < 0 ? 3 : -3), -94, 6, 7, '#33304a')).join('') +
      text(0, -26, '永兴一号', 17, '#e8f8f4') +
      [-118, 118].map((x) => oval(x, -132, 4, 4, dark(BODY, 0.35))).join(''),
  ),
);
/**
 * The dark opening of the machine is 136 by 68, so two of these side by side cover it exactly. The
 * three slanted stripes start at x 8, 26 and 44.
 */
const door = drawn(
  68,
  68,
  rect(0, 0, 68, 68, light(IRON, 0.15), 8) +
    rect(4, 4, 60, 5, light(IRON, 0.55), 2) +
    [16, 34, 52].map((x) => path(`M${x - 8} 60l10-14h7l-10 14Z`, C.sun)).join(''),
);

/**
 * The smoke is plain white without an outline, so it needs a darker background to be seen.
 */
export default {
  machine,
  door,
  smoke: drawn(40, 34, oval(20, 20, 15, 12, '#fff') + oval(10, 12, 9, 8, '#fff') + oval(29, 11, 10, 9, '#fff')),
} satisfies Record<string, Drawing>;
