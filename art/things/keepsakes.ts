import { dark, g, light, line, oval, path, rect } from '../gen/svg';

/** Draws an umbrella. In the game people lend umbrellas and never give them as a present: 送伞 (to give an umbrella) sounds like 送散 (to part). */
export const umbrella = (c = '#38a8a0', open = true): string =>
  open
    ? rect(-2.5, -150, 5, 150, '#8a5a3c', 2) +
      line('M0 0C0 14 -16 14 -16 2', '#8a5a3c', 6) +
      path(
        'M-92-112C-88-178-40-204 0-204C40-204 88-178 92-112Q76-124 62-112Q46-126 31-112Q14-126 0-112Q-14-126-31-112Q-46-126-62-112Q-76-124-92-112Z',
        c,
      ) +
      path('M0-204C14-178 30-140 31-112Q46-126 62-112Q76-124 92-112C88-178 40-204 0-204Z', dark(c, 0.14)) +
      path('M0-204C-30-190-58-150-62-112Q-76-124-92-112C-88-178-40-204 0-204Z', light(c, 0.3)) +
      line('M0-204V-214', '#8a5a3c', 5)
    : line('M0 0C0 14 -14 14 -14 2', '#8a5a3c', 5) +
      rect(-2, -110, 4, 112, '#8a5a3c', 2) +
      path('M-9-26C-16-60-8-96 0-112C8-96 16-60 9-26C4-20-4-20-9-26Z', c) +
      path('M0-112C8-96 16-60 9-26C6-22 3-21 0-21Z', dark(c, 0.16)) +
      rect(-11, -60, 22, 6, light(c, 0.5), 3);
/** Draws a magnifying glass of brass. `inner`: the drawing behind the glass. */
export const loupe = (inner = ''): string =>
  oval(0, 0, 19, 19, '#c8842a') +
  oval(0, -1, 18, 18, '#ffc53a') +
  oval(0, 0, 14.5, 14.5, '#eef9fc') +
  inner +
  line('M-8-6Q-5-11 1-11', '#fff', 3) +
  rect(-4, 17, 8, 12, '#a8683a', 3);
/** Draws a pot whose crack was mended with brass staples. */
export const pot = (x: number, y: number, c: string, s = 1): string =>
  g(
    x,
    y,
    oval(3, 0, 34, 7, '#3b2a6b', 'opacity=".2"') +
      path('M-14-74H14L12-62C40-50 38-10 18 0H-18C-38-10-40-50-12-62Z', c) +
      path('M8-62H12C40-50 38-10 18 0H4C24-12 26-48 8-62Z', dark(c, 0.16)) +
      line('M-20-52L-2-40L-14-22L4-6', dark(c, 0.55), 2.4) +
      [
        [-12, -47, -58],
        [-7, -32, 40],
        [-6, -14, -42],
      ]
        .map(([dx, dy, turn]) => g(dx!, dy!, rect(-9, -2.6, 18, 5.2, '#ffc53a', 2.2) + rect(-9, -2.6, 18, 1.8, '#fff0b0', 0.9), turn!))
        .join('') +
      rect(-17, -80, 34, 9, light(c, 0.4), 4),
    0,
    s,
  );
