/*
 * Draws a surprise box as SVG text, as loose parts and as two finished pictures. The strings are
 * built once, when the module loads. Both pictures lay the shared shadow down first, then stand
 * the box on it with its foot at 48, 84; later pieces of a string cover earlier ones.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';

/**
 * The side and edges of the box are darker shades of this colour, so one change here recolours the
 * closed and the opened box alike.
 */
const CARD = '#ff8f7a';
const SHUT = '#c9b6f2';

const question =
  path('M-9-9C-9-17 9-18 9-8C9-1 0-1 0 6', 'none', 'stroke="#fffaf0" stroke-width="5.5" stroke-linecap="round" stroke-linejoin="round"') +
  oval(0, 14, 3.2, 3.2, '#fffaf0');

/** A closed surprise box, in parts that can move. The origin is the middle of its bottom. */
export const blindBox = {
  body:
    rect(-36, -56, 72, 56, dark(CARD, 0.12), 7) +
    rect(-36, -56, 60, 56, CARD, 7) +
    g(-4, -28, question) +
    rect(-36, -56, 72, 9, dark(CARD, 0.25), 4, 'opacity=".5"'),
  lid: rect(-42, -14, 84, 20, dark(SHUT, 0.15), 7) + rect(-42, -16, 84, 17, SHUT, 7) + rect(-36, -14, 40, 4, light(SHUT, 0.6), 2),
  rays:
    Array.from({ length: 12 }, (_, i) => g(0, 0, path('M-7-30L0-120L7-30Z', i % 2 ? '#ffe08a' : '#fff3b0'), i * 30)).join('') +
    oval(0, 0, 46, 46, '#fff6d8'),
  stars: [
    [-70, -40, 1],
    [62, -58, 1.3],
    [-40, -84, 0.8],
    [76, -8, 0.9],
    [-82, 12, 0.7],
    [26, -98, 1],
  ]
    .map(([x, y, size]) => g(x!, y!, path('M0-12L3.4-3.4L12 0L3.4 3.4L0 12L-3.4 3.4L-12 0L-3.4-3.4Z', '#ffc53a'), 0, size))
    .join(''),
};

const SIZE = 96;
const shadow = oval(SIZE / 2 + 3, 84, 40, 7, '#3b2a6b', 'opacity=".2"');

/**
 * The body's top is at 84 - 56 = 28 and the lid reaches down to 30 + 6 = 36, so the lid overlaps
 * the body by 8 and hides its upper edge.
 */
export const shutBox = shadow + g(48, 84, blindBox.body) + g(48, 30, blindBox.lid);
/** The opened box, with its lid beside it. */
export const emptyBox =
  shadow +
  g(48, 84, rect(-36, -56, 72, 56, dark(CARD, 0.12), 7) + rect(-36, -56, 60, 56, CARD, 7) + path('M-36-56L-28-68H28L36-56Z', dark(CARD, 0.45))) +
  g(48, 84, line('M-22-26Q-4-16 14-26', '#fffaf0', 5)) +
  g(76, 76, blindBox.lid, 62, 0.55);
