/*
 * Draws field plants at their stages of growth, as SVG strings that stand on y 0 and rise into
 * negative y. A crop's name gives a form and a leaf colour; the form then picks the stems and
 * leaves, the places of the fruit and the place of the face. Young plants use the colour alone,
 * half-grown ones add the form, and ripe ones add fruit and face. The withered plant and the
 * caterpillar are fixed drawings that depend on no crop.
 */
import { dark, g, light, line, oval, path } from '../gen/svg';

/**
 * A new form needs an entry in both `fruit` and `faces`, which the compiler demands. It doesn't
 * demand a case in `plant`, where an unknown form is drawn as a bush.
 */
type Form = 'root' | 'leaf' | 'vine' | 'bush' | 'stalk' | 'flower';
/** Plants of the fields, by the icon of their fruit: shape of the plant, and colour of its leaves. */
export const crops: Record<string, [form: Form, green: string]> = {
  cabbage: ['leaf', '#7cc75a'],
  radish: ['root', '#57a34a'],
  spinach: ['leaf', '#4b9a3d'],
  garlic: ['stalk', '#8fbf6a'],
  carrot: ['root', '#6fbf4f'],
  tomato: ['bush', '#57a34a'],
  eggplant: ['bush', '#5f9a5a'],
  'hot-pepper': ['bush', '#4b9a3d'],
  cucumber: ['vine', '#57a34a'],
  loofah: ['vine', '#6fae4a'],
  'bitter-melon': ['vine', '#7cc75a'],
  'winter-melon': ['vine', '#6fa35a'],
  pumpkin: ['vine', '#5fa04a'],
  watermelon: ['vine', '#57a34a'],
  melon: ['vine', '#6fae4a'],
  strawberry: ['bush', '#57a34a'],
  'string-beans': ['vine', '#4b9a3d'],
  soybean: ['bush', '#8fbf5a'],
  onion: ['stalk', '#6fae5a'],
  broccoli: ['leaf', '#6fa07a'],
  'leafy-green': ['leaf', '#8fcf5a'],
  rapeseed: ['stalk', '#7cae4a'],
  cotton: ['bush', '#7a9a5a'],
  sunflower: ['flower', '#57a34a'],
  rose: ['flower', '#4b8a3d'],
  tulip: ['flower', '#6fae4a'],
  pineapple: ['leaf', '#5fa04a'],
  grapes: ['vine', '#6fae4a'],
  'violet-cabbage': ['leaf', '#9a7ac0'],
  'red-radish': ['root', '#5fa04a'],
  'pale-garlic': ['stalk', '#a8cf9a'],
  'gold-cucumber': ['vine', '#9ab84a'],
  'gold-blossom': ['flower', '#7cae4a'],
  // Golden plants: about one plant in thirty is golden. Their leaves are golden too.
  'gold-cabbage': ['leaf', '#f0c040'],
  'gold-radish': ['root', '#e0b030'],
  'gold-garlic': ['stalk', '#e0b840'],
  'gold-tomato': ['bush', '#e0b030'],
  'gold-winter-melon': ['vine', '#e0b840'],
  'gold-rose': ['flower', '#e0b030'],
};

/**
 * The point x, y is the foot of the leaf. The blade rises 32 from there and turns about the foot,
 * so a positive turn leans it to the right.
 */
const leaf = (x: number, y: number, turn: number, size: number, c: string) =>
  g(x, y, path('M0 0C-9-8-9-22 0-32C9-22 9-8 0 0Z', c) + line('M0-3V-24', light(c, 0.5), 1.6), turn, size);
const mound = oval(0, 1, 27, 7, '#8a5f44') + oval(0, -1, 22, 5, '#a87654');

/** Draws a young plant. Plants of all kinds look the same at this age, except for their colour. */
export const bud = (crop: string): string => {
  // The name must be a key of `crops`: for any other name this line throws, as do `growing` and
  // `ripe`.
  const [, green] = crops[crop]!;
  return mound + line('M0-1V-12', dark(green, 0.1), 4) + leaf(0, -9, -42, 0.6, green) + leaf(0, -9, 42, 0.6, dark(green, 0.12));
};

/**
 * Here `size` changes heights and leaves, but not the thickness of stems or how far apart they
 * stand. A smaller plant is therefore lower without getting thinner stems.
 */
function plant(form: Form, c: string, size: number): string {
  const d = dark(c, 0.16);
  switch (form) {
    // The outer leaves come first and the upright one last, so it lies in front. Odd places in the
    // list hold the leaves that lean right, which get the darker shade.
    case 'leaf':
      return [-66, 66, -34, 34, 0].map((turn, i) => leaf(0, -2, turn, 1.15 * size, i % 2 ? d : c)).join('');
    case 'root':
      return [-44, 44, -18, 20, 0].map((turn, i) => leaf(0, -3, turn, 1.25 * size, i % 2 ? d : c)).join('');
    // The stems fan out as they rise, because x grows by 1.9 towards the tip: the one at 16 ends
    // at 30.4, the one at -4 at -7.6.
    case 'stalk':
      return (
        [-14, -4, 7, 16].map((x, i) => line(`M${x} 0Q${x * 1.3} ${-26 * size} ${x * 1.9} ${-54 * size}`, i % 2 ? d : c, 5)).join('') +
        leaf(0, -18 * size, -48, 0.9 * size, c) +
        leaf(0, -24 * size, 50, 0.9 * size, d)
      );
    // The trellis is drawn before the vine, so that the vine climbs in front of it.
    case 'vine':
      return (
        line(`M-18 0V${-58 * size}M18 0V${-58 * size}M-22 ${-44 * size}H22`, '#c98d52', 3.5) +
        line(`M0 0Q-22 ${-18 * size} 0 ${-30 * size}T4 ${-56 * size}`, d, 4) +
        [
          [-12, -14, -60],
          [14, -22, 58],
          [-14, -36, -50],
          [14, -46, 46],
          [0, -54, -8],
        ]
          .map(([x, y, turn], i) => leaf(x!, y! * size, turn!, 0.75 * size, i % 2 ? d : c))
          .join('')
      );
    // At full size the three stems end at heights 44, 28 and 32, just under the blossoms that
    // `fruit` sets at 50, 32 and 36. Change the two together.
    case 'flower':
      return (
        line(`M0 0V${-44 * size}M-13 0V${-28 * size}M13 0V${-32 * size}`, d, 4) + leaf(0, -8, -56, 0.9 * size, c) + leaf(0, -12, 56, 0.9 * size, d)
      );
    // This is the bush, the one form without a case of its own.
    default:
      return (
        line(`M0 0V${-26 * size}`, '#8a6a4a', 5) +
        [
          [-14, -22, 15],
          [14, -24, 15],
          [0, -36, 18],
          [-8, -14, 12],
          [10, -14, 12],
        ]
          .map(([x, y, r], i) => oval(x!, y! * size, r! * size, r! * size * 0.92, i % 2 ? d : c))
          .join('') +
        oval(-5, -41 * size, 6 * size, 3.5 * size, light(c, 0.4))
      );
  }
}
export const growing = (crop: string): string => mound + plant(crops[crop]![0], crops[crop]![1], 0.8);

/** Places and sizes of the fruit on each shape of plant. */
const fruit: Record<Form, readonly (readonly [x: number, y: number, size: number])[]> = {
  root: [[0, -4, 1]],
  leaf: [[0, -18, 1.15]],
  vine: [
    [-13, -22, 0.62],
    [13, -34, 0.62],
    [0, -50, 0.55],
  ],
  bush: [
    [-13, -18, 0.6],
    [13, -22, 0.6],
    [0, -38, 0.62],
  ],
  stalk: [[0, -44, 1.05]],
  flower: [
    [0, -50, 0.95],
    [-15, -32, 0.7],
    [15, -36, 0.7],
  ],
};
/** Place and size of the face on each shape of plant. */
const faces: Record<Form, readonly [x: number, y: number, size: number]> = {
  root: [0, -2, 0.8],
  leaf: [0, -15, 1],
  vine: [2, -30, 0.9],
  bush: [0, -27, 1],
  stalk: [0, -22, 0.85],
  flower: [0, -50, 0.75],
};
const eye = (x: number) => oval(x, 0, 4.2, 4.8, '#ffffff') + oval(x + 0.4, 1, 2.5, 3, '#3b2a3d') + oval(x - 0.5, -0.4, 0.9, 0.9, '#ffffff');
/** Draws the face of a ripe plant. */
const face = (form: Form): string => {
  const [x, y, size] = faces[form];
  // The eyes stand 6 to either side of the origin, so the place in `faces` is the point midway
  // between them.
  return g(x, y, eye(-6) + eye(6) + line('M-2.500 6.500Q0 9 2.500 6.500', '#3b2a3d', 1.8), 0, size);
};
/** Draws a ripe plant. `thing`: the drawing of its fruit, 32 × 32. */
export const ripe = (crop: string, thing: string): string => {
  const [form, green] = crops[crop]!;
  // The fruit's origin is its upper left corner, so half its scaled width is taken off to centre
  // it. For the vine's first fruit, 16 × 0.62 = 9.92, which moves the corner to -22.92, -31.92.
  const fruits = fruit[form].map(([x, y, size]) => g(x - 16 * size, y - 16 * size, thing, 0, size)).join('');
  // The face comes last so that no fruit covers it. On a flower it sits on the middle blossom, at
  // 0, -50.
  return mound + plant(form, green, 1) + fruits + face(form);
};
/**
 * The remainder only picks between two browns: -58 and 26 leave -2 and 2 and get the lighter one,
 * while 52 and -24 divide evenly and get the darker one.
 */
export const withered =
  mound +
  [-58, 52, -24, 26].map((turn) => leaf(0, -2, turn, 0.95, turn % 4 ? '#b89a6a' : '#a08458')).join('') +
  line('M0 0Q4-18 16-22', '#8a6a4a', 4);

/**
 * Every second segment is raised by 3, which arches the back; the others touch y 0. The head is
 * drawn after them, at the right end.
 */
export const caterpillar =
  [-24, -12, 0, 12].map((x, i) => oval(x, -9 - (i % 2) * 3, 9, 9, i % 2 ? '#8fcf5a' : '#6fbf4f')).join('') +
  oval(24, -13, 11, 11, '#8fcf5a') +
  oval(28, -15, 2.4, 3, '#2f2a3d') +
  line('M26-23L31-31M20-24L20-32', '#4b8a34', 2.4) +
  line('M25-8Q28-6 31-9', '#2f2a3d', 1.8);
