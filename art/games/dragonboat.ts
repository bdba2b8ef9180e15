/*
 * Builds the pictures of a dragon boat trip as strings of SVG shapes, put together once when the
 * module loads. Sky, bank and water are separate strips; the points and the shore mark the route.
 * The four wrapping steps share one size and one shadow, and steps two and three also share the
 * leaf cone. A shape later in a string covers the earlier ones, so the order of the additions is
 * part of each drawing.
 */
import * as city from '../gen/city';
import { dark, g, line, many, mix, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { dragonFace } from '../vehicles/dragonBoat';

// ——— the river; its strips repeat without a seam
const SKY = 300;
const sky = drawn(
  1440,
  SKY,
  many(10, (i) => rect(0, i * 30, 1440, 31, mix('#8fd6f6', '#e6f8fb', i / 9))) +
    city.cloud(420, 96, 0.9) +
    city.cloud(1060, 62, 0.7) +
    city.cloud(1290, 130, 0.6),
);
/**
 * 14 trees times 76. The last tree stands at 38 + 13 × 76 = 1026, 38 from the right edge, so the
 * gap across the seam is 76 like the others.
 */
const BANK = 1064;
const bank = drawn(
  BANK,
  150,
  g(0, 138, city.skyline(BANK, 11, '#a9d6e4', '#dcf4fa', 110)) +
    rect(0, 130, BANK, 20, '#7fc25a') +
    many(14, (i) => g(38 + i * 76, 138, city.tree(i + 1), 0, 0.34 + (i % 3) * 0.05)),
);
const [WAVES, DEPTH, BAND] = [512, 620, 34];
const r = rng(6);
/**
 * x stays below 8 + 452 = 460 and a ripple is 36 long, so none reaches the edge at 512, where the
 * repeat would cut it.
 */
const ripples = many(30, () => {
  const [x, y] = [8 + r() * (WAVES - 60), 16 + r() * 330];
  return line(`M${x.toFixed(0)} ${y.toFixed(0)}q9-7 18 0t18 0`, '#d8f4ff', 3, 'opacity=".55"');
});
/**
 * 620 / 34 rounds up to 19 bands, but the darkest colour is reached at i = 11; the limit of 1
 * holds it from there down.
 */
const water = drawn(
  WAVES,
  DEPTH,
  many(Math.ceil(DEPTH / BAND), (i) => rect(0, i * BAND, WAVES, BAND + 1, mix('#6cc8ea', '#2f86c4', Math.min(1, i / 11)))) + ripples,
);

// ——— a zongzi in four moves, and the spectators
const LEAF = '#57a34a';
const table = oval(90, 146, 84, 12, C.shade, 'opacity=".18"');
const cone =
  path('M28 44Q90 20 152 44L96 142Q90 148 84 142Z', dark(LEAF, 0.2)) +
  path('M28 44Q90 68 152 44L96 142Q90 148 84 142Z', LEAF) +
  line('M50 58L86 130M90 62V134M130 58L94 130', '#7cc75a', 3);
/**
 * The sine lifts the grains in the middle by almost 9, which heaps the rice: i = 4 gives x = 95.6
 * and y = 31.2.
 */
const rice = many(16, (i) =>
  oval(50 + (i % 8) * 11.4, 40 + (i % 2) * 7 - Math.sin(((i % 8) / 7) * Math.PI) * 9, 8, 6, i % 3 ? '#fffaf0' : '#f1e6d4'),
);
const folded =
  path('M90 22L156 132H24Z', LEAF, `stroke="${LEAF}" stroke-width="14" stroke-linejoin="round"`) +
  path('M90 22L156 132H94Z', dark(LEAF, 0.2)) +
  line('M84 34L58 122', '#7cc75a', 5);
const string = line('M46 98L134 90M58 66L146 118M90 90q-16 10-22 26M90 90q14 12 12 28', '#ffe08a', 6);
const move = (svg: string): Drawing => drawn(180, 160, table + svg);

/** Draws a point of the route where the player gets a gift. */
const point = (rim: string, middle: string): Drawing => drawn(24, 24, oval(12, 12, 11, 11, rim) + oval(12, 12, 6.5, 6.5, middle));

/** The end of the route: the dragon's head lies on the bank, in front of a laid table. */
const [SHORE_W, SHORE_H] = [324, 350];
/**
 * The clip rounds the corners and cuts the grass, which runs to 356. Grass comes after the
 * dragon's head and hides its lower part.
 */
const shore = drawn(
  SHORE_W,
  SHORE_H,
  `<clipPath id="shore">${rect(0, 0, SHORE_W, SHORE_H, '#000', 16)}</clipPath><g clip-path="url(#shore)">` +
    many(6, (i) => rect(0, i * 24, SHORE_W, 25, mix('#8fd6f6', '#e6f8fb', i / 5))) +
    city.cloud(236, 34, 0.5) +
    many(8, (i) => rect(0, 124 + i * 20, SHORE_W, 21, mix('#6cc8ea', '#4fa8d8', i / 7))) +
    line('M196 150q9-7 18 0t18 0M262 176q9-7 18 0t18 0M20 196q9-7 18 0t18 0', '#d8f4ff', 3, 'opacity=".7"') +
    g(74, 246, dragonFace, 4, 0.94) +
    rect(0, 236, SHORE_W, 120, '#7fc25a') +
    rect(0, 236, SHORE_W, 8, '#a4d86e') +
    path('M150 222H306L318 238H138Z', '#d8a860') +
    rect(138, 238, 180, 12, '#b98454', 4) +
    rect(152, 250, 10, 26, '#8a5a3c') +
    rect(294, 250, 10, 26, '#8a5a3c') +
    '</g>',
);

export default {
  pointOn: point(C.leafDark, '#bfe89a'),
  pointOff: point('#ffffff', C.edge),
  sky,
  bank,
  water,
  wrap1: move(
    g(
      0,
      60,
      path('M8 60Q90 8 172 54Q100 96 8 60Z', dark(LEAF, 0.15)) +
        path('M8 56Q90 4 172 50Q100 90 8 56Z', LEAF) +
        line('M14 56Q90 36 166 50', '#7cc75a', 3),
    ),
  ),
  wrap2: move(cone),
  wrap3: move(cone + rice),
  wrap4: move(folded + string),
  shore,
} satisfies Record<string, Drawing>;
