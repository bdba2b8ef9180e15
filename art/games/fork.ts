/*
 * Draws the scenery and the small pictures for a game about a forking road. The large layers,
 * ground, trees and dusk, are separate drawings that use the coordinates of one landscape. The
 * small ones go through helpers that fix size and origin, and take either finished SVG or a
 * function that draws one flower. Animals and birds are put together here from parts that other
 * modules supply. Everything is computed once, when the module loads.
 */
import { beastParts, beasts, drawBeast, joints, standing } from '../animals/beasts';
import { birdParts, birds } from '../animals/birds';
import { g, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { furniture } from '../scenes/furniture';
import { treeArt } from '../scenes/trees';
import { bed, bloom, boatTree, defs, farmhouse, HEIGHT, land, rainFlower, signpost, sky, sofaWithDuck, WIDTH } from '../scenes/upriver';

/**
 * The second, lighter oval is smaller and shifted 6 to the left, which leaves a darker rim that is
 * wider on the right. A width of 100 gives a puddle 200 across, because the ovals take radii.
 */
const mud = (wide: number): string => oval(0, 2, wide, wide * 0.17, '#c4a468') + oval(-6, 0, wide * 0.74, wide * 0.1, '#d8be88');

/**
 * The first lane runs through 390 356 and the other two start at that point, so the three roads
 * share one stretch on the left and part there. Moving the fork means changing this point in all
 * three paths.
 */
const lanes = [
  'M-40 372C100 372 260 366 390 356C510 346 560 262 710 232C830 208 1022 216 1480 180',
  'M390 356C570 344 750 340 1480 324',
  'M390 356C520 372 610 452 750 482C890 508 1062 500 1480 520',
];
/**
 * The colours are the outer loop: the edges of all three lanes are painted first, then all
 * surfaces, then the dashes. Lane by lane, the edge of a later road would cut across an earlier
 * one at the fork. The widths 76 and 66 leave an edge of 5 on both sides.
 */
const roads = (
  [
    ['#c8a068', 76, ''],
    ['#f3dcb0', 66, ''],
    ['#fff0cf', 9, 'opacity=".7" stroke-dasharray="24 46"'],
  ] as const
)
  .map(([color, wide, more]) => lanes.map((lane) => line(lane, color, wide, more)).join(''))
  .join('');
const ground = drawn(WIDTH, HEIGHT, defs + sky(0.3) + land + roads);
/** Trees on the horizon. They are a picture of their own, because the sky behind them changes its colour. */
const trees = drawn(
  WIDTH,
  HEIGHT,
  (
    [
      [70, 262, 8, 1.1],
      [560, 236, 9, 0.8],
      [1100, 290, 3, 0.9],
      [1390, 150, 12, 0.9],
      [1330, 444, 5, 1],
      [44, 530, 12, 1],
    ] as const
  )
    .map(([x, y, kind, size]) => g(x, y, treeArt(kind), 0, size))
    .join('') + g(290, 312, signpost),
);
/** The sky shortly before the time of the game is up. */
const dusk = drawn(
  WIDTH,
  200,
  `${defs}<clipPath id="above"><path d="M0 0H1440V166C1220 166 980 168 720 176S260 168 0 178Z"/></clipPath><g clip-path="url(#above)">${sky(0.9)}</g>`,
);

/**
 * The exclamation mark only silences the compiler, so a misspelt name is not reported when the
 * code is compiled. The wing is left out unless `down` is set, as it is for the flying bird of
 * `page3`.
 */
const bird = (name: string, down = false): string => {
  const { trunk, head, wing } = birdParts(birds[name]!);
  return trunk + g(26, -18, head) + (down ? g(-4, -10, wing) : '');
};
/**
 * Puts the parts of a beast at their joints. The order of `beastParts` is the drawing order, so a
 * later part covers an earlier one. The whole beast is raised by its standing height, which lets
 * callers give the point on the ground, as the cow does with its shadow at y 0.
 */
const animal = (name: string): string => {
  const it = beasts[name]!;
  const art = drawBeast(it);
  const at = joints(it);
  return g(0, -standing(it), beastParts.map((part) => g(at[part][0], at[part][1], art[part])).join(''));
};
/**
 * The origin of the thing is at 130 220, on the mud that is drawn before it. With a radius of 100
 * the mud spans x 30 to 230, within the width of 260.
 */
const find = (svg: string): Drawing => drawn(260, 250, g(130, 220, mud(100) + svg), [0, 0, 33, 19]);
/**
 * The flower is a function because `bed` chooses the places and calls it. `flower1` wraps it to
 * spread the blooms around the middle of the bed: x 75 stays at 75 * 1.2 - 15 = 75, while x 60
 * moves to 57.
 */
const flowers = (flower: typeof rainFlower): Drawing => drawn(150, 110, bed(75, 98, flower), [11, 0, 5, 6]);

/** Draws one of the three pictures that explain the game. */
const page = (svg: string): Drawing =>
  drawn(
    560,
    220,
    `${defs}${rect(0, 0, 560, 220, '#b4d878', 18)}${path('M0 150C140 130 300 160 560 140V202Q560 220 542 220H18Q0 220 0 202Z', '#92b44e')}${svg}`,
  );
/**
 * One road of 70 splits into three branches that end 200 from its start, at heights 66, 124 and
 * 182. With x = 180 the split is at 250 and the branches end at 380, and `page2` and `page3` place
 * their flowers and bird by these numbers.
 */
const fork = (x: number): string =>
  ['M0 0H70', 'M70 0C120 0 130-54 200-58', 'M70 0H200', 'M70 0C120 0 130 54 200 58'].map((lane) => g(x, 124, line(lane, '#f3dcb0', 22))).join('');
const bloomsOf = {
  orange: bloom('#ff8a3d', '#ffe066'),
  pink: bloom('#ff8fb4', '#fff0b0'),
  yellow: bloom('#ffd23a', '#c8742a'),
  violet: bloom('#a88ae0', '#ffe066'),
};

/**
 * In the finds, the second string is drawn over the first, so an animal appears in front of its
 * furniture. Its negative y lifts it onto the piece: the duck 66 above the ground on the tub, the
 * cat 56 on the chair.
 */
export default {
  ground,
  trees,
  dusk,
  farmhouse: drawn(380, 330, defs + g(190, 210, farmhouse, 0, 1.5)),
  cow: drawn(220, 190, g(110, 172, oval(4, 0, 84, 12, C.shade, 'opacity=".18"') + animal('cowPied'), 0, 0.86), [0, 0, 33, 0]),
  flower1: flowers((x, y, size) => rainFlower(x * 1.2 - 15, y, size * 0.86)),
  flower2: flowers(bloomsOf.orange),
  flower3: flowers(bloomsOf.pink),
  flower4: flowers(bloomsOf.yellow),
  flower5: flowers(bloomsOf.violet),
  // Things that the flood has left beside the road, a different one at each fork
  find1: find(sofaWithDuck),
  find2: find(g(0, 0, boatTree, 0, 0.9)),
  find3: find(g(0, 0, furniture.wardrobe!('#c98d5c', ''), 8, 0.5) + g(60, -4, bird('rooster'), 0, 0.8)),
  find4: find(g(0, 0, furniture.tub!('#e8f4fa', ''), -4, 0.6) + g(0, -66, bird('duck'), 0, 0.7)),
  find5: find(g(0, 0, furniture.tv!('#6b5a6b', ''), -7, 0.7) + g(10, -84, bird('chickenSpeckled'), 0, 0.7)),
  find6: find(g(0, 0, furniture.stove!('#d8d0e0', ''), 5, 0.6) + g(64, 0, bird('chick'), 0, 1.4)),
  find7: find(g(0, 0, furniture.chair!('#38a8a0', ''), 0, 0.8) + g(4, -56, animal('cat'), 0, 0.6)),
  page1: page(g(280, 190, rainFlower(0, 0, 2.4)) + g(130, 186, bed(0, 0, bloomsOf.orange), 0, 0.9) + g(430, 186, bed(0, 0, bloomsOf.pink), 0, 0.9)),
  page2: page(
    fork(180) + bed(330, 62, (x, y, size) => rainFlower(x, y, size * 0.6)) + bed(430, 190, (x, y, size) => bloomsOf.orange(x, y, size * 0.7)),
  ),
  page3: page(fork(180) + line('M120 90C180 20 290 20 372 44', '#ffffff', 6, 'stroke-dasharray="1 15"') + g(396, 62, bird('bird', true), -8, 0.9)),
} satisfies Record<string, Drawing>;
