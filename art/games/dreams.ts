/*
 * Draws the night sky of a dream and a single cloud to stand on. Both are built from the same puff
 * of three ovals, and the sky stacks gradient, stars, moon, faint clouds and two cloud banks from
 * back to front. The positions are computed without random numbers.
 */
import { g, line, oval, path, rect } from '../gen/svg';
import type { Drawing } from '../picture';

const [WIDTH, HEIGHT] = [1440, 576];

/**
 * The opacity sits on the group, so overlapping ovals don't show through each other. The
 * replacement needs markup with "<g " in it and changes just the first match.
 */
const puff = (x: number, y: number, scale: number, color: string, opacity = 1): string =>
  g(x, y, oval(0, 0, 92, 24, color) + oval(-34, -16, 44, 26, color) + oval(26, -20, 50, 32, color), 0, scale).replace(
    '<g ',
    `<g opacity="${opacity}" `,
  );

/**
 * The remainders scatter the stars: i = 5 gives x = 1745 − 1440 = 305 and y = 655 − 330 = 325.
 * Every sixth star is a cross.
 */
const stars = Array.from({ length: 54 }, (_, i) => {
  const [x, y, size] = [(i * 337 + 60) % WIDTH, (i * 131) % 330, 1.6 + (i % 4) * 0.7];
  return i % 6 ? oval(x, y, size, size, '#fff6d8', `opacity="${0.4 + (i % 5) * 0.13}"`) : line(`M${x - 6} ${y}h12M${x} ${y - 6}v12`, '#fff6d8', 2);
}).join('');

/** Draws a row of clouds from edge to edge. */
const sea = (y: number, color: string, step: number, scale: number): string =>
  rect(0, y, WIDTH, HEIGHT - y, color) +
  Array.from({ length: Math.ceil(WIDTH / step) + 1 }, (_, i) => puff(i * step, y + (i % 3) * 6, scale, color)).join('');

const sky =
  `<linearGradient id="dream" x2="0" y2="1"><stop offset="0" stop-color="#3b2a6b"/><stop offset=".55" stop-color="#8a6ab8"/><stop offset="1" stop-color="#f2b8c6"/></linearGradient>` +
  rect(0, 0, WIDTH, HEIGHT, 'url(#dream)') +
  stars +
  path('M1150 60a54 54 0 1 0 46 82a46 46 0 1 1-46-82Z', '#fff0b8') +
  puff(250, 150, 0.8, '#b89ad8', 0.5) +
  puff(820, 110, 0.6, '#b89ad8', 0.5) +
  puff(1010, 250, 0.9, '#c9a8dc', 0.5) +
  sea(430, '#c3a3dc', 190, 1.3) +
  sea(486, '#ddbfe6', 170, 1.2);

const drawings: Record<string, Drawing> = {
  sky: { width: WIDTH, height: HEIGHT, svg: sky },
  // The cloud in which people in a dream stand.
  cloud: { width: 190, height: 84, svg: puff(95, 56, 0.92, '#cdb6e4') + puff(95, 50, 0.9, '#fffaf4') },
};
export default drawings;
