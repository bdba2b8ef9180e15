import { dark, g, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { drawn } from '../picture';

/** Draws a part of a meal that a rider carries on the head. Its numbers are twice those of the picture. */
const small = (svg: string, x: number, y: number): string => g(x, y, svg, 0, 0.5);
const bowl = drawn(
  56,
  26,
  small(
    oval(0, 42, 40, 6, C.shade, 'opacity=".18"') +
      path('M-50-4C-48 26-28 42 0 42S48 26 50-4Z', C.tomato) +
      path('M-50-4C-49 6-46 14-42 20H42C46 14 49 6 50-4Z', dark(C.tomato, -0.12)) +
      oval(0, -4, 50, 9, '#fff3d8') +
      oval(0, -3, 43, 6, dark(C.tomato, 0.3)),
    28,
    5,
  ),
);
/** Spilt soup, still in the shape of its bowl. */
const soup = drawn(
  50,
  30,
  small(
    path('M-44-8C-42-22 42-22 44-8C44 22 20 34 0 34S-44 22-44-8Z', '#e8973c') +
      path('M-44-8C-42-22 42-22 44-8C42 4-42 4-44-8Z', '#ffc46b') +
      line('M-30 2C-18 14-8-2 2 12S22 4 30 12M-22 16C-12 24 0 12 10 22', '#fff0c2', 4.6) +
      oval(-14, -9, 12, 6.5, '#fff') +
      oval(-14, -10, 6, 3.4, '#ffb02e') +
      rect(8, -17, 16, 9, '#d8604a', 3) +
      line('M-32-10l7 3M30-7l-7 4M2-5l6 3', '#57a34a', 4.4),
    25,
    11,
  ),
);
const steam = drawn(40, 34, line('M8 32C2 24 14 18 8 6M20 32C14 22 26 16 20 2M32 32C26 24 38 18 32 8', '#ffffff', 4, 'opacity=".85"'));
const box = drawn(
  44,
  36,
  rect(2, 6, 40, 29, dark(C.sun, 0.22), 6) +
    rect(2, 4, 40, 28, C.sun, 6) +
    rect(2, 4, 40, 8, '#ffe08a', 5) +
    path('M16 4C16-2 28-2 28 4', 'none', `stroke="${dark(C.sun, 0.3)}" stroke-width="3"`),
);

export default { bowl, soup, steam, box };
