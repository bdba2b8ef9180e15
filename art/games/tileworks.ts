/*
 * Draws the pictures of a tile factory: the hall, the conveyor belt, the machines, the tiles in
 * their states, and the player's buttons and labels. Most shapes are strings drawn around a handy
 * origin, and a wrapper such as square, box or stamp then moves them onto a canvas of fixed size.
 * Tiles are layered, with a glaze laid over the blank, while machines, belt and glaze stay
 * separate pictures. Sizes that have to agree between pictures, such as the foot line of the
 * machines, are repeated as numbers and need to change together.
 */
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

const IRON = '#6a7399';

// ——— tiles: blank, glazed and spoilt

const blank =
  rect(-32, -32, 64, 64, dark('#f0e2cc', 0.2), 7) + rect(-32, -32, 64, 59, '#f0e2cc', 7) + rect(-26, -27, 52, 4, '#fff', 2, 'opacity=".8"');
/**
 * Six petals in steps of 60 degrees. They turn around y = -2 because the glazed field runs from
 * -28 to 24, so that is its middle.
 */
const petals = [0, 60, 120, 180, 240, 300].map((turn) => g(0, -2, oval(0, -11, 6.5, 9, '#fffaf0'), turn)).join('');
/**
 * One formula draws a quarter flower in each corner, with the signs a and b mirroring it around y
 * = -2. For -1, -1 it starts at -27, -27, goes down 14 and curves to -13, -27.
 */
const corners = [
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
]
  .map(([a, b]) => path(`M${a! * 27} ${b! * 25 - 2}v${-b! * 14}q${-a! * 2} ${b! * 12} ${-a! * 14} ${b! * 14}Z`, '#fffaf0'))
  .join('');
/**
 * The position decides the name: entry 0 becomes glaze1. Each field is 56 by 52, so a rim of the
 * blank tile stays visible around it. In the last one, four waves of 12.5 run from -25 to 25.
 */
const glazes = [
  rect(-28, -28, 56, 52, '#3f7fc4', 5) + corners + petals + oval(0, -2, 6, 6, C.sun),
  rect(-28, -28, 56, 52, '#2f9c80', 5) +
    path('M0-26L26-2L0 22L-26-2Z', '#e8f8ec') +
    path('M0-16L15-2L0 12L-15-2Z', C.sun) +
    oval(0, -2, 5, 5, '#2f9c80'),
  rect(-28, -28, 56, 52, '#d8533f', 5) + [0, 1, 2].map((i) => line(`M-25 ${-17 + i * 15}q6-9 12.5 0t12.5 0t12.5 0t12.5 0`, '#ffe8d0', 4.5)).join(''),
];
const square = (svg: string): Drawing => drawn(64, 64, g(32, 32, svg));
/**
 * A translucent blot with eyes and a frown. It is exported without the blank tile beneath it,
 * unlike the glazes.
 */
const spoilt =
  path('M-20-22C-6-30 4-16 16-20C28-12 22 2 26 14C10 26-6 12-18 20C-28 8-16-6-20-22Z', '#7a4a6a', 'opacity=".75"') +
  [-9, 9].map((x) => oval(x, -6, 4, 5, '#fff') + oval(x + 1, -5, 2, 2.6, '#43261f')).join('') +
  line('M-8 9Q0 2 9 9', '#43261f', 3);
/**
 * The shadow is the same outline moved by 1, 2, so an outline needs that much room at the right
 * and the bottom of the 26 by 24 canvas.
 */
const shard = (d: string, color: string): Drawing => drawn(26, 24, path(d, dark(color, 0.2), 'transform="translate(1 2)"') + path(d, color));

// ——— the hall, 1640 wide around the middle of the screen

const [WIDTH, HEIGHT, BEYOND, ABOVE] = [1640, 672, 308, 48] as const;
/**
 * Spans the whole picture once the hall has been moved by BEYOND and ABOVE. Inside that group, 0
 * to 1024 across and 0 to 576 down is the middle part, and the rest is surplus at the edges.
 */
const wide = (y: number, height: number, color: string): string => rect(-BEYOND, y, WIDTH, height, color);
const pot = (x: number, y: number, color: string, size = 1): string =>
  g(
    x,
    y,
    path('M-13-34H13L20-8C20 2-20 2-20-8Z', color) +
      path('M-13-34H-3L-9 0C-18-1-20-4-20-8Z', light(color, 0.4)) +
      rect(-15, -38, 30, 7, dark(color, 0.2), 3),
    0,
    size,
  );
const shelf = (x: number, y: number, width: number): string => rect(x, y, width, 9, '#c98d5c', 3) + rect(x, y + 7, width, 4, '#9a6a4c', 2);
/**
 * The two rows of wall tiles swap their colours to form a chequered band. Its 27 tiles run from
 * -310 to 1360, just past both edges at -308 and 1332. The marks on the floor are spread by
 * multiplication and remainder, so they look scattered but stay the same in each build.
 */
const hall = drawn(
  WIDTH,
  HEIGHT,
  g(
    BEYOND,
    ABOVE,
    wide(-ABOVE, 470, '#cfe6dc') +
      Array.from(
        { length: 27 },
        (_, i) =>
          rect(i * 62 - 310, 214, 58, 34, i % 2 ? '#bcd9d0' : '#d9ede4', 3) + rect(i * 62 - 310, 252, 58, 34, i % 2 ? '#d9ede4' : '#bcd9d0', 3),
      ).join('') +
      wide(206, 8, '#8fbfae') +
      wide(-ABOVE, 70 + ABOVE, '#a4cdbf') +
      wide(66, 7, '#8fbfae') +
      shelf(560, 252, 96) +
      [584, 630].map((x, i) => pot(x, 252, ['#57a36a', '#b08ad0'][i]!, 0.9)).join('') +
      wide(404, 230, '#e3c9a8') +
      wide(404, 7, '#f3e0c4') +
      [440, 486, 536, 584].map((y) => wide(y, 2, '#d0b18c')).join('') +
      Array.from({ length: 28 }, (_, i) => rect(((i * 211) % 1600) - 290, 416 + ((i * 43) % 160), 34, 3, '#d6b994', 1.5)).join(''),
  ),
);
/** Length of one strip of the conveyor belt. Two strips follow each other, and the tiles on them hide the seam. */
const STRIP = 1280;
/**
 * The slats repeat every 40 and STRIP is a multiple of 40. The last slat starts at 1248 and the
 * first of a following strip at 1288, so the rhythm continues across the seam. Another length has
 * to remain a multiple of 40.
 */
const strip = drawn(
  STRIP,
  28,
  rect(0, 0, STRIP, 28, '#57506f') + Array.from({ length: STRIP / 40 }, (_, i) => rect(i * 40 + 8, 0, 4, 28, '#6d6588')).join(''),
);
/**
 * The legs come first so that the beam covers their upper ends.
 */
const frame = drawn(
  WIDTH,
  104,
  [168, 438, 708, 978, 1248, 1500].map((x) => rect(x, 34, 16, 60, dark(IRON, 0.2), 3) + rect(x - 8, 90, 32, 9, dark(IRON, 0.35), 3)).join('') +
    rect(0, 4, WIDTH, 36, dark(IRON, 0.35), 8) +
    rect(0, 28, WIDTH, 12, light(IRON, 0.15), 4) +
    Array.from({ length: 39 }, (_, i) => oval(i * 42 + 14, 34, 4.5, 4.5, dark(IRON, 0.3))).join(''),
);

// ——— machines over the belt

const kiln = drawn(
  122,
  164,
  g(
    61,
    152,
    path('M-60 10V-96Q-60-150 0-150Q58-150 58-96V10Z', '#b5563f') +
      path('M-60 10V-92Q-58-138 0-138Q46-138 46-90V10Z', '#d9745a') +
      Array.from({ length: 6 }, (_, i) => rect(-46 + (i % 3) * 32, -122 + Math.floor(i / 3) * 18, 24, 10, '#c9634a', 2)).join('') +
      path('M-30 10V-50Q-28-74 4-74Q36-74 36-46V10Z', '#5a2a2a') +
      path('M-30 10V-34Q-20-52 4-52Q30-52 30-30V10Z', '#ff8a2e') +
      path('M-30 10V-18Q-14-34 4-34Q22-32 22-16V10Z', '#ffd65c') +
      text(2, -88, '窑', 24, '#fff3dc'),
  ),
);
/**
 * Shares its height of 246 and its origin at 207 with the inspector. The legs of both end at 245,
 * so the two stand level when placed at the same height.
 */
const machine = drawn(
  180,
  246,
  g(
    88,
    207,
    rect(-66, -46, 14, 84, dark(IRON, 0.25), 4) +
      rect(56, -46, 14, 84, dark(IRON, 0.25), 4) +
      path('M-80-196H84L74-48H-70Z', '#2f74c0') +
      path('M40-196H84L74-48H38Z', dark('#2f74c0', 0.2)) +
      path('M-80-196H-62L-54-48H-70Z', light('#2f74c0', 0.35)) +
      rect(-86, -206, 176, 16, '#5a9ade', 7) +
      rect(-42, -148, 88, 88, '#1d5293', 12) +
      rect(-38, -144, 80, 78, C.plateLight, 9) +
      path('M-34-48H38L24-30H-20Z', dark(IRON, 0.15)) +
      rect(-36, -52, 76, 8, light(IRON, 0.3), 4) +
      [-62, 68].map((x) => oval(x, -182, 4, 4, '#1d5293')).join(''),
  ),
);
const glaze = drawn(
  52,
  36,
  path('M8 0H44L52 34H0Z', '#8fc4f0', 'opacity=".75"') + line('M14 4L10 30M26 4V32M38 4L43 31', '#fff', 3, 'opacity=".85"'),
);
/**
 * Returns only the definition of a glow that fades to nothing. The inspector has to include it in
 * its own drawing, because its green lamp refers to the id in url(#lamp).
 */
const lamp = (color: string): string =>
  `<radialGradient id="lamp"><stop offset="0" stop-color="${color}" stop-opacity=".9"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`;
const inspector = drawn(
  160,
  246,
  g(
    80,
    207,
    rect(-64, -150, 14, 188, dark(IRON, 0.25), 4) +
      rect(50, -150, 14, 188, dark(IRON, 0.25), 4) +
      rect(-78, -176, 156, 62, '#2f9c62', 14) +
      rect(-78, -176, 156, 18, light('#2f9c62', 0.35), 10) +
      rect(-66, -150, 132, 28, '#1e6b43', 8) +
      text(0, -128, '质 检', 22, '#fff6b8') +
      lamp('#c8ffb0') +
      oval(-52, -190, 12, 12, '#6a3a3a') +
      oval(52, -190, 13, 13, '#6fe07a') +
      oval(52, -190, 24, 17, 'url(#lamp)') +
      path('M-30-114H30L44 0H-44Z', '#fff3b0', 'opacity=".45"'),
  ),
);

// ——— the player's tools

const hammerShape =
  line('M0 0V110', '#8a5a3c', 15) +
  line('M-3 4V104', '#c98d52', 7) +
  rect(-46, -28, 92, 50, '#b53321', 11) +
  rect(-46, -30, 92, 44, C.tomato, 11) +
  rect(-40, -26, 80, 6, '#ff9a80', 3) +
  rect(-52, -32, 16, 52, '#7a7f98', 6) +
  rect(36, -32, 16, 52, '#7a7f98', 6);
/**
 * The part passed as top is painted over the box but under the words, and may rise to 72 above the
 * origin before it leaves the canvas.
 */
const box = (color: string, lip: string, glint: string, top: string, says: string): Drawing =>
  drawn(
    112,
    112,
    g(
      56,
      72,
      oval(0, 32, 52, 9, '#3b2a6b', 'opacity=".2"') +
        rect(-48, -24, 96, 56, lip, 14) +
        rect(-48, -28, 96, 54, color, 14) +
        rect(-38, -24, 76, 4, glint, 2) +
        top +
        text(0, 20, says, 19, '#fff'),
    ),
  );
/**
 * Three bars make six spokes, 60 degrees apart. Opening turns them by half that step, the most
 * visible change; a turn of 60 would look the same as none.
 */
const valve = (bOpen: boolean): string =>
  oval(0, -34, 26, 24, '#5b6c9c') +
  oval(0, -36, 25, 22, '#8a98b8') +
  [0, 60, 120].map((turn) => g(0, -36, rect(-23, -3, 46, 6, '#5b6c9c', 3), turn + (bOpen ? 30 : 0))).join('') +
  oval(0, -36, 7, 7, '#dcd8e8') +
  oval(36, -16, 6, 6, bOpen ? '#d8ff9a' : '#5a3a3a');
/**
 * Only the lever turns, around its foot at 0, -10, while the base stays level. The switch passes
 * -28 for closed and 28 for open.
 */
const handle = (turn: number): string =>
  rect(-26, -16, 52, 12, '#7a2a2a', 6) +
  g(0, -10, rect(-5, -46, 10, 48, '#dcd8e8', 5) + oval(0, -50, 14, 14, C.sun) + oval(-4, -54, 5, 4, '#fff3b0'), turn);

const stamp = (says: string, color: string): Drawing =>
  drawn(
    104,
    60,
    rect(2, 2, 100, 56, '#fff', 12) + rect(7, 7, 90, 46, 'none', 9, `stroke="${color}" stroke-width="4.5"`) + text(52, 42, says, 33, color),
    [4, 4, 4, 4],
  );

/** Draws a word that appears over a tile: it tells how close the glaze came to the order. */
const word = (says: string, color: string): Drawing =>
  drawn(
    104,
    40,
    `<g stroke="${C.ink}" stroke-width="8" stroke-linejoin="round">${text(52, 30, says, 27, C.ink)}</g>` + text(52, 30, says, 27, color),
    [4, 4, 4, 4],
  );
/**
 * The corners have a radius of 7, which fits within the slice values of 8 and 7, and leaves a
 * plain middle of 8 by 1.
 */
const fill = (color: string): Drawing => ({
  ...drawn(24, 15, rect(0, 0, 24, 15, color, 7) + rect(5, 3, 14, 3, '#fff', 1.5, 'opacity=".5"')),
  slice: [8, 7, 8, 7],
});
/**
 * The pointer at the strength of glaze that the order asks for. Its bands show how far the glaze may differ for a fair tile (yellow) and a good one
 * (green).
 */
const pointer = drawn(82, 42, path('M31 0H51L41 14Z', C.tomato) + rect(0, 33, 82, 6, C.sun, 3) + rect(23, 33, 36, 6, C.leaf, 3));

/**
 * The words on the switch and the tap name the next action, not the present state: the closed
 * switch says 放釉, release the glaze, and the open one 关釉, shut it off. In the same way wordPaler
 * is named after the tile but advises 再浓点, a little stronger.
 */
export default {
  hall,
  pointer,
  bar1: fill('#6fc45c'),
  bar2: fill('#ffc53a'),
  bar3: fill('#8fb8e0'),
  wordPale: word('太淡', '#a8d4f8'),
  wordPaler: word('再浓点', '#ffe08a'),
  wordRight: word('正好！', '#b8f0a0'),
  wordDarker: word('再淡点', '#ffe08a'),
  wordDark: word('太浓', '#ffb0a0'),
  strip,
  frame,
  tile0: square(blank),
  glaze1: square(blank + glazes[0]!),
  glaze2: square(blank + glazes[1]!),
  glaze3: square(blank + glazes[2]!),
  art16: square(spoilt),
  kiln,
  machine,
  glaze,
  inspector,
  rack: drawn(
    290,
    104,
    rect(0, 4, 290, 100, '#9a6a4c', 18) +
      rect(0, 0, 290, 96, '#c98d5c', 18) +
      rect(10, 5, 270, 4, '#e3b681', 2) +
      [0, 1, 2].map((i) => rect(13 + i * 91, 13, 82, 72, '#a8744c', 12)).join(''),
    [2, 2, 2, 6],
  ),
  wanted: drawn(86, 76, rect(2, 2, 82, 72, '#ffe9a0', 12) + rect(2, 2, 82, 72, 'none', 12, `stroke="${C.sun}" stroke-width="5"`)),
  switchClosed: box('#f0664f', '#b53321', '#ffa590', handle(-28), '放釉'),
  switchOpen: box('#3f8fd8', C.plateDark, '#a8d4f8', handle(28), '关釉'),
  tapClosed: box('#8a98a8', '#5f6c80', '#c0ccd8', valve(false), '出砖'),
  tapOpen: box(C.leaf, C.leafDark, '#a8e49a', valve(true), '停砖'),
  stand: box('#c98d5c', '#9a6a4c', '#e3b681', '', '锤子'),
  hammer: drawn(112, 150, g(56, 36, hammerShape)),
  shard1: shard('M2 4L22 2L14 20Z', '#3f7fc4'),
  shard2: shard('M4 2L20 8L8 20Z', '#f0e2cc'),
  shard3: shard('M2 10L18 2L22 18Z', '#57a36a'),
  level1: stamp('优等', C.tomato),
  level2: stamp('良好', C.leafDark),
  level3: stamp('次品', '#7a4a6a'),
  crate: drawn(
    156,
    56,
    oval(78, 50, 76, 6, '#3b2a6b', 'opacity=".2"') +
      rect(2, 6, 152, 42, '#b07a48', 5) +
      rect(2, 4, 152, 38, '#d9a860', 5) +
      rect(2, 4, 152, 7, '#f0cc90', 3) +
      rect(44, 14, 68, 24, C.paper, 6),
  ),
  standing: drawn(14, 56, rect(0, 0, 14, 56, '#f0e2cc', 4) + rect(4, 0, 5, 56, '#3f7fc4')),
} satisfies Record<string, Drawing>;
