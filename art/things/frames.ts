/*
 * Turns a finished icon of 32 × 32 into another icon that contains it or tints it. `frames` maps
 * the first part of a name to a function from SVG to SVG; the loop further down adds the tints to
 * the same table on loading, so callers use both kinds in the same way. In a frame, what is drawn
 * before the inner icon lies behind it, and what follows lies in front. Hair dye stands apart,
 * since it starts from a colour and not from an icon.
 */
import { dark, g, light, line, oval, path, rect } from './shapes';

/** Draws an icon of 32 × 32 with its middle at x, y. */
const small = (thing: string, x: number, y: number, scale: number): string => g(x - 16 * scale, y - 16 * scale, thing, 0, scale);

/** Returns a function that draws an icon in shades of one colour, such as a second kind of gloves. */
const stained = (color: string) => (thing: string) => {
  // The positions 1, 3 and 5 skip the `#` and read red, green and blue, so the colour must have
  // six hex digits. Inside this function `line` is this list and hides the drawing helper of that
  // name.
  const line = [1, 3, 5].map((at) => {
    // The factor 1.3 brightens the result, since weighing the channels into one grey would
    // otherwise leave most icons duller than the colour asked for.
    const share = (1.3 * Number.parseInt(color.slice(at, at + 2), 16)) / 255;
    // The weights add up to 1 and turn a pixel into its brightness, which is then multiplied by
    // the colour's share. A channel of `ff` gives the row 0.390 0.767 0.143.
    return [0.3, 0.59, 0.11].map((part) => (part * share).toFixed(3)).join(' ');
  });
  // A colour matrix has four rows of five numbers. Each colour row ends in 0 for opacity and 0.04
  // as an addition, which keeps black from staying fully black. The last row leaves opacity as it
  // was.
  const matrix = `${line.map((part) => `${part} 0 0.04`).join(' ')} 0 0 0 1 0`;
  // Filters work in linear light unless told otherwise; `sRGB` makes the matrix act on the colour
  // values as they are written.
  return `<filter id="stain" color-interpolation-filters="sRGB"><feColorMatrix type="matrix" values="${matrix}"/></filter><g filter="url(#stain)">${thing}</g>`;
};

/** Icons that contain another icon, by the first part of their name: `seeds-carrot` is a packet with a carrot on it. */
export const frames: Record<string, (thing: string) => string> = {
  seeds: (thing) =>
    path('M6 4H26V28H6Z', '#d9b078') +
    rect(6, 5, 20, 22, '#fff3d8', 1) +
    path('M6 3L8 5L10 3L12 5L14 3L16 5L18 3L20 5L22 3L24 5L26 3V9H6Z', '#57a34a') +
    path('M6 29L8 27L10 29L12 27L14 29L16 27L18 29L20 27L22 29L24 27L26 29V25H6Z', '#57a34a') +
    small(thing, 16, 17, 0.46),
  // The arcs cut a notch of radius 2.5 into both ends. The darker copy, one lower, shows as the
  // ticket's thickness.
  ticket: (thing) =>
    path('M2 9H30V14A2.500 2.500 0 0 0 30 19V24H2V19A2.500 2.500 0 0 0 2 14Z', '#e8a23a') +
    path('M2 8H30V13A2.500 2.500 0 0 0 30 18V23H2V18A2.500 2.500 0 0 0 2 13Z', '#ffd98a') +
    line('M21.500 10V21', '#e8a23a', 1.3, 'stroke-dasharray="2 2.400"') +
    line('M24.500 13H27M24.500 16H27M24.500 19H27', '#c8842a', 1.3) +
    small(thing, 12, 15.5, 0.4),
  piece: (thing) =>
    path('M5 5H13C11 0 21 0 19 5H27V13C32 11 32 21 27 19V27H5V19C10 21 10 11 5 13Z', '#c9a0e8') +
    path('M5 4H13C11-1 21-1 19 4H27V12C32 10 32 20 27 18V26H5V18C10 20 10 10 5 12Z', '#e8d4f8') +
    small(thing, 17, 15.5, 0.44),
  // The grid lies under the icon, and the folded corner comes last so that it covers both.
  plan: (thing) =>
    rect(3, 5, 26, 23, '#1d5293', 2) +
    rect(3, 4, 26, 22.5, '#3f86d0', 2) +
    line('M3 11.500H29M3 19H29M9.500 4V26M16 4V26M22.500 4V26', '#6fa6e0', 0.8) +
    small(thing, 16, 15.3, 0.56) +
    path('M22 26.500L29 19.500V26.500Z', '#dcecfb'),
  book: (thing) =>
    rect(5, 3, 23, 27, '#7a3a2a', 2.5) +
    rect(7, 25, 20, 4, '#fff8e9', 1) +
    rect(5, 2.5, 22, 23.5, '#c8603a', 2.5) +
    rect(5, 2.5, 4, 23.5, '#9a4428', 2) +
    rect(11, 6, 13.5, 15, '#fff3d8', 1.5) +
    small(thing, 17.7, 13.5, 0.38),
  // The pink upper half is behind the icon and only the streak of light is in front of it.
  capsule: (thing) =>
    oval(16, 16.8, 14.5, 14.2, '#b9a8d8') +
    oval(16, 16, 14.5, 14, '#fff6e4') +
    path('M1.500 16C1.500-3 30.500-3 30.500 16Z', '#ffb3c6') +
    small(thing, 16, 16, 0.72) +
    line('M5.500 10Q8 5 12 3.800', '#fff', 1.8, 'opacity=".8"'),
  /** A token. It is green, so that players don't take it for money. */
  coin: (thing) =>
    oval(16, 17, 13.5, 13.5, '#3f8f86') + oval(16, 15.5, 13.5, 13.5, '#6cc4b6') + oval(16, 15.5, 10.5, 10.5, '#d8f3ec') + small(thing, 16, 15.5, 0.5),
  box: (thing) =>
    rect(3, 8, 26, 21, '#a87a4a', 2) +
    rect(3, 7, 26, 20, '#d9a86c', 2) +
    rect(2, 5, 28, 6, '#e8c08a', 1.5) +
    line('M4 13.500H28M4 25H28', '#b98d58', 1.1) +
    small(thing, 16, 18.5, 0.48),
  // The lid and the streak on the glass follow the icon, which makes it look as if it were inside
  // the jar.
  jar: (thing) =>
    rect(6, 8, 20, 22, '#9ac8dc', 5) +
    rect(7.5, 9.5, 17, 19, '#dff2f8', 4) +
    small(thing, 16, 20, 0.5) +
    rect(7, 3, 18, 6, '#c8603a', 2) +
    rect(7, 3, 18, 2.5, '#e0845c', 1.5) +
    rect(9.5, 12, 1.8, 12, '#ffffff', 0.9),
  // The photo is drawn round its own middle, so the tilt of -6 doesn't shift it. The icon sits at
  // -0.5, -1.5, the middle of the blue picture, not of the paper.
  photo: (thing) =>
    g(
      16,
      16,
      rect(-12, -12, 25, 27, '#cdbfc8', 1.5) +
        rect(-13, -13, 25, 27, '#ffffff', 1.5) +
        rect(-10.5, -10.5, 20, 18, '#bfe6f7', 1) +
        small(thing, -0.5, -1.5, 0.52),
      -6,
    ),
  key: (thing) =>
    `<circle cx="9" cy="9" r="4.500" fill="none" stroke="#ffc53a" stroke-width="3"/>` +
    line('M12 12L20 20M17 17L19.500 14.500M20 20L22.500 17.500', '#ffc53a', 3) +
    rect(10, 16, 17, 13.5, '#1d5293', 2.5) +
    rect(10, 15, 17, 13.5, '#6fa6e0', 2.5) +
    rect(12, 16.5, 13, 10.5, '#fff8e9', 1.5) +
    small(thing, 18.5, 21.7, 0.36),
  // The ribbons reach down to 13 and the disc begins at about 10, so the disc must follow them to
  // hide their ends.
  medal: (thing) =>
    path('M9 2H16L18 13H13Z', '#e8492f') +
    path('M23 2H16L14 13H19Z', '#2f74c0') +
    oval(16, 21, 9.8, 9.8, '#c8842a') +
    oval(16, 20, 9.8, 9.8, '#ffc53a') +
    oval(16, 20, 7.3, 7.3, '#ffe9bd') +
    small(thing, 16, 20, 0.36),
  card: (thing) =>
    rect(2, 7, 28, 20, '#1d5293', 3) +
    rect(2, 6, 28, 19.5, '#3f86d0', 3) +
    rect(4.5, 8.5, 12, 14.5, '#ffffff', 2) +
    small(thing, 10.5, 15.7, 0.34) +
    line('M19.500 11H27M19.500 15H27M19.500 19H24', '#dcecfb', 1.5),
  /** A firework, with the picture that it draws in the sky. */
  tube: (thing) =>
    line('M16 6Q18 1 23 2.500', '#8a5a3c', 1.5) +
    oval(24, 2.6, 2.2, 2.2, '#ffc53a') +
    rect(6.5, 6, 19.5, 24.5, '#a52a22', 3) +
    rect(6.5, 6, 18, 24, '#e0402f', 3) +
    rect(6.5, 9, 18.5, 2.6, '#ffc53a') +
    rect(6.5, 25, 18.5, 2.6, '#ffc53a') +
    oval(15.7, 18.2, 7.6, 7.2, '#fff3d8') +
    small(thing, 15.7, 18.2, 0.38),
  /** A thing from the river: water drips from it, and weed hangs on it. */
  wet: (thing) =>
    small(thing, 16, 15, 0.9) +
    line('M7 5Q10 9 7 13T8 20M9.500 6Q8 10 10.500 13', '#4f9a4a', 2) +
    oval(6, 13, 2, 1.1, '#6fbf4f') +
    path('M24 24q2.500 3.500 0 5q-2.500-1.500 0-5ZM11 27q1.800 2.500 0 3.600q-1.800-1.100 0-3.600Z', '#6cc0ee'),
  bottle: (thing) =>
    rect(12, 2, 8, 7, '#a87a4a', 1.5) +
    path('M12 8H20V12C26 15 26 30 22 30H10C6 30 6 15 12 12Z', '#7cc0c8') +
    path('M18 8H20V12C26 15 26 30 22 30H18C22 26 22 16 18 13Z', '#5fa4b0') +
    rect(8.5, 16, 14, 11, '#fff8e9', 1.5) +
    small(thing, 15.5, 21.5, 0.32),
};

/**
 * These names become keys of `frames`, so none may equal the name of a frame above, which it would
 * replace.
 */
const stains = { red: '#e8492f', blue: '#4a86e0', green: '#57b34a', gold: '#ffc53a', violet: '#a878e0', brown: '#a8683a', pale: '#f0ecf4' };
for (const [name, color] of Object.entries(stains)) frames[name] = stained(color);

/**
 * This list is separate from the stains, even where names agree: `brown` is a different shade in
 * each, and changing one leaves the other alone.
 */
const dyes: Record<string, string> = {
  black: '#3a3448',
  brown: '#8a5230',
  chestnut: '#b0603a',
  blond: '#f0c860',
  silver: '#c8c8d8',
  white: '#f4f0f8',
  red: '#e8492f',
  orange: '#ff9a3d',
  pink: '#ff8fb0',
  violet: '#9a6ad0',
  blue: '#4a86e0',
  teal: '#38b0a8',
  green: '#57b34a',
  mint: '#8fe0b8',
  gold: '#ffc53a',
};
/** Draws a tube of hair dye. `color`: name of the dye. */
export const dye = (color: string): string | undefined => {
  const c = dyes[color];
  // The plus binds tighter than `&&`, so the smear of dye belongs to the guarded part too, and an
  // unknown colour gives undefined instead of half a drawing.
  return (
    c &&
    g(
      16,
      16,
      path('M-7-10H7L5 9H-5Z', '#fff8e9') +
        path('M-7-10H7L6.200-3H-6.200Z', c) +
        path('M3-10H7L5 9H2Z', '#3b2a6b', 'opacity=".14"') +
        rect(-8, -12.5, 16, 3.5, dark(c, 0.2), 1) +
        rect(-3.5, 9, 7, 4.5, '#4a3346', 1.5) +
        oval(0, 3, 3, 3, light(c, 0.2)),
      24,
    ) + path('M5 27C3 24 6 21 9 22C12 21 14 25 12 27C10 30 6 30 5 27Z', c)
  );
};
