/*
 * Draws the pictures for a piece of land: trees that walk away with luggage, ground and floor
 * tiles, three family members, coin jars and the buildings. Small helpers return SVG strings
 * around a local origin, and `drawn` wraps them with a width and height. Buildings from the
 * homestead and cottage modules are wrapped in a loop during export, so a new entry there gets a
 * picture without a change here.
 */
import { tree } from '../gen/city';
import { COTTAGE_HEIGHT, cottage, cottages, homestead } from '../gen/homestead';
import { person } from '../gen/person';
import { dark, g, line, many, oval, path, rect, rng } from '../gen/svg';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

/**
 * A block is three cells wide. Building widths are counted in cells too, so a cottage of four
 * cells is 320 wide.
 */
const [CELL, BLOCK] = [80, 240];

// ——— trees that walk away

const leaf = '#3d5a34';
const faces = {
  hush:
    oval(-10, -66, 4.6, 6.4, leaf) +
    oval(12, -66, 4.6, 6.4, leaf) +
    oval(-8.5, -68.5, 1.7, 2, '#fff') +
    oval(13.5, -68.5, 1.7, 2, '#fff') +
    oval(1, -51, 4, 5, leaf),
  happy: line('M-17-62q6-9 12 0M6-62q6-9 12 0', leaf, 4.5) + line('M-6-54q7 8 14 0', leaf, 4),
  sleepy: line('M-17-66q6 6 12 0M6-66q6 6 12 0', leaf, 4) + line('M-6-54q7 8 14 0', leaf, 4),
};
const cheeks = oval(-20, -55, 6, 4, '#ffb59a', 'opacity=".8"') + oval(22, -55, 6, 4, '#ffb59a', 'opacity=".8"');
/** Draws a leg with its slipper. */
const sole = (x1: number, y1: number, x2: number, y2: number, turn: number): string =>
  line(`M${x1} ${y1}L${x2} ${y2}`, '#7b5140', 10) +
  g(x2, y2, path('M-8-8C-8-16 8-16 12-8C22-6 26-2 24 5H-9Q-11-2-8-8Z', '#e8492f') + rect(-10, 3, 35, 5, '#fff', 2.5), turn);
/**
 * Placed from the walker's point on the ground, not from the raised tree. With 26, -70 the stick
 * runs from 16, -36 to 80, -96 and the parcel hangs at 84, -86.
 */
const bundle = (x: number, y: number, color: string): string =>
  line(`M${x - 10} ${y + 34}L${x + 54} ${y - 26}`, '#8a5a3a', 5) +
  g(
    x + 58,
    y - 16,
    oval(0, 6, 21, 19, dark(color, 0.18)) +
      oval(-1, 4, 20, 18, color) +
      path('M-8-12L0-2 9-13 4-2Z', dark(color, 0.1)) +
      oval(-7, 0, 3, 3, '#fff') +
      oval(6, 8, 3, 3, '#fff') +
      oval(5, -4, 3, 3, '#fff'),
  );
/**
 * Matches the ellipse by the exact numbers that `tree` writes. If those change, nothing matches,
 * no error appears, and the tree keeps a shadow that floats at the height of the knees.
 */
const shadowOfTree = /<ellipse cx="14" cy="-1"[^>]*>/;
/**
 * The tree is lifted by 28 to make room for legs, so the walker needs its own shadow at ground
 * level. Legs come before the tree, which covers their tops, and luggage comes last to lie in
 * front. Faces share the shift of the tree and stay on its crown.
 */
const walker = (seed: number, color: string, face: keyof typeof faces, luggage: string): Drawing =>
  drawn(
    150,
    170,
    g(
      70,
      162,
      oval(8, 2, 42, 8, '#3b2a6b', 'opacity=".2"') +
        sole(-5, -34, -28, -10, 38) +
        sole(6, -34, 26, -8, -20) +
        g(0, -28, tree(seed, color).replace(shadowOfTree, '') + faces[face] + cheeks) +
        luggage,
    ),
    [10, 10, 30, 6],
  );

// ——— cleared ground and floors

const r = rng(7);
/**
 * Made once and used for both the clearing and the floor, so the tufts keep their places when one
 * picture replaces the other. Another call of `r` in between would move the tufts that follow.
 */
const tufts = many(9, () => line(`M${(18 + r() * 200).toFixed(0)} ${(24 + r() * 196).toFixed(0)}l4-8 4 8`, '#8ecb62', 3));
const clearing = drawn(BLOCK, BLOCK, rect(2, 2, BLOCK - 4, BLOCK - 4, '#c2e58e', 26) + tufts);
/**
 * The tufts are recoloured by searching for their colour as text, so the first colour here must
 * stay equal to the one in `tufts`.
 */
const floor = drawn(BLOCK, BLOCK, rect(-2, -2, BLOCK + 4, BLOCK + 4, '#86c25a', 8) + tufts.replaceAll('#8ecb62', '#6fae48'));
const stone = drawn(44, 28, oval(22, 16, 20, 11, '#b9a888') + oval(22, 13, 20, 11, '#efe3c6') + oval(16, 10, 7, 3, '#fff8e4'));
const puff = drawn(40, 34, oval(20, 18, 18, 14, '#ffffff', 'opacity=".85"') + oval(13, 20, 10, 9, '#ffffff', 'opacity=".7"'));
const earth = drawn(
  CELL,
  CELL,
  rect(3, 3, CELL - 6, CELL - 6, '#e0b57c', 13) +
    rect(3, 3, CELL - 6, 20, '#f3d3a0', 11) +
    oval(24, 50, 5, 3, '#c98a4a') +
    oval(54, 36, 4, 3, '#c98a4a') +
    oval(48, 62, 6, 3, '#c98a4a'),
);
/**
 * Inset by 3.5 on each side, which leaves a gap of 7 between two neighbouring cells.
 */
const cell = drawn(CELL, CELL, rect(3.5, 3.5, CELL - 7, CELL - 7, '#f4ffd8', 12, 'opacity=".6"'));
/** The sign at a wood that the player can clear. */
const plaque = drawn(
  76,
  104,
  rect(34, 62, 9, 40, '#8a5a3a', 3) + rect(2, 8, 72, 62, '#a86f42', 12) + rect(2, 3, 72, 62, '#fff3dc', 12) + thing('shovel', 38, 34, 48),
  [4, 2, 4, 4],
);
/** The outline that stands for a thing while the player plans the land. The things themselves are hidden then. */
const chalk: Drawing = {
  ...drawn(
    CELL,
    CELL,
    rect(6, 6, CELL - 12, CELL - 12, '#ffffff', 12, 'opacity=".16"') +
      rect(6, 6, CELL - 12, CELL - 12, 'none', 12, 'stroke="#fff" stroke-width="5" stroke-dasharray="13 10"'),
  ),
  slice: [26, 26, 26, 26],
};

// ——— the family

const somebody = (who: 'NPCMother' | 'NPCFather' | 'NPCSister', face: 'happy' | 'talk' | 'wow', pose: object, more = ''): Drawing =>
  drawn(96, 150, g(48, 146, oval(2, 0, 30, 7, '#3b2a6b', 'opacity=".2"') + person(cast[who]!, pose, face) + more, 0, 0.5), [24, 12, 24, 6]);

// ——— jars and boxes with coins

const coin = (x: number, y: number): string => oval(x, y + 3, 15, 8, '#d9982a') + oval(x, y, 15, 8, '#ffc53a') + oval(x, y, 9, 4.4, '#ffe48a');
/**
 * Coins lie between the back of the glass and its outline, so they seem to be inside. Four share a
 * row and each row is 11 higher: coin 5 lands at x 48 + 155 % 96 = 107 and y 179. With 35 coins
 * the top row is at 102, and from the 49th coin on they would rise behind the lid.
 */
const jar = (coins: number, face: string): Drawing =>
  drawn(
    190,
    214,
    oval(98, 204, 76, 9, '#3b2a6b', 'opacity=".16"') +
      path('M34 62Q20 78 20 100V178Q20 204 46 204H144Q170 204 170 178V100Q170 78 156 62Z', '#d9f1f6') +
      many(coins, (i) => coin(48 + ((i * 31) % 96), 190 - Math.floor(i / 4) * 11)) +
      path('M34 62Q20 78 20 100V178Q20 204 46 204H144Q170 204 170 178V100Q170 78 156 62Z', 'none', 'stroke="#8fcbdc" stroke-width="5"') +
      path('M36 96Q34 84 46 76V150Q38 152 36 144Z', '#fff', 'opacity=".75"') +
      rect(32, 34, 126, 30, '#a8643a', 10) +
      rect(32, 34, 126, 11, '#cf8f55', 8) +
      rect(52, 106, 86, 52, '#fffaf0', 9) +
      face,
  );
const eyes = (y: number): string => oval(82, y, 5, 7, '#4a3346') + oval(108, y, 5, 7, '#4a3346');
/**
 * Faces use the coordinates of the whole jar and have to fit the label, which spans 52 to 138
 * across and 106 to 158 down.
 */
const jars = {
  jar1: jar(0, eyes(124) + line('M85 145q10-8 20 0', '#4a3346', 4)),
  jar2: jar(13, eyes(124) + line('M85 139q10 8 20 0', '#4a3346', 4)),
  jar3: jar(35, line('M76 125q6-9 12 0M102 125q6-9 12 0', '#4a3346', 4.5) + path('M83 134Q95 154 107 134Z', '#c8452f')),
};
/** One compartment of a lunch box. */
const place = drawn(64, 64, rect(2, 4, 60, 58, '#a8643a', 12) + rect(2, 2, 60, 56, '#e0a869', 12) + rect(8, 8, 48, 44, '#fff1d8', 9));

/**
 * The drawings have their origin on the ground, so each is moved down by its full height. Spread
 * entries come first, and a fixed key further down replaces a homestead entry of the same name.
 */
export default {
  ...Object.fromEntries(
    Object.entries(homestead).map(([name, [columns, , height, svg]]) => [name, drawn(columns * CELL, height, g(0, height, svg), [12, 8, 22, 8])]),
  ),
  ...Object.fromEntries(
    cottages.map((name) => [`house-${name}`, drawn(4 * CELL, COTTAGE_HEIGHT, g(0, COTTAGE_HEIGHT, cottage(name)), [16, 4, 22, 8])]),
  ),
  walker1: walker(3, '#6fbf4f', 'hush', bundle(26, -70, '#f0563f')),
  walker2: walker(5, '#8fcf5a', 'happy', thing('luggage', 58, -30, 40, 8)),
  walker3: walker(8, '#7cc75a', 'sleepy', bundle(26, -62, '#63a0e0') + thing('owl', -14, -142, 36, -6)),
  clearing,
  floor,
  stone,
  puff,
  earth,
  cell,
  plaque,
  chalk,
  mother: somebody('NPCMother', 'talk', { armF: [40, 10], armB: [30, 14] }),
  father: somebody('NPCFather', 'wow', { armF: [36, 60], armB: [150, 10] }, thing('shovel', -60, -74, 92, 12)),
  sister: somebody('NPCSister', 'happy', { armF: [130, 10], armB: [20, 30] }),
  ...jars,
  place,
} satisfies Record<string, Drawing>;
