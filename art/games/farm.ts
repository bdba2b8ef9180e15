/*
 * Draws the fields, plants' surroundings and furniture of a farm game. Soil is generated for each
 * colour and state in one common plot size; wetness, fertilizer, the frame and the grass have that
 * same size and can be laid over it without any offset. Other helpers draw a piece of meadow, a
 * place on a shelf and a note, each used for two looks that differ just in colours. The rest are
 * single pictures written out in place, and everything ends up in one object by name.
 */
import { dark, g, light, line, oval, path, rect, rng, text } from '../gen/svg';
import type { Drawing } from '../picture';

/** Size of one plot of a field. */
const GRID = { width: 120, height: 140 };
/** Colours of each soil: untouched, dug over, and dry. */
const soils = {
  yellow: ['#b98a62', '#b07a54', '#d9b48a'],
  black: ['#8a6a58', '#7a5848', '#b39a88'],
  sand: ['#dcbc84', '#d2aa6c', '#ecd8ac'],
  blue: ['#8aa6c0', '#7894b4', '#b4c8d8'],
} as const;

/** Draws soil with its rows. Loose soil has clods, dry soil has cracks. */
function soil(color: string, kind: 'rough' | 'turned' | 'dry'): Drawing {
  // The seed depends on the kind alone: 5 letters give 35, 6 give 42 and 3 give 21. Colour plays
  // no part in it, so the yellow and the black version of a kind have their marks in the same
  // places.
  const random = rng(kind.length * 7);
  // Each mark takes two numbers from the shared generator, first x and then y. The ranges 14 to
  // 106 and 14 to 126 keep the starting points away from the rim of the plot.
  const spots = (count: number, draw: (x: number, y: number) => string) =>
    Array.from({ length: count }, () => draw(14 + random() * 92, 14 + random() * 112)).join('');
  // The darker bar reaches 5 lower than the light one on top, which makes each row look raised.
  const rows =
    kind === 'turned'
      ? [24, 50, 76, 102, 126].map((y) => rect(9, y - 8, 102, 14, dark(color, 0.2), 7) + rect(9, y - 11, 102, 12, light(color, 0.14), 6)).join('')
      : '';
  // Cracks are built for every kind, although just dry soil shows them. They use up the first 14
  // random numbers, so building them only when needed would move the weeds and clods of rough
  // soil.
  const cracks = spots(7, (x, y) => line(`M${x} ${y}l9 5l-3 8l8 7M${x + 9} ${y + 5}l8-3`, dark(color, 0.34), 2.2));
  // Six weeds take their numbers before the eight clods; swapping the two lines moves them all.
  const weeds =
    spots(6, (x, y) => line(`M${x} ${y}l-4-8M${x} ${y}l1-10M${x} ${y}l6-7`, '#7cae4a', 2.6)) +
    spots(8, (x, y) => oval(x, y, 5, 3, dark(color, 0.18)));
  // The dark base ends at 138 and the coloured top at 133, which leaves a lower edge of 5. Turned
  // soil gets its rows and neither cracks nor weeds.
  return {
    ...GRID,
    svg:
      rect(2, 3, 116, 135, dark(color, 0.3), 10) + rect(2, 2, 116, 131, color, 10) + rows + (kind === 'dry' ? cracks : kind === 'rough' ? weeds : ''),
  };
}
/**
 * The point x, y is the root, from which three blades go up, at most 17 high.
 */
const tuft = (x: number, y: number, green = '#6fae4a') => line(`M${x} ${y}l-7-13M${x} ${y}l-1-17M${x} ${y}l7-14`, green, 4);

function plot(ground: string, shade: string, green: string, heart: string): Drawing {
  const [width, height] = [236, 264];
  const posts = [24, 68, 112, 156, 200].map((x) => rect(x - 1, 18, 14, 46, dark('#e8b878', 0.2), 5) + rect(x - 2, 16, 12, 44, '#e8b878', 5));
  // A flat list in which x and y alternate: 18, 92 is the first tuft and 216, 104 the second. The
  // tufts and blossoms keep to the sides, because the middle has to stay free for the bed.
  const tufts = [18, 92, 216, 104, 24, 206, 212, 222, 206, 164];
  const blossoms = [22, 140, 214, 190, 30, 236];
  // Draws at even positions and reads the y from the next one. The list needs an even length; with
  // an odd one the last y would be undefined and end up in the markup.
  const pairs = (list: number[], draw: (x: number, y: number) => string) => list.map((x, i) => (i % 2 ? '' : draw(x, list[i + 1]!))).join('');
  // The shaded ground repeats the corner radius of 18, so it doesn't stick out at the bottom. The
  // rails come after the posts and run in front of them, and the plants follow last.
  return {
    width,
    height,
    svg:
      rect(0, 4, width, 260, dark(ground, 0.25), 18) +
      rect(0, 0, width, 256, ground, 18) +
      path('M0 150Q60 118 120 146T236 138V238Q236 256 218 256H18Q0 256 0 238Z', shade) +
      posts.join('') +
      rect(6, 28, 224, 9, '#dcae74', 4) +
      rect(6, 44, 224, 9, '#dcae74', 4) +
      pairs(tufts, (x, y) => tuft(x, y, green)) +
      pairs(blossoms, (x, y) => oval(x, y, 5, 5, '#ffffff') + oval(x, y, 2, 2, heart)),
  };
}

function shelf(wood: string, label: string): Drawing {
  const [width, height] = [113, 95];
  // From back to front: frame, planks, a shadow for the goods, then the crate with its label. The
  // label leaves 7 free on both sides, 99 of the 113. The lit version passes other colours and
  // keeps all measures, so the two can be swapped.
  return {
    width,
    height,
    svg:
      rect(0, 0, width, height, '#d8a468', 6) +
      rect(3, 3, width - 6, 60, '#f6ddb0', 5) +
      line(`M40 3V62M76 3V62`, '#ecca94', 2) +
      oval(width / 2, 61, 34, 5, '#3b2a6b', 'opacity=".16"') +
      rect(0, 63, width, 32, dark(wood, 0.3), 6) +
      rect(0, 62, width, 29, wood, 6) +
      rect(7, 66, width - 14, 22, label, 5),
  };
}
function note(paper: string, pin: string): Drawing {
  // The paper ends at x = 167 and y = 164, and the folded corner is drawn to exactly these edges.
  // If the paper changes its size, the path of the fold has to change with it. The pin comes last,
  // above its own shadow.
  return {
    width: 172,
    height: 172,
    svg:
      rect(9, 14, 158, 154, '#3b2a6b', 7, 'opacity=".2"') +
      rect(5, 8, 162, 156, paper, 7) +
      path('M167 138V157Q167 164 160 164H138Z', dark(paper, 0.14)) +
      oval(87, 15, 8, 5, '#3b2a6b', 'opacity=".2"') +
      oval(86, 10, 8, 8, dark(pin, 0.2)) +
      oval(86, 8, 8, 8, pin) +
      oval(83, 6, 2.6, 2.6, '#ffffff', 'opacity=".8"'),
  };
}

/**
 * The three colours of a soil are taken by position, as rough, turned and dry, so their order in
 * soils matters. Each soil gives three entries: yellow becomes yellowRough, yellowTurned and
 * yellowDry, which makes 12 for the four soils. The layers for wet and fertilized plots leave most
 * of the soil visible, whereas the grass has a solid ground and hides it. In plop, 14 rays at
 * steps of 25.7 degrees add up to 359.8, a full circle without a visible gap.
 */
const farm: Record<string, Drawing> = {
  ...Object.fromEntries(
    Object.entries(soils).flatMap(([name, [rough, turned, dry]]) => [
      [`${name}Rough`, soil(rough, 'rough')],
      [`${name}Turned`, soil(turned, 'turned')],
      [`${name}Dry`, soil(dry, 'dry')],
    ]),
  ),
  underfoot: {
    ...GRID,
    svg: '<rect x="4.5" y="4.5" width="111" height="126" rx="9" fill="none" stroke="#fff6d8" stroke-width="5" opacity=".85"/>',
  },
  wet: {
    ...GRID,
    svg:
      rect(4, 4, 112, 127, '#3b4a8a', 9, 'opacity=".2"') +
      [
        [26, 38],
        [84, 62],
        [40, 98],
      ]
        .map(([x, y]) => oval(x!, y!, 11, 4.5, '#a8d8ee', 'opacity=".75"'))
        .join(''),
  },
  fertilized: {
    ...GRID,
    svg: [
      [20, 30],
      [62, 22],
      [98, 44],
      [34, 70],
      [80, 84],
      [22, 112],
      [64, 118],
      [100, 108],
    ]
      .map(([x, y]) => oval(x!, y!, 5, 3.4, '#fff3d8') + oval(x! + 7, y! + 4, 3.4, 2.4, '#ffe08a'))
      .join(''),
  },
  // Grass over a plot that the player doesn't own yet
  grass: {
    ...GRID,
    svg:
      rect(1, 1, 118, 136, '#8cc85e', 10) +
      [
        [20, 36],
        [56, 30],
        [94, 42],
        [34, 72],
        [76, 78],
        [104, 96],
        [22, 110],
        [60, 118],
        [92, 126],
      ]
        .map(([x, y]) => tuft(x!, y!))
        .join('') +
      [
        [40, 48],
        [84, 56],
        [48, 96],
      ]
        .map(([x, y]) => oval(x!, y!, 5, 5, '#ffffff') + oval(x!, y!, 2, 2, '#ffc53a'))
        .join(''),
  },
  sign: {
    width: 84,
    height: 84,
    svg:
      rect(38, 40, 8, 44, '#9a6a4c', 3) +
      rect(4, 8, 76, 42, dark('#d9a060', 0.3), 7) +
      rect(4, 4, 76, 42, '#e8b878', 7) +
      text(42, 34, '扩建', 26, '#6b4a3a'),
  },
  hybrid: {
    width: 44,
    height: 44,
    svg:
      oval(22, 24, 20, 20, dark('#b08ad0', 0.3)) +
      oval(22, 21, 20, 20, '#b08ad0') +
      line('M14 10Q30 18 14 32M30 10Q14 18 30 32M17 15H27M17 27H27', '#ffffff', 3),
  },
  // For a vegetable that is pulled out: its hole, its startled face, flying earth, and the light behind it
  hole: { width: 78, height: 26, svg: oval(39, 13, 38, 12, '#6b4630') + oval(39, 11.5, 29, 8, '#4a3028') },
  startled: {
    width: 34,
    height: 26,
    svg:
      [8, 26].map((x) => oval(x, 9, 6, 7, '#ffffff') + oval(x, 10, 3.4, 4.4, '#3b2a3d') + oval(x - 1.2, 8, 1.3, 1.5, '#ffffff')).join('') +
      oval(17, 21, 3.4, 4.2, '#8e2f2f'),
  },
  clod: { width: 16, height: 12, svg: oval(8, 6, 7.5, 5.6, '#8a5f44') + oval(6.5, 4.4, 4.2, 2.4, '#b07a54') },
  plop: {
    width: 190,
    height: 190,
    svg: Array.from({ length: 14 }, (_, i) =>
      g(95, 95, line(i % 2 ? 'M0-62V-76' : 'M0-64V-90', i % 2 ? '#fff6d8' : '#ffd65a', 6), i * 25.7 + 6),
    ).join(''),
  },
  // A place on the shelves of the farm store: planks, a crate, and room for the name of the goods
  shelf: shelf('#e8b878', '#fff6dc'),
  shelfOn: shelf('#ffc53a', '#ffe9a8'),
  // A customer's wish, pinned to the board
  note: note('#fffaf0', '#e8492f'),
  noteOn: note('#fff0b8', '#2f74c0'),
  noteFree: {
    width: 172,
    height: 172,
    svg: `<rect x="10" y="12" width="152" height="148" rx="8" fill="none" stroke="#b98a5a" stroke-width="3" stroke-dasharray="9 8"/>`,
  },
  board: {
    width: 568,
    height: 384,
    svg:
      rect(0, 4, 568, 380, dark('#a8703e', 0.25), 16) +
      rect(0, 0, 568, 378, '#b57f4c', 16) +
      rect(10, 10, 548, 358, '#dcae74', 9) +
      Array.from({ length: 70 }, (_, i) => oval(24 + ((i * 137) % 522), 22 + ((i * 89) % 334), 2.6, 1.8, i % 2 ? '#c99658' : '#e9c48e')).join(''),
  },
  // An open notebook with drawings of vegetables
  book: {
    width: 880,
    height: 430,
    svg:
      rect(0, 8, 880, 422, dark('#48a338', 0.35), 20) +
      rect(0, 0, 880, 420, '#5aa84a', 20) +
      [14, 442].map((x) => rect(x, 12, 424, 396, '#f3e3bf', 10) + rect(x, 10, 424, 390, '#fffaf0', 10)).join('') +
      Array.from({ length: 12 }, (_, i) => line(`M34 ${48 + i * 30}H414M466 ${48 + i * 30}H846`, '#f6ebd2', 2)).join('') +
      path('M396 10H440V400H396Q432 200 396 10Z', '#e4d2a8', 'opacity=".5"') +
      path('M484 10H440V400H484Q448 200 484 10Z', '#e4d2a8', 'opacity=".5"') +
      Array.from({ length: 7 }, (_, i) => rect(426, 30 + i * 56, 28, 10, '#8a8fa8', 5) + rect(426, 28 + i * 56, 28, 6, '#c8ccdc', 3)).join(''),
  },
  // A piece of meadow with a fence, and room for one bed in the middle; the same under snow
  plot: plot('#a4d86e', '#97cd62', '#6fae4a', '#ffc53a'),
  snowyPlot: plot('#eef4fa', '#e0eaf4', '#a9c0d0', '#c8dcec'),
  // The sign with the player's level as a farmer: a board between two leaves
  level: {
    width: 132,
    height: 120,
    svg:
      path('M66 44C30 46 8 30 4 6C36 4 60 18 66 44Z', '#7cc75a') +
      path('M66 44C102 46 124 30 128 6C96 4 72 18 66 44Z', '#57a34a') +
      line('M14 12Q44 20 66 44Q88 20 118 12', '#c8e8a0', 3) +
      rect(59, 60, 14, 58, dark('#9a6a4c', 0.1), 5) +
      rect(14, 40, 104, 62, dark('#d9a060', 0.3), 14) +
      rect(14, 35, 104, 62, '#e8b878', 14) +
      rect(21, 42, 90, 48, '#f6ddb0', 9),
  },
};
/**
 * The declared type has plain strings as keys, so the compiler doesn't notice a misspelt name of a
 * drawing.
 */
export default farm;
