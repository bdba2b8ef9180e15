/*
 * Draws the rooms, the stone saw and the small effects of a jade shop as SVG markup while the
 * module loads. Backgrounds are 1440 wide, so what belongs at a certain place on the screen is
 * written as LEFT plus its x there. Smaller pieces are made with centred and have 0 0 in their
 * middle, so blade, guard and arm can be placed and turned separately. Scattered stones take their
 * variety from generators with fixed seeds, where the order of the calls matters.
 */
import { face, outlines, rim, skin } from '../gen/stones';
import { g, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

// The jade shop 玉石坊 from inside. The screen of 1024 × 576 lies in the middle of each picture.
const [WIDTH, HEIGHT, LEFT] = [1440, 576, 208];

// ——— the hall, with a wall of cut stones
const r = rng(11);
/**
 * Odd rows are shifted by 39, half of the 78 between two stones, like bricks in a wall. The
 * generator r is called once for each stone, for its turn.
 */
const halves = many(8, (y) =>
  many(20, (x) => {
    // The sum of column and row picks the colour, so direct neighbours in a row or a column
    // differ.
    const color = ['#7a6478', '#85707e', '#6f5c74'][(x + y) % 3]!;
    // Face and rim need the same outline, or the rim would not fit the cut.
    const which = (x * 3 + y) % outlines.length;
    return g(x * 78 + (y % 2) * 39 - 14, 34 + y * 62, face(which) + rim(color, which), Math.round(r() * 60 - 30), 0.37);
  }),
);
/**
 * The lines between the boards are 116 apart at the top and 140 at the bottom, so they spread
 * towards the viewer. The one with i = 7 runs from 752 to 750 and is almost upright; the others
 * lean away from it.
 */
const floor = (top: number): string =>
  rect(0, top, WIDTH, HEIGHT - top, '#8a6a5c') +
  rect(0, top - 4, WIDTH, 10, '#b98d70') +
  many(15, (i) => line(`M${i * 116 - 60} ${top + 6}L${i * 140 - 230} 580`, '#7a5c50', 4));
/**
 * The opacity is set on the group, so overlapping stones don't shine through each other. The
 * violet sheet above them dims the wall further and keeps the sign readable, which is painted
 * last. The floor hides the wall below 424.
 */
const hall = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, 470, '#7d6a86') +
    g(0, 0, `<g opacity=".62">${halves}</g>`) +
    rect(0, 0, WIDTH, 470, '#5f4f7c', 0, 'opacity=".42"') +
    floor(428) +
    g(
      LEFT + 468,
      36,
      rect(-134, -14, 268, 36, '#4a3d5c', 8) + rect(-134, -14, 268, 4, '#7a6a94', 2) + text(0, 11, '此墙由各位顾客捐赠', 20, '#ffe9bd'),
    ),
);

// ——— the saw
const machine = centred(
  440,
  130,
  g(
    0,
    -90,
    oval(0, 142, 216, 14, C.shade, 'opacity=".35"') +
      path('M-206 62H206L188 132H-188Z', '#3f7f96') +
      path('M-206 62H206L203 74H-203Z', '#6fb3c8') +
      rect(-214, 44, 428, 22, '#cfe0ea', 7) +
      rect(-214, 44, 428, 6, '#f4fbff', 3) +
      rect(-4, 46, 8, 18, '#5f7f94', 2) +
      [-150, 150].map((x) => rect(x - 13, 128, 26, 20, '#2f5f74', 5)).join('') +
      [
        [-120, '#e8492f'],
        [-84, '#ffc53a'],
        [-48, '#48a338'],
      ]
        .map(([x, c]) => oval(Number(x), 98, 12, 12, '#2f5f74') + oval(Number(x), 96, 9, 9, String(c)))
        .join('') +
      rect(40, 84, 118, 28, '#2f5f74', 8) +
      text(99, 104, '轻拿轻放', 18, '#bfe8f4'),
  ),
);
/**
 * Gives one tooth: its tip at radius 62, then its root at radius 53 after 0.6 of a step of 1/26
 * turn. Tooth 0 is 'M62.0 0.0L52.4 7.7'. Only the first starts with M, so all of them join into
 * one outline, which blade closes with Z. The count 26 in blade has to match the one here.
 */
const tooth = (i: number): string => {
  const [a, b] = [(i / 26) * Math.PI * 2, ((i + 0.6) / 26) * Math.PI * 2];
  return `${i ? 'L' : 'M'}${(Math.cos(a) * 62).toFixed(1)} ${(Math.sin(a) * 62).toFixed(1)}L${(Math.cos(b) * 53).toFixed(1)} ${(Math.sin(b) * 53).toFixed(1)}`;
};
/**
 * Everything lies evenly around 0 0, so the blade can spin about its middle without wobbling.
 */
const blade = centred(
  130,
  130,
  path(`${many(26, tooth)}Z`, '#dfe8f2') +
    oval(0, 0, 43, 43, '#b9c8d8') +
    line('M-34-10A36 36 0 0 1-10-34M34 10A36 36 0 0 1 10 34', '#eef4fa', 5) +
    many(4, (i) => g(0, 0, oval(0, -29, 4, 4, '#8fa2b8'), i * 90 + 45)) +
    oval(0, 0, 16, 16, '#5b6c9c') +
    oval(0, 0, 6, 6, '#dfe8f2'),
);
/**
 * The hood is 72 wide on each side outside and 59 inside. Around the same centre as the blade it
 * therefore covers the teeth, which reach 62. The lighter path covers only the left half of the
 * outer edge.
 */
const guard = centred(
  160,
  90,
  g(
    0,
    40,
    path('M-72-4A72 72 0 0 1 72-4L59-4A59 52 0 0 0-59-4Z', '#e8492f') +
      path('M-72-4A72 72 0 0 1 0-76V-66A62 62 0 0 0-59-4Z', '#ff7a5c') +
      rect(-8, -84, 16, 18, '#b53321', 4),
  ),
);
/** The arm that holds the guard of the stone saw. It reaches up to the ceiling. */
const arm = centred(
  24,
  300,
  rect(-8, -150, 16, 300, '#b53321', 6) + rect(-8, -150, 6, 300, '#ff7a5c', 3) + many(6, (i) => rect(-8, -130 + i * 48, 16, 4, '#8f2a1c')),
);

// ——— the commentators' desks
const mike = (x: number, y: number, turn: number): string =>
  g(
    x,
    y,
    line('M0 0V-34', '#45405f', 5) + oval(0, -40, 9, 12, '#33304a') + line('M-6-42h12M-6-37h12', '#6b6488', 2) + rect(-13, -3, 26, 7, '#45405f', 3),
    turn,
  );
/**
 * The side is 1 or -1 and mirrors the microphone: at 1 it stands at x 34 and leans 12 degrees to
 * the left, at -1 it stands at x -34 and leans to the right, both towards the middle of the desk.
 */
const desk = (words: string, side: number): Drawing =>
  centred(
    136,
    128,
    g(
      0,
      0,
      rect(-56, 0, 112, 60, '#a8553f', 7) +
        rect(-61, -7, 122, 13, '#d98a5c', 5) +
        rect(-48, 16, 96, 32, '#fff3d6', 6) +
        text(0, 39, words, 17, '#a8352a') +
        mike(side * 34, -6, side * -12),
    ),
  );

// ——— dust and water
const puff = centred(
  96,
  88,
  oval(-16, 8, 28, 24, '#efe6d8') + oval(16, 10, 28, 22, '#e4d8c6') + oval(2, -10, 30, 26, '#f8f1e6') + oval(-8, -14, 12, 8, '#fffdf6'),
);
const drop = centred(16, 16, oval(0, 0, 6.5, 6.5, '#bfe6f6') + oval(-2, -2, 2.2, 2.2, '#fff'));
const sparkle = centred(44, 44, path('M0-21L5-5L21 0L5 5L0 21L-5 5L-21 0L-5-5Z', '#fff'));

// ——— the shop: shelves and a bench
const shelf = (y: number, seed: number): string => {
  // Each shelf has a generator of its own, so a change on one leaves the other as it is. A stone
  // takes its numbers in the order colour, size, x, outline and turn, and a new call in between
  // would change everything after it.
  const rest = rng(seed);
  return (
    many(15, (i) => {
      // The factor 6 is the number of colours. It has to change with the list, or a new colour
      // would never be picked or an index would find none.
      const color = ['#b08a62', '#8f8a84', '#a86a52', '#7f9a6a', '#d6c49a', '#6a6474'][Math.floor(rest() * 6)]!;
      const size = 0.22 + rest() * 0.13;
      // The stone's centre is lifted by 84 times its size, so large and small ones rest on the
      // board alike: at size 0.3 it lies 25.2 above y. The board is painted afterwards and covers
      // what hangs lower. The number 100 * seed + i differs for every stone in the shop, 300 to
      // 314 on one shelf and 400 to 414 on the other.
      return g(40 + i * 98 + rest() * 18, y - 84 * size, skin(color, Math.floor(rest() * 5), 100 * seed + i), Math.round(rest() * 16 - 8), size);
    }) +
    rect(0, y, WIDTH, 14, '#a8683a', 3) +
    rect(0, y, WIDTH, 5, '#c98d52', 2) +
    rect(0, y + 14, WIDTH, 8, C.shade, 0, 'opacity=".16"')
  );
};
/**
 * The boards of the counter are 158 wide and 164 apart, so the brown behind them shows as a gap of
 * 6.
 */
const shop = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#e9d3b0') +
    many(19, (i) => rect(i * 78, 0, 3, 430, '#dcc196')) +
    shelf(146, 3) +
    shelf(262, 4) +
    rect(0, 396, WIDTH, 180, '#9c5f35') +
    rect(0, 388, WIDTH, 18, '#c98d52', 4) +
    many(9, (i) => rect(i * 164, 414, 158, 170, i % 2 ? '#935830' : '#a06338')),
);
/** The place where one stone is examined: a turntable under a lamp. */
const bench = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#5a4a6c') +
    many(19, (i) => rect(i * 78, 0, 3, 430, '#524263')) +
    path(`M${LEFT + 396} 0H${LEFT + 460}L${LEFT + 700} 430H${LEFT + 156}Z`, '#ffe9ae', 'opacity=".22"') +
    path(`M${LEFT + 410} 0H${LEFT + 446}L${LEFT + 620} 430H${LEFT + 236}Z`, '#fff3cf', 'opacity=".25"') +
    rect(0, 420, WIDTH, 156, '#80503a') +
    rect(0, 412, WIDTH, 16, '#b07a50', 4) +
    many(9, (i) => rect(i * 164, 434, 158, 150, i % 2 ? '#784a35' : '#84543d')) +
    g(
      LEFT + 428,
      420,
      oval(0, 8, 170, 26, C.shade, 'opacity=".4"') +
        oval(0, 0, 160, 24, '#3f6a58') +
        oval(0, -5, 160, 24, '#57917a') +
        oval(0, -6, 140, 18, '#6aa88e'),
    ) +
    g(LEFT + 428, 0, rect(-3, -4, 6, 20, '#33304a') + path('M-44 40L-22 10H22L44 40Z', '#e8492f') + oval(0, 40, 44, 7, '#ffe08a')),
);
/** The counter where the shop buys jade from the player, with a lamp over it. */
const felt = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#6a587c') +
    many(19, (i) => rect(i * 78, 0, 3, 400, '#604f72')) +
    path(`M${LEFT + 622} 60H${LEFT + 658}L${LEFT + 860} 404H${LEFT + 420}Z`, '#ffe9ae', 'opacity=".3"') +
    g(LEFT + 640, 60, rect(-3, 0, 6, 24, '#33304a') + path('M-44 48L-22 18H22L44 48Z', '#e8492f') + oval(0, 48, 44, 7, '#ffe08a')) +
    rect(0, 400, WIDTH, 176, '#2f6f5e') +
    rect(0, 392, WIDTH, 16, '#b07a50', 4) +
    many(40, (i) => many(5, (j) => oval(i * 37 + (j % 2) * 18, 424 + j * 34, 1.6, 1.6, '#3f8470'))),
);
const flame = centred(
  40,
  50,
  path('M0 22C-18 22-20 4-8-6C-8 0-4 2-2 0C-6-12 4-20 8-24C6-12 20-6 16 8C14 18 8 22 0 22Z', '#e8492f') +
    path('M0 20C-10 20-10 10-4 4C-2 8 2 6 3 0C10 6 10 20 0 20Z', '#ffc53a'),
);
/**
 * The white disc is 2 wider than the coloured one and forms its rim. The sign d has to stay near 0
 * 0, within a radius of about 10.
 */
const change = (fill: string, d: string): Drawing =>
  centred(26, 26, oval(0, 0, 12.5, 12.5, '#fff') + oval(0, 0, 10.5, 10.5, fill) + line(d, '#fff', 3.4));

/**
 * The names are how other code finds these drawings. The frame in chosen is the same line twice,
 * white at 8 under red at 4.5, so it keeps a pale edge of 1.75 on any background.
 */
export default {
  hall,
  machine,
  blade,
  guard,
  arm,
  desk1: desk('解说一号', 1),
  desk2: desk('解说二号', -1),
  puff,
  drop,
  sparkle,
  shop,
  bench,
  felt,
  flame,
  up: change(C.tomato, 'M0 5V-5M-4-1L0-5L4-1'),
  down: change(C.leaf, 'M0-5V5M-4 1L0 5L4 1'),
  same: change(C.ink2, 'M-5 0H5'),
  chosen: centred(
    70,
    64,
    line('M-30-14V-26H-16M30-14V-26H16M-30 14V26H-16M30 14V26H16', '#fff', 8) +
      line('M-30-14V-26H-16M30-14V-26H16M-30 14V26H-16M30 14V26H16', C.tomato, 4.5),
  ),
  beam: centred(120, 120, oval(0, 0, 58, 58, '#fff3b0', 'opacity=".35"') + oval(0, 0, 42, 42, '#fffbe0', 'opacity=".45"')),
  torch: centred(70, 70, thing('flashlight', 0, 0, 64)),
} satisfies Record<string, Drawing>;
