/*
 * Builds a fixed table of small SVG pictures as strings when the module loads. The helpers return
 * fragments drawn around a given point, and each entry joins such fragments in painting order, so
 * later parts cover earlier ones. Coordinates count from the middle of the picture: the ring of
 * 120 by 120 has circles without a centre of their own, which therefore sit at 0, 0.
 */
import { g, line, oval, path, text } from '../gen/svg';
import { centred, type Drawing } from '../picture';

/**
 * Paints all the shadows, 4 lower than their circles, before the first light circle. In a single
 * pass the shadow of one circle would fall on its neighbour, and the cloud would break up into
 * separate balls.
 */
const puffs = (list: readonly (readonly [number, number, number])[]) =>
  list.map(([x, y, r]) => oval(x, y + 4, r, r, '#c9c3dc')).join('') + list.map(([x, y, r]) => oval(x, y, r, r, '#f4f1fa')).join('');
/**
 * The path reaches about 11 from its middle, so `size` is a factor and not a width: 1.25 gives a
 * star some 27 wide, which fits the picture of 30.
 */
const star = (x: number, y: number, size: number, color = '#ffc53a') =>
  g(x, y, path('M0-11L3.300-4L11-3L5.300 2.400L6.800 10L0 6.200L-6.800 10L-5.300 2.400L-11-3L-3.300-4Z', color), 0, size);

/**
 * The control point of each curve is the middle itself, which pulls the sides inwards and leaves
 * four thin points. The path has radius 1, so `r` is the reach in picture units. In `twinkle` the
 * rays at -2 and 7 reach from -11 to 11, exactly the width of 22.
 */
const ray = (x: number, y: number, r: number, color: string) => g(x, y, path('M0-1Q0 0 1 0Q0 0 0 1Q0 0-1 0Q0 0 0-1Z', color), 0, r);

/** Small pictures over people's heads or beside them: `2d/effect/<name>`. */
export const effectSigns: Record<string, Drawing> = {
  star: centred(30, 30, star(0, 1, 1.25)),
  puff: centred(
    70,
    60,
    puffs([
      [-18, 6, 14],
      [14, 8, 16],
      [0, -8, 18],
    ]),
  ),
  fight: centred(
    190,
    150,
    puffs([
      [-58, 20, 30],
      [52, 24, 32],
      [-38, -22, 32],
      [36, -26, 34],
      [0, 34, 34],
      [0, -4, 44],
    ]) +
      star(-66, -44, 1.6) +
      star(70, -30, 1.3, '#ff8a5a') +
      star(-14, -62, 1.2, '#ff8a5a') +
      line('M-30-6l22 14M-8-6l-22 14M18 2q10-12 20 0t20 0', '#6b6078', 6) +
      oval(64, 40, 15, 13, '#ffd2a6') +
      oval(-70, 36, 14, 12, '#f0b384'),
  ),
  ring: centred(120, 120, `<circle r="54" fill="none" stroke="#5fe0c0" stroke-width="7"/><circle r="44" fill="#5fe0c0" opacity=".16"/>`),
  twinkle: centred(22, 22, ray(-2, 1, 9, '#ffc53a') + ray(-2, 1, 5.5, '#fffaf0') + ray(7, -7, 4, '#ffc53a')),
  glint: centred(96, 20, line('M-40 2q14-9 28 0t28 0t24 0', '#f2fbff', 4.5)),
  ripple: centred(120, 60, '<ellipse rx="54" ry="23" fill="none" stroke="#ffffff" stroke-width="5" opacity=".85"/>'),
  bark: centred(
    70,
    56,
    line('M-26-14L-8-8M-30 4L-10 4M-26 22L-8 15', '#e8492f', 6) +
      text(14, 13, '汪', 36, '#e8492f', 'stroke="#ffffff" stroke-width="7" stroke-linejoin="round"') +
      text(14, 13, '汪', 36, '#e8492f'),
  ),
  // A bark to the other side. The picture is mirrored, but not its character 汪.
  barkBack: centred(
    70,
    56,
    line('M26-14L8-8M30 4L10 4M26 22L8 15', '#e8492f', 6) +
      text(-14, 13, '汪', 36, '#e8492f', 'stroke="#ffffff" stroke-width="7" stroke-linejoin="round"') +
      text(-14, 13, '汪', 36, '#e8492f'),
  ),
  crow: centred(
    96,
    60,
    path('M-34-2C-20-16 14-16 26 0C14 14-16 16-34-2Z', '#3a3450') +
      path('M-8-6C0-34 22-32 30-26C20-20 14-10 10-2Z', '#4f4868') +
      path('M22 0L46-8L40 6Z', '#3a3450') +
      oval(-32, -6, 11, 10, '#3a3450') +
      path('M-42-8L-56-2L-41 0Z', '#ffb03a') +
      oval(-35, -8, 3, 3, '#ffffff'),
  ),
  crowDown: centred(
    96,
    60,
    path('M-34-2C-20-16 14-16 26 0C14 14-16 16-34-2Z', '#3a3450') +
      path('M-8 0C0 28 20 30 28 26C20 16 14 6 10-2Z', '#4f4868') +
      path('M22 0L46-8L40 6Z', '#3a3450') +
      oval(-32, -6, 11, 10, '#3a3450') +
      path('M-42-8L-56-2L-41 0Z', '#ffb03a') +
      oval(-35, -8, 3, 3, '#ffffff'),
  ),
  dots: centred(60, 14, [-20, 0, 20].map((x) => oval(x, 0, 5, 5, '#4a3346')).join('')),
  note: centred(
    40,
    30,
    '<rect x="-17" y="-10" width="34" height="20" rx="3" fill="#7cc98a"/><rect x="-13" y="-6" width="26" height="12" rx="2" fill="#c8f0c8"/>' +
      oval(0, 0, 5, 5, '#57a36a'),
  ),
  flame: centred(
    60,
    70,
    path('M0 32C-26 32-26 6-12-8C-10 2-4 2-2-4C-8-20 4-30 8-34C8-22 24-10 22 10C20 24 14 32 0 32Z', '#ff8a2b') +
      path('M0 30C-14 30-14 12-4 4C-2 10 4 8 6 2C14 12 14 30 0 30Z', '#ffd45e'),
  ),
};
