/*
 * Draws food on the grill as SVG strings, from a kind of food, a state of grilling and any
 * seasonings. `grilled` puts the layers together: stick, food, gloss, then seasoning on top. The
 * state reaches the food through `shades`, which changes each base colour before it is drawn, so
 * one drawing serves all states.
 */
import { dark, light, line, oval, path, rect } from '../gen/svg';

const stick = line('M0 21V-24', '#e2c08a', 2.4);
const coal = '#5a4038';
/** State of food on the grill. */
export type Grilling = 'raw' | 'oiled' | 'done' | 'burnt';
/**
 * Burnt food ignores its own colour, so its parts can be told apart only by the darker or lighter
 * edges that some drawings add.
 */
const shades: Record<Grilling, (c: string) => string> = {
  raw: (c) => light(c, 0.4),
  oiled: (c) => light(c, 0.12),
  done: (c) => c,
  burnt: () => coal,
};
/**
 * The pieces share a length of 34 from y -19 downwards, whatever their number: five are 6.8 apart,
 * and two start at -19 and -2.
 */
const bits = (colors: readonly string[], state: Grilling, draw: (y: number, c: string) => string): string =>
  colors.map((c, i) => draw(-19 + i * (34 / colors.length), shades[state](c))).join('');
const gloss = (state: Grilling): string =>
  state === 'oiled' || state === 'done' ? line('M-3-17v5M-3-6v5M-3 5v4', '#fff6d8', 2, 'opacity=".85"') : '';
/** Ten kinds of food for the grill, about 48 high. The stick is at the lower end. */
const skewer = {
  lamb: (s: Grilling) =>
    bits(
      ['#b8532f', '#f0bd88', '#b8532f', '#f0bd88', '#b8532f'],
      s,
      (y, c) => rect(-6.5, y - 1, 13, 7, dark(c, 0.2), 3) + rect(-6.5, y - 2, 13, 6, c, 3),
    ),
  wing: (s: Grilling) =>
    bits(['#d98a3f', '#c9742f'], s, (y, c) => oval(0, y + 6, 10, 9, dark(c, 0.2)) + oval(-1, y + 5, 9, 8, c) + oval(6, y + 1, 4, 4, c)),
  corn: (s: Grilling) =>
    rect(-7, -21, 14, 36, dark(shades[s]('#f6c02f'), 0.15), 7) +
    bits(['#f6c02f', '#ffd75a', '#f6c02f', '#ffd75a', '#f6c02f', '#ffd75a'], s, (y, c) =>
      [-4.5, 0, 4.5].map((x) => oval(x, y + 2, 2.4, 2.6, c)).join(''),
    ),
  sausage: (s: Grilling) =>
    rect(-6.5, -22, 13, 38, dark(shades[s]('#e0563f'), 0.18), 6.5) +
    rect(-6.5, -23, 12, 36, shades[s]('#e8705a'), 6) +
    line('M-5-14l9 4M-5-4l9 4M-5 6l9 4', dark(shades[s]('#e0563f'), 0.3), 2),
  pepper: (s: Grilling) =>
    bits(
      ['#57a34a', '#e8492f', '#57a34a'],
      s,
      (y, c) => path(`M-8 ${y + 9}C-10 ${y - 3} 10 ${y - 3} 8 ${y + 9}Z`, c) + line(`M-3 ${y + 1}v5`, light(c, 0.4), 1.8),
    ),
  // The eyes keep their colour in every state; only the body and arms change.
  squid: (s: Grilling) =>
    path('M-9-2C-9-26 9-26 9-2Z', shades[s]('#d9748a')) +
    line('M-7 0v12M-2.500 0v15M2.500 0v15M7 0v12', shades[s]('#c95f78'), 3.4) +
    oval(-3, -8, 1.6, 2, '#3b2a3a') +
    oval(4, -8, 1.6, 2, '#3b2a3a'),
  bun: (s: Grilling) => bits(['#f4dca8', '#f4dca8'], s, (y, c) => rect(-9, y, 18, 13, dark(c, 0.18), 6) + rect(-9, y - 1, 18, 12, c, 6)),
  aubergine: (s: Grilling) =>
    path('M-7 16C-13 2-8-16 0-22C8-16 13 2 7 16Z', shades[s]('#7a4a9a')) +
    path('M-4 12C-8 2-5-10 0-15C5-10 8 2 4 12Z', shades[s]('#f0d9a0')) +
    line('M-3-4l6 3M-4 4l8 3', '#c9683a', 2),
  leek: (s: Grilling) =>
    [-7, -3.5, 0, 3.5, 7].map((x, i) => line(`M${x} 13Q${x + (i % 2 ? 2 : -2)} -4 ${x} -21`, shades[s](i % 2 ? '#57a34a' : '#7cc75a'), 3.6)).join(''),
  // Only the flesh follows the state. The shell and the green strips keep their colours, even when
  // burnt.
  oyster: (s: Grilling) =>
    oval(0, -2, 14, 17, dark('#a9a3b8', 0.25)) +
    oval(0, -4, 13, 15, '#c9c4d4') +
    oval(0, -3, 8, 10, shades[s]('#f4e4c4')) +
    line('M-4-7l7 2M-3-1l7 2', '#57a34a', 2.2),
} satisfies Record<string, (state: Grilling) => string>;
/**
 * The names come from the table itself, so a new entry there also extends this type and the list
 * below.
 */
export type Skewer = keyof typeof skewer;
export const skewers = Object.keys(skewer) as Skewer[];
const marks: Record<string, string> = {
  scallion: '#4fae3a',
  cumin: '#f2d08a',
  chili: '#ff3b28',
};
/** Draws seasoning over a piece of food. */
export const seasoning = (what: string, turn = 0): string =>
  [-15, -8, 0, 7]
    .map((y, i) =>
      rect(
        ((i * 5 + turn * 4) % 11) - 6,
        y + turn * 2,
        what === 'chili' ? 4.5 : 3,
        2,
        marks[what]!,
        1,
        `transform="rotate(${(i * 40 + turn * 70) % 90} 0 ${y})"`,
      ),
    )
    .join('');
/**
 * `map` hands each seasoning its position as `turn`, which keeps a second one from covering the
 * first: its first grain moves from -6, -15 to -2, -13. Each name must be a key of `marks`. An
 * oyster lies in its shell and gets no stick.
 */
export const grilled = (name: Skewer, state: Grilling = 'done', ...seasoned: readonly string[]): string =>
  (name === 'oyster' ? '' : stick) + skewer[name](state) + gloss(state) + seasoned.map(seasoning).join('');
