/*
 * Builds square traffic signs from plain shapes around a common centre. The helpers supply the
 * plates, and the export lays symbols over them, with the ban's red bar last so that it crosses
 * the horn.
 */
import { dark, g, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';

const SIZE = 76;
/**
 * Moves the origin to the centre, so shapes have to stay within 38 on each side.
 */
const sign = (svg: string): Drawing => ({ width: SIZE, height: SIZE, svg: g(SIZE / 2, SIZE / 2, svg) });

const round = (inner: string): string => oval(0, 3, 34, 34, dark(C.tomato, 0.3)) + oval(0, 0, 34, 34, C.tomato) + oval(0, 0, 25, 25, '#fff') + inner;
const square = (inner: string): string => rect(-33, -30, 66, 66, C.plateDark, 10) + rect(-33, -33, 66, 66, C.plate, 10) + inner;
/**
 * The origin is the middle of the body and the feet end 12 below it. That puts the large duck's
 * feet at 24 and the small ones' at 19 + 0.45 * 12 = 24.4, on one ground.
 */
const duck = (x: number, y: number, s: number): string =>
  g(
    x,
    y,
    oval(0, 0, 11, 7, '#ffd76a') +
      oval(9, -8, 6, 6, '#ffd76a') +
      path('M14-8l7 2l-7 3Z', '#ff8a2b') +
      oval(10, -9, 1.3, 1.3, C.ink) +
      line('M-2 7v5M3 7v5', '#ff8a2b', 2),
    0,
    s,
  );
const octagon = 'M-14-34H14L34-14V14L14 34H-14L-34 14V-14Z';
/** The number 30 as lines, because text isn't possible in pictures of traffic signs: they have no fonts. */
const thirty = line('M-16-9Q-8-16-4-8Q-4-1-11-1Q-3-1-3 6Q-6 14-16 8M12-12Q4-12 4 0Q4 11 12 11Q20 11 20 0Q20-12 12-12', C.ink, 5.4);
const horn = path('M-16-5H-7L8-14V14L-7 5H-16Z', C.ink) + line('M13-7q6 7 0 14', C.ink, 3.4);
const walker = oval(1, -20, 5.5, 5.5, '#fff') + line('M0-12L-2 3L-10 15M-2 3L8 14M-1-9L-11 0M0-9L11-2', '#fff', 5.4);

/** Traffic signs in the questions of the driving school. */
export default {
  speed30: sign(round(thirty)),
  quiet: sign(round(horn + line('M-19 19L19-19', C.tomato, 6))),
  stop: sign(g(0, 3, path(octagon, dark(C.tomato, 0.3))) + path(octagon, C.tomato) + rect(-21, -6, 42, 12, '#fff', 4)),
  crossing: sign(square([-22, -9, 4, 17].map((x) => rect(x, 14, 8, 14, '#fff', 1)).join('') + walker)),
  ducks: sign(path('M0-32L36 30H-36Z', C.ink) + path('M0-25L29 26H-29Z', '#ffc53a') + duck(-3, 12, 1) + duck(-17, 19, 0.45) + duck(16, 19, 0.45)),
} satisfies Record<string, Drawing>;
