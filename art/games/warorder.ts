/*
 * Draws a train game's pictures: wagons in five colors, covers for their windows, the evening
 * landscape with the rails, and a hill. Wagons and covers are separate drawings that share the
 * measure of the window pane, so that a cover can be laid over a window. The landscape is one long
 * stack from the sky to the front edge, where later layers hide the lower ends of earlier ones.
 */
import * as city from '../gen/city';
import { dark, g, light, line, many, mix, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { somebody } from '../scenes/company';

// ——— the wagons: two decks, a window on each
const [WIDTH, HEIGHT] = [130, 366];
const colors = ['#e8604a', '#f2a03c', '#4fa868', '#3f88d0', '#8f7ad8'];
/** y of the upper and the lower window of a train's wagon. Each shows a reward. */
const [UPPER, LOWER] = [58, 192];
/**
 * The pane inside the frame is 106 × 92 and starts at x 12, y + 4. The curtain and the eyes have
 * just this size, so all three must change together.
 */
const glass = (y: number): string => rect(8, y, 114, 100, dark('#fff3dc', 0.2), 12) + rect(12, y + 4, 106, 92, '#fff3c4', 9);
/**
 * The roof starts at x -2 and the bar on the right ends at 140, outside the width of 130. The 2
 * and the 10 in the last argument are these same amounts.
 */
const wagon = (color: string): Drawing =>
  drawn(
    WIDTH,
    HEIGHT,
    rect(0, 34, 130, 290, dark(color, 0.3), 20) +
      rect(0, 28, 130, 290, color, 20) +
      rect(-2, 20, 134, 22, light(color, 0.45), 11) +
      rect(30, 2, 70, 32, '#fff6dc', 12) +
      glass(UPPER) +
      rect(0, 170, 130, 7, light(color, 0.5)) +
      glass(LOWER) +
      [30, 100].map((x) => oval(x, 336, 21, 21, '#45405f') + oval(x, 336, 13, 13, '#8a98b8') + oval(x, 336, 4, 4, '#fff')).join('') +
      rect(126, 306, 14, 9, '#45405f', 3),
    [2, 0, 10, 0],
  );
/** Draws a closed curtain with a tick, for the window of a reward that was taken. `eyes`: for a window whose reward can't be taken yet. */
const curtain = (color: string): Drawing =>
  drawn(
    106,
    92,
    rect(0, 0, 106, 92, '#cfe0ea', 9) +
      path('M0 0H49Q28 44 0 92ZM106 0H57Q78 44 106 92Z', color) +
      oval(53, 46, 19, 19, '#fff') +
      oval(53, 46, 16, 16, C.leaf) +
      line('M46 46l5 6 9-11', '#fff', 4.5),
  );
const eyes = drawn(
  106,
  92,
  rect(0, 0, 106, 92, '#4c4478', 9) + [44, 62].map((x) => oval(x, 46, 6, 7, '#ffe9a0') + oval(x + 1, 47, 3, 4, '#2f2a3d')).join(''),
);

// ——— the railway line and the hill
const WIDE = 1440;
/**
 * This is -208, so x 0 to 1024 is the middle of the picture. The ground moves everything back by
 * 208.
 */
const LEFT = (1024 - WIDE) / 2;
const RAIL = 474;
/**
 * The stars take two numbers each from this one generator, x first. Another call in between would
 * move the stars after it.
 */
const r = rng(5);
/**
 * The bands of the sky are 18 apart but 19 high, so no gap shows. The first blend ends at i = 13,
 * the second runs from i = 14 to 23.
 */
const ground = drawn(
  WIDE,
  576,
  g(
    -LEFT,
    0,
    many(24, (i) => rect(LEFT, i * 18, WIDE, 19, i < 14 ? mix('#5f57b0', '#f0a090', i / 13) : mix('#f0a090', '#ffdca0', (i - 13) / 10))) +
      many(34, () => oval(LEFT + r() * WIDE, r() * 130, 1.8, 1.8, '#fff', 'opacity=".8"')) +
      g(LEFT, 418, city.skyline(WIDE, 17, '#b57a9c', '#ffe0a0', 170)) +
      rect(LEFT, 410, WIDE, 170, '#7f9c5a') +
      many(19, (i) => oval(LEFT + i * 80, 414, 54, 20, i % 2 ? '#6f8c50' : '#8cab62')) +
      rect(LEFT, RAIL - 16, WIDE, 30, '#8a7a68') +
      many(30, (i) => rect(LEFT + i * 50, RAIL - 12, 26, 22, '#6b4630', 3)) +
      rect(LEFT, RAIL - 18, WIDE, 7, '#c3cbdc') +
      // A handcar on the rails, with the person who announces the stations
      g(
        100,
        RAIL - 6,
        rect(-84, -30, 172, 18, '#8a5a3c', 6) +
          [-54, 56].map((x) => oval(x, -4, 19, 19, '#45405f') + oval(x, -4, 11, 11, C.sun)).join('') +
          line('M0-30V-84', '#5b6c9c', 10) +
          line('M-46-104L48-74', '#5b6c9c', 9) +
          oval(0, -89, 9, 9, '#dfe6f0') +
          rect(86, -24, 26, 8, '#45405f', 3),
      ) +
      somebody('StationMaster', 158, RAIL - 34, 0.62, { left: true, face: 'happy', pose: { armF: [50, 10], armB: [160, 0], torso: 4 } }) +
      rect(LEFT, 504, WIDE, 80, '#4b3f86'),
  ),
);
const hill = drawn(
  420,
  390,
  path('M8 378C0 152 18 28 118 0C168-14 198-8 420 0V378Z', '#6d8a4e') +
    path('M44 378C38 168 56 58 138 28C178 14 208 16 420 20V378Z', '#7f9f5c') +
    [
      [88, 98],
      [148, 168],
      [103, 248],
      [173, 318],
      [300, 120],
      [280, 260],
    ]
      .map(([x, y], i) => g(x!, y!, city.tree(i + 3, '#6fae54'), 0, 0.42))
      .join('') +
    many(8, (i) => rect(-(i % 2) * 4 + (i === 0 ? 10 : 0), 66 + i * 39, 34, 36, i % 2 ? '#c9b8a8' : '#b5a494', 6)) +
    path('M-6 68Q8 36 40 42L34 68Z', '#d9c8b8'),
  [8, 20, 0, 0],
);

/**
 * The names wagon1 to wagon5 follow the order of the colors, so a color put in front would rename
 * the others.
 */
export default {
  ...Object.fromEntries(colors.map((color, i) => [`wagon${i + 1}`, wagon(color)])),
  curtain: curtain('#f4d08a'),
  curtainAd: curtain('#e89a94'),
  eyes,
  ground,
  hill,
} satisfies Record<string, Drawing>;
