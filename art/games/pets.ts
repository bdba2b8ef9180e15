/*
 * Draws a gift box whose lid lifts and tilts with open, and a finished picture of it fully open
 * with light above. At open = 1 the lid is 12 units higher and turned by -9 degrees, before the
 * scale of 1.3.
 */
import { g, oval, path, rect } from '../gen/svg';
import type { Drawing } from '../picture';

/** Draws a box tied with a ribbon. `open`: 0 to 1. */
export const catBox = (open: number): string =>
  path('M-34-40H34L30 0H-30Z', '#c98d52') +
  path('M10-40H34L30 0H10Z', '#a9764a') +
  rect(-7, -40, 14, 40, '#e8492f') +
  g(
    0,
    -40 - open * 12,
    rect(-39, -13, 78, 15, '#e0a868', 4) +
      rect(-8, -13, 16, 15, '#e8492f') +
      path('M0-13C-8-32-30-32-26-18C-22-12-8-12 0-13C8-12 22-12 26-18C30-32 8-32 0-13Z', '#f0563f') +
      oval(0, -15, 6, 5, '#b53321'),
    open * -9,
  ) +
  g(
    -20,
    -17,
    oval(0, 3, 5, 4, '#8a5a3c') + [-6, -2, 2.6, 6.4].map((x, i) => oval(x, -4 + (i === 1 || i === 2 ? -2.6 : 0), 2, 2.4, '#8a5a3c')).join(''),
  );

/**
 * reach has to be positive, because the minus sign before it is written into the path.
 */
const light = (reach: number, width: number, color: string, opacity: number): string =>
  path(`M-20-46L${-width}-${reach}H${width}L20-46Z`, color, `opacity="${opacity}"`);

/**
 * The box is painted after the beams and hides where they start.
 */
export default {
  // Light that comes out of the box before the pet in it appears.
  openBox: {
    width: 240,
    height: 240,
    svg: g(
      120,
      220,
      oval(4, 0, 52, 9, '#3b2a6b', 'opacity=".2"') + light(170, 84, '#ffe9a0', 0.5) + light(160, 44, '#fff6d0', 0.6) + g(0, 0, catBox(1), 0, 1.3),
    ),
  },
} satisfies Record<string, Drawing>;
