/*
 * Draws a wood for felling trees: the landscape, a fence, and the things that stand or lie in it.
 * Most standing things put their origin on the ground, in the middle and FOOT above the lower
 * edge, so their parts use negative y for height. The pines come from one function that is called
 * for the entries of needles, while the two axes are recoloured from the shared hand tool. Later
 * parts cover earlier ones, and the default export collects the drawings by name.
 */
import { grass } from '../gen/city';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { handTools } from '../people/handTools';
import { type Drawing, drawn } from '../picture';
import { treeArt } from '../scenes/trees';

/**
 * Used for the trunks of the pines and for the stump, so that a felled tree matches what remains
 * of it.
 */
const bark = '#9a6a4c';
/**
 * The position in this list gives the name: the first colour becomes pine1, the third pine3. A
 * further colour adds a further tree, and the first one carries the cones.
 */
const needles = ['#4f9a52', '#5aa85a', '#3f8a5a'] as const;
/**
 * Returns a fragment for use inside other drawings. The exported picture of the same name is a
 * separate drawing made with it.
 */
const shade = (x: number, y: number, rx: number, ry: number): string => oval(x, y, rx, ry, C.shade, 'opacity=".2"');

// ——— trees and things; the foot is in the middle, 12 above the edge

const FOOT = 12;
/** Golden cones. They mark old pines, whose wood is worth most. */
const cones = [
  [-50, -66],
  [28, -70],
  [-22, -112],
  [44, -118],
  [-34, -160],
  [16, -164],
  [-8, -206],
]
  .map(([x, y]) => oval(x!, y! + 9, 8, 11, '#e0a030') + line(`M${x! - 6} ${y! + 6}q6 5 12 0M${x! - 6} ${y! + 12}q6 5 12 0`, '#a86a1c', 2))
  .join('');
/** Draws a pine: a bare trunk for the axe, and five layers of needles. */
const pine = (color: string, hung = ''): Drawing => {
  // Here y is the lower edge, w half of the width and h the height up to the tip. The whole layer
  // is painted first, then a lighter left part and a darker right part over it.
  const skirt = (y: number, w: number, h: number) =>
    path(
      `M${-w} ${y}Q${-w * 0.42} ${y - h * 0.46} 0 ${y - h}Q${w * 0.42} ${y - h * 0.46} ${w} ${y}Q${w * 0.72} ${y + 7} ${w * 0.52} ${y - 1}Q${w * 0.3} ${y + 13} ${w * 0.04} ${y + 1}Q${-w * 0.26} ${y + 14} ${-w * 0.5} ${y - 1}Q${-w * 0.74} ${y + 8} ${-w} ${y}Z`,
      color,
    ) +
    path(
      `M${-w * 0.84} ${y - 4}Q${-w * 0.36} ${y - h * 0.5} 0 ${y - h}Q${-w * 0.06} ${y - h * 0.4} ${-w * 0.16} ${y - 1}Q${-w * 0.34} ${y + 6} ${-w * 0.5} ${y - 3}Q${-w * 0.7} ${y + 2} ${-w * 0.84} ${y - 4}Z`,
      light(color, 0.26),
    ) +
    path(
      `M${w} ${y}Q${w * 0.5} ${y - h * 0.4} ${w * 0.3} ${y - h * 0.6}Q${w * 0.44} ${y - h * 0.2} ${w * 0.52} ${y - 1}Q${w * 0.72} ${y + 7} ${w} ${y}Z`,
      dark(color, 0.16),
    );
  // The layers go from bottom to top, so that a layer covers the tip of the one below: the lowest
  // ends at -142, while the next begins at -104. The highest tip is at -282, which is 2 below the
  // upper edge of the picture. The cones come last, to hang in front of the needles.
  return drawn(
    160,
    296,
    g(
      80,
      296 - FOOT,
      path('M-17 2C-12-20-13-60-11-100H12C14-60 13-20 20 2Z', bark) +
        path('M6 2C8-20 6-60 6-100H12C14-60 13-20 20 2Z', dark(bark, 0.22)) +
        line('M-8-20v-16M-3-50v-18M1-14v-10', dark(bark, 0.2), 3) +
        skirt(-58, 74, 84) +
        skirt(-104, 64, 78) +
        skirt(-148, 54, 72) +
        skirt(-190, 42, 64) +
        skirt(-228, 29, 54) +
        hung,
    ),
  );
};
/**
 * Lies at -30 with a half width of 22, which are the height and the half width of the stump's top.
 * Change them together.
 */
const rings = oval(0, -30, 22, 8, '#f0c890') + oval(0, -30, 14, 5, '#d9a060') + oval(0, -30, 7, 2.5, '#f0c890');
const stump = drawn(
  84,
  62,
  g(
    42,
    62 - FOOT,
    shade(6, 0, 38, 9) + path('M-30 2Q-22-12-22-30H22Q22-12 32 2Z', bark) + path('M8 2Q12-14 12-30H22Q22-12 32 2Z', dark(bark, 0.2)) + rings,
  ),
);
/**
 * Recolours the tool by exchanging one colour in its markup. If handTools.axe no longer contained
 * exactly this colour, the replacement would do nothing and raise no error. For axe01 the colour
 * is replaced by itself.
 */
const axe = (color: string): Drawing => drawn(90, 90, g(36, 60, handTools.axe.replaceAll('#b8bcd0', color), 152, 0.62), [0, 0, 0, 15]);
/**
 * The term i * 5 spreads the blades like a fan: the first tip lies 16 left of its foot, the last 9
 * right of it. Odd blades are 12 taller.
 */
const thicket = drawn(
  100,
  74,
  g(
    50,
    74 - FOOT,
    shade(4, 0, 40, 8) +
      [-30, -18, -6, 8, 20, 32]
        .map((a, i) =>
          path(
            `M${a - 7} 0Q${a - 12 + i * 2} ${-28 - (i % 3) * 8} ${a - 16 + i * 5} ${-42 - (i % 2) * 12}Q${a + 2} -24 ${a + 8} 0Z`,
            i % 2 ? '#5fae4a' : '#79c25c',
          ),
        )
        .join(''),
  ),
);
/**
 * The tips lie 26 to the left or right in turn and just 3 above the ground. The first reaches -60,
 * which is 10 beyond the left edge, hence the extra 11 there.
 */
const trampled = drawn(
  100,
  34,
  g(
    50,
    34 - FOOT,
    [-34, -18, 0, 16, 30]
      .map((a, i) => path(`M${a - 6} 2Q${a + (i % 2 ? 18 : -18)} -8 ${a + (i % 2 ? 26 : -26)} -3Q${a} 0 ${a + 6} 4Z`, i % 2 ? '#5a9e4a' : '#6cb052'))
      .join(''),
  ),
  [11, 0, 0, 0],
);
/**
 * The tail comes first, behind the body. The blue box is painted between the two arms, so that it
 * covers the end of one while the other stays in front.
 */
const squirrel = drawn(
  92,
  86,
  g(
    46,
    54,
    path('M-14 14C-46 18-52-22-34-40C-18-54 0-38-12-26C-24-18-16 0-6 4Z', '#c8703a') +
      path('M-18 8C-38 8-42-18-30-32C-22-38-12-32-20-24C-30-14-22 0-12 4Z', '#e8a060') +
      oval(2, 8, 15, 18, '#d9804a') +
      oval(6, 11, 9, 13, '#ffe2c0') +
      oval(-4, 25, 9, 5, '#b8602f') +
      oval(10, 25, 9, 5, '#c8703a') +
      path('M-8-26L-4-40L4-29Z', '#c8703a') +
      path('M10-30L18-40L20-26Z', '#c8703a') +
      oval(6, -16, 18, 16, '#d9804a') +
      oval(12, -11, 10, 8, '#ffe2c0') +
      oval(2, -18, 5.5, 6.5, '#fff') +
      oval(15, -18, 5, 6.5, '#fff') +
      oval(3, -17, 2.6, 3.4, '#33261f') +
      oval(15, -17, 2.6, 3.4, '#33261f') +
      oval(12, -12, 2.4, 1.8, '#5a3a40') +
      oval(11, -5, 3.4, 4, '#8e2f2f') +
      line('M-2 4L-22 8', '#c8703a', 6) +
      g(-30, 20, rect(-14, -9, 26, 19, '#4a86d0', 3) + rect(-14, -9, 26, 5, '#8fb8e8', 2) + line('M-6-9V-14H4V-9', '#2f4a80', 2.6)) +
      line('M14 4L26-8', '#d9804a', 6),
  ),
  [4, 4, 4, 4],
);

// ——— the wood, around the middle of the stage

const [WIDTH, HEIGHT] = [1900, 640] as const;
/**
 * The trees stand at this height or up to 14 lower, and the grass begins 8 above it.
 */
const HORIZON = 246;
/**
 * Kind and foot of a tree repeat after three, the size after four, so the row repeats only after
 * twelve trees. The grass is 402 high from 238 and thus ends exactly at the lower edge. The pale
 * beams come last, so that they fall over the ground too.
 */
const land = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#a9def3') +
    oval(1240, 104, 50, 50, '#fff0b0', 'opacity=".5"') +
    oval(1240, 104, 34, 34, '#fff6cc') +
    path('M0 196Q240 70 480 150T960 120T1420 150T1900 110V290H0Z', '#a5d6b0') +
    path('M0 226Q300 138 620 196T1240 176T1900 190V300H0Z', '#86c58a') +
    Array.from({ length: 34 }, (_, i) => g(i * 58 - 8, HORIZON + (i % 3) * 7, treeArt(10 + (i % 3)), 0, 0.72 + (i % 4) * 0.1)).join('') +
    grass(0, HORIZON - 8, WIDTH, HEIGHT - HORIZON + 8, 5) +
    path('M0 520Q440 460 880 496T1900 462V530Q1300 520 900 562T0 590Z', '#d8c48a', 'opacity=".7"') +
    path('M980 0H1100L640 640H380Z', '#fffbe0', 'opacity=".13"') +
    path('M1300 0H1380L1010 640H850Z', '#fffbe0', 'opacity=".13"'),
);
/**
 * Has the width of the landscape. The posts come before the rails, which therefore run across
 * them.
 */
const fence = drawn(
  WIDTH,
  50,
  Array.from({ length: 32 }, (_, i) => rect(i * 62 - 6, 0, 13, 44, '#a8744c', 4) + rect(i * 62 - 6, 0, 5, 44, '#c98d5c', 3)).join('') +
    rect(0, 12, WIDTH, 9, '#c98d5c', 3) +
    rect(0, 18, WIDTH, 4, '#9a6a4c', 2),
);

/**
 * The names of the pines are computed, so a search for pine2 does not lead here.
 */
export default {
  land,
  fence,
  ...Object.fromEntries(needles.map((color, i) => [`pine${i + 1}`, pine(color, i === 0 ? cones : '')])),
  stump,
  axe01: axe('#b8bcd0'),
  axe02: axe('#9ad0c0'),
  thicket,
  trampled,
  squirrel,
  shade: drawn(170, 34, shade(85, 17, 84, 16)),
  chip: drawn(13, 6, rect(0, 0, 13, 6, '#f0c890', 1.5)),
  needle: drawn(15, 10, path('M0 5Q7 0 15 5Q7 10 0 5Z', '#5aa85a')),
} satisfies Record<string, Drawing>;
