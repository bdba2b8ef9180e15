/*
 * Draws the board, sacks and planks of a shop for building materials, and two price arrows. The
 * stacks are built from the ground up, so later pieces overlap earlier ones. Both arrows use one
 * path, which is turned by 180 degrees for a falling price.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

const wood = '#c98d52';
/**
 * Frame and surface shades are derived from this colour and `wood`, so changing either one
 * recolours its part of the board.
 */
const slate = '#3f6b5c';
/** The board with the prices of building materials. It is wiped every morning, so old chalk stays on it. */
const board = drawn(
  516,
  344,
  rect(0, 6, 516, 338, C.shade, 18, 'opacity=".26"') +
    rect(0, 0, 516, 336, dark(wood, 0.25), 18) +
    rect(0, 0, 516, 330, wood, 18) +
    rect(14, 14, 488, 302, dark(slate, 0.25), 8) +
    rect(14, 18, 488, 298, slate, 8) +
    oval(360, 96, 120, 34, light(slate, 0.3), 'opacity=".16"') +
    oval(170, 236, 140, 30, light(slate, 0.3), 'opacity=".14"') +
    line('M34 118H482M34 236H482', '#dfe9e2', 2.5, 'opacity=".45" stroke-dasharray="9 7"') +
    rect(150, 318, 216, 10, dark(wood, 0.35), 5) +
    rect(176, 310, 34, 9, '#ffffff', 4) +
    rect(222, 311, 22, 8, '#ffe08a', 4) +
    rect(290, 304, 52, 16, '#8a98b8', 4),
  [0, 0, 0, 8],
);

/**
 * The origin is the middle of the underside, so `y` is the height on which the bag rests.
 */
const bag = (x: number, y: number): string =>
  g(
    x,
    y,
    rect(-62, -34, 124, 36, '#cfc7b8', 14) +
      rect(-62, -34, 124, 12, '#e6dfd0', 8) +
      rect(-30, -24, 60, 16, '#4a86d0', 4) +
      line('M-58-16H-44M44-16H58', '#a89f90', 3),
  );
/**
 * Each layer is 34 higher than the one below, while a bag is 36 high, so they overlap by 2 and no
 * gap shows.
 */
const sacks = drawn(
  270,
  122,
  oval(136, 116, 130, 8, C.shade, 'opacity=".2"') + bag(70, 116) + bag(200, 116) + bag(134, 82) + bag(140, 48),
  [0, 0, 0, 4],
);
/**
 * Plank 0 lies at the bottom, at y 92, and plank 3 at 20. Odd ones are shifted by 8 to look
 * loosely stacked. The straps come last, to run across all four.
 */
const planks = drawn(
  230,
  120,
  oval(116, 114, 108, 8, C.shade, 'opacity=".2"') +
    [0, 1, 2, 3]
      .map(
        (i) => rect(12 + (i % 2) * 8, 92 - i * 24, 196, 22, i % 2 ? '#e0ac6c' : '#d99a5b', 4) + oval(22 + (i % 2) * 8, 103 - i * 24, 6, 8, '#f0cb98'),
      )
      .join('') +
    path('M60 8H76V116H60ZM150 8H166V116H150Z', '#8a98b8', 'opacity=".9"'),
  [0, 0, 0, 4],
);
/** Draws an arrow for a price that goes up or down. */
const arrow = (color: string, up: boolean): Drawing => drawn(22, 22, g(11, 11, path('M0-9L9 2H4V9H-4V2H-9Z', color), up ? 0 : 180));

/** The shop for building materials, as `game/materials/<name>`. */
export default { board, sacks, planks, up: arrow('#8fe08a', true), down: arrow('#ff9f7a', false) } satisfies Record<string, Drawing>;
