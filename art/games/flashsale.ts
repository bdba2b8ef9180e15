/*
 * Draws a supermarket sale: the store, its rack, mats, trolleys and tape, a lobby with waiting
 * people, and two pictures for the rules. Parts that belong together share their size or their
 * origin, so that they fit when laid over each other. Figures come from cast and are posed by
 * person, and goods come from thing. The default export holds the pieces of the game, while the
 * large lobby goes into apart under a key of its own.
 */
import type { Face } from '../gen/person';
import { type Pose, person } from '../gen/person';
import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

const steel = '#8fa0c4';
const wire = '#6f7fa8';
/**
 * Shared by the store and the pictures for the rules, so that their floors match.
 */
const FLOOR = '#e6cfae';

// ——— half of the store; the other half is its mirror image

const [HALF, HEIGHT, WALL] = [1240, 640, 354] as const;
/**
 * The wall reaches 8 below WALL and the floor is painted over it, so no gap can show between them.
 * Floor line i runs from i * 92 at the wall to i * 182 at the lower edge; the first is therefore
 * upright at the left edge and the others lean outwards, which gives depth and suits a mirrored
 * half on the left.
 */
const ground = drawn(
  HALF,
  HEIGHT,
  rect(0, 0, HALF, WALL + 8, '#ffeccc') +
    many(14, (i) => rect(i * 92, 0, 46, WALL + 8, '#fff6e2', 0, 'opacity=".7"')) +
    // Lamps over the aisle
    many(
      7,
      (i) =>
        line(`M${92 + i * 184} 0V34`, '#8a7a98', 3) +
        rect(52 + i * 184, 32, 80, 10, '#ffffff', 5) +
        oval(92 + i * 184, 46, 60, 8, '#fff6c8', 'opacity=".7"'),
    ) +
    rect(0, WALL, HALF, HEIGHT - WALL, FLOOR) +
    [24, 70, 134, 208, 270].map((y) => rect(0, WALL + y, HALF, 3, light(FLOOR, 0.5))).join('') +
    many(15, (i) => line(`M${i * 92} ${WALL}L${i * 182} ${HEIGHT}`, light(FLOOR, 0.5), 3)) +
    rect(0, WALL, HALF, 12, C.shade, 0, 'opacity=".1"'),
);

/** Size of a field in the rack, which has two rows of three. */
const [FIELD, ROW] = [100, 106] as const;
/**
 * The width is three fields and 12 at both sides, 324 in all. It does not follow FIELD by itself.
 */
const rack = drawn(
  324,
  240,
  g(
    12,
    14,
    rect(-12, -8, 3 * FIELD + 24, 232, dark(steel, 0.32), 10) +
      rect(-12, -14, 3 * FIELD + 24, 16, light(steel, 0.4), 7) +
      many(6, (i) => {
        // Counts from left to right, then down: i = 4 gives column 1 of row 1, so 100, 106.
        const [x, y] = [(i % 3) * FIELD, Math.floor(i / 3) * ROW];
        // The back wall ends at y + 80 and the board begins at y + 78, so the board must come
        // later to cover the joint. The board ends at y + 104, which leaves 2 before the next row.
        return (
          rect(x + 2, y + 4, FIELD - 4, 76, i > 2 ? '#cdd6ea' : '#dbe2f2', 3) +
          rect(x + 2, y + 4, FIELD - 4, 12, C.shade, 0, 'opacity=".13"') +
          rect(x, y + 78, FIELD, 26, steel, 3) +
          rect(x, y + 76, FIELD, 6, light(steel, 0.55), 3)
        );
      }),
  ),
  [4, 4, 4, 8],
);

/**
 * Both states have the same shape and size and differ in colour alone. The outline is a second
 * path without fill, because the transparency of the first would weaken it too.
 */
const mat = (on: boolean): Drawing =>
  drawn(
    360,
    80,
    path('M30 4H330L356 76H4Z', on ? '#ffe07a' : '#f3dfc0', 'opacity=".85"') +
      path('M30 4H330L356 76H4Z', 'none', `stroke="${on ? C.sunDark : '#d8bd94'}" stroke-width="4" stroke-dasharray="14 9"`),
  );

// ——— trolley halves, with the goods between; the handle is at the left

const trolleyBack = drawn(
  170,
  116,
  g(
    24,
    108,
    oval(64, 2, 76, 9, C.shade, 'opacity=".22"') + line('M-8-98H6L30-24H112', wire, 6) + path('M8-80H128L116-36H22Z', '#8fa0c4', 'opacity=".5"'),
  ),
);
/**
 * Has the size and the origin of trolleyBack, so the halves line up when goods are painted between
 * them. The basket is partly transparent and lets the goods show through.
 */
const trolleyFront = drawn(
  170,
  116,
  g(
    24,
    108,
    path('M4-82H132L118-34H20Z', '#c9d4ea', 'opacity=".7"') +
      line('M4-82H132L118-34H20ZM12-58H125M34-82L42-34M62-82L66-34M92-82L90-34', wire, 4) +
      rect(-16, -104, 26, 9, C.tomato, 4) +
      [36, 106].map((x) => oval(x, -9, 9, 9, '#45405f') + oval(x, -9, 3.5, 3.5, '#dcdbe6')).join(''),
  ),
);

/**
 * A whole trolley for places where nothing is put in. Its basket is opaque, and the shape repeats
 * that of the two halves, so change them together. The point x, y is the ground at the left, and
 * size scales around it.
 */
const parked = (x: number, y: number, size: number): string =>
  g(
    x,
    y,
    oval(64, 2, 76, 9, C.shade, 'opacity=".22"') +
      line('M-8-98H6L30-24H112', wire, 6) +
      path('M4-82H132L118-34H20Z', '#c9d4ea') +
      line('M4-82H132L118-34H20ZM12-58H125M34-82L42-34M62-82L66-34M92-82L90-34', wire, 4) +
      rect(-16, -104, 26, 9, C.tomato, 4) +
      [36, 106].map((at) => oval(at, -9, 9, 9, '#45405f') + oval(at, -9, 3.5, 3.5, '#dcdbe6')).join(''),
    0,
    size,
  );

// ——— the line that only the player and helpers may cross

const cone = (x: number): string =>
  oval(x, 62, 24, 6, C.shade, 'opacity=".22"') +
  path(`M${x - 16} 58L${x - 5} 8Q${x} 2 ${x + 5} 8L${x + 16} 58Z`, '#ff8a2b') +
  path(`M${x - 10.5} 34L${x - 7.5} 20H${x + 7.5}L${x + 10.5} 34Z`, '#fff') +
  rect(x - 22, 54, 44, 9, dark('#ff8a2b', 0.2), 4);
/**
 * The cones come last and cover both ends of the tape, at 26 and 346.
 */
const tape = drawn(
  372,
  70,
  path('M26 24Q186 44 346 24V38Q186 58 26 38Z', C.sun) +
    many(13, (i) => {
      // Thirteen stripes, from 40 to 316.
      const x = 40 + i * 23;
      // The upper edge of the tape as a function of x. Its control point lies 20 lower than the
      // ends, and such a curve sinks by half of that: 24 at both ends and 34 in the middle, at
      // 186. The first stripe, at 40, starts at about 25.7.
      const sag = (at: number) => 24 + 10 * (1 - ((at - 186) / 160) ** 2);
      // The stripe is 14 high, the height of the tape, and its lower end lies 8 further left.
      return path(`M${x} ${sag(x)}h11L${x + 3} ${sag(x) + 14}h-11Z`, '#3a3a48');
    }) +
    cone(26) +
    cone(346),
);

// ——— the crowd before the door

const somebody = (name: string, x: number, y: number, size: number, face: Face, pose: Pose = {}, left = false): string =>
  oval(x + 4 * size, y, 46 * size, 10 * size, C.shade, 'opacity=".2"') +
  g(x, y, person({ ...cast[name] }, pose, face), 0, `${left ? -size : size} ${size}`);
/**
 * The order makes the depth: light and shelves first, then the slats of the shutter, then its
 * lower bar. The nine slats end at 214, where the bar starts, so the goods around 330 stay
 * visible. The floor lines spread from the middle at 720. For the two people at the right, the
 * last argument makes the horizontal scale negative, so that they face the other way.
 */
const lobby = drawn(
  1440,
  576,
  rect(0, 0, 1440, 400, '#ffb9a2') +
    many(16, (i) => rect(i * 92, 0, 46, 400, '#ffc6b2', 0, 'opacity=".7"')) +
    rect(0, 392, 1440, 184, '#f1e1c6') +
    [420, 470, 540].map((y) => rect(0, y, 1440, 3, '#e2cdaa')).join('') +
    many(17, (i) => line(`M${720 + (i - 8) * 92} 392L${720 + (i - 8) * 180} 576`, '#e2cdaa', 3)) +
    // The shutter of the shop is half open, with light behind it
    rect(210, 96, 1020, 304, '#5b6c9c', 12) +
    rect(224, 108, 992, 292, '#fff0c4') +
    many(
      5,
      (i) =>
        rect(250 + i * 200, 216, 150, 150, '#cdd6ea', 6) +
        many(3, (n) =>
          thing(['instant-noodles', 'luncheon-meat', 'roll-of-paper', 'battery', 'soap'][i]!, 285 + i * 200 + n * 40, 330 - (n % 2) * 12, 46),
        ),
    ) +
    many(9, (i) => rect(224, 108 + i * 12, 992, 10, i % 2 ? '#b8c2d6' : '#c9d2e4')) +
    rect(224, 214, 992, 12, '#8794b4', 4) +
    rect(0, 392, 1440, 10, C.shade, 0, 'opacity=".12"') +
    // Trolleys of customers who came early
    many(7, (i) => parked(300 + i * 52, 556 - (i % 2) * 3, 0.62)) +
    g(1010, 552, rect(-34, -66, 68, 30, '#fffaf0', 5) + text(0, -44, '非卖品', 18, C.tomato) + line('M0-36V-6', '#8a5a3c', 4)) +
    thing('cat', 1080, 528, 64) +
    somebody('p19', 92, 470, 0.62, 'wow', { armF: [30, 96], armB: [50, 60] }) +
    somebody('Masseur', 168, 506, 0.66, 'angry', { armF: [66, 8], armB: [66, 8], torso: 10 }) +
    somebody('p6', 1300, 478, 0.62, 'happy', { armF: [140, 10], armB: [150, 6] }, true) +
    somebody('NPCNoodles', 1376, 512, 0.66, 'wow', { armF: [44, 108], armB: [30, 60] }, true),
);

// ——— pictures for the rules

const lying = (name: string, x: number, y: number, k: number, pose: Pose): string =>
  oval(x - 100 * k, y + 34 * k, 140 * k, 20 * k, C.shade, 'opacity=".22"') + g(x, y, person(cast[name]!, pose, 'cry'), -90, k);
/**
 * The common frame of the pictures for the rules. The floor has rounded corners, and the plain
 * strip from 112 to 132 covers the upper two, so that the floor meets the wall in a straight line.
 */
const page = (inner: string): Drawing =>
  drawn(230, 196, rect(0, 0, 230, 196, '#ffeccc', 10) + rect(0, 118, 230, 78, FLOOR, 10) + rect(0, 112, 230, 20, FLOOR) + inner);
/**
 * The goods are painted after the frame of the trolley and before its basket, so they stick out at
 * the top while the basket hides their lower parts.
 */
const grab = page(
  rect(28, 14, 174, 96, dark(steel, 0.3), 8) +
    many(
      3,
      (i) =>
        rect(36 + i * 54, 22, 50, 58, '#dbe2f2', 3) +
        rect(38 + i * 54, 84, 46, 18, C.tomato, 4) +
        thing(['instant-noodles', 'luncheon-meat', 'battery'][i]!, 61 + i * 54, 56, 38),
    ) +
    path('M40 124H190L204 156H26Z', '#ffe07a') +
    path('M40 124H190L204 156H26Z', 'none', `stroke="${C.sunDark}" stroke-width="3" stroke-dasharray="9 6"`) +
    g(92, 186, person(cast.role!, { armF: [66, 8], armB: [66, 8], torso: 8 }, 'happy'), 0, 0.42) +
    g(
      122,
      184,
      line('M-8-98H6L30-24H112', wire, 6) +
        many(3, (i) => thing('instant-noodles', 40 + i * 28, -92, 44)) +
        path('M4-82H132L118-34H20Z', '#c9d4ea') +
        line('M4-82H132L118-34H20Z', wire, 4),
      0,
      0.6,
    ),
);
/**
 * A turn of -90 lays the figure on its side with the head to the left, which is why lying moves
 * the shadow to the left by 100 times the scale. It comes after the onlookers and lies in front of
 * them. The scales with a negative first number turn two onlookers around.
 */
const roll = page(
  g(40, 168, person(cast.p1!, { armF: [60, 70], armB: [20, 20] }, 'wow'), 0, 0.38) +
    g(196, 172, person(cast.NPCNoodles!, { armF: [44, 108], armB: [30, 60] }, 'wow'), 0, '-0.38 0.38') +
    g(150, 140, person(cast.p9!, { armF: [44, 108] }, 'wow'), 0, '-0.34 0.34') +
    lying('role', 152, 164, 0.38, { armF: [150, 20], armB: [84, 24], legF: [64, -30], legB: [20, -52], head: -8 }) +
    text(112, 40, '我不起来！', 24, C.tomato),
);

/** The great sale in the supermarket, as `game/flashsale/<name>`. */
export default {
  ground,
  rack,
  mat: mat(false),
  matOn: mat(true),
  trolleyBack,
  trolleyFront,
  tape,
  /** White, so that it takes any colour. */
  tag: drawn(90, 21, rect(0, 0, 90, 21, '#ffffff', 5)),
  grab,
  roll,
} satisfies Record<string, Drawing>;

/**
 * The outer key names the group and the inner key the drawing in it.
 */
export const apart: Record<string, Record<string, Drawing>> = { lobby: { lobby } };
