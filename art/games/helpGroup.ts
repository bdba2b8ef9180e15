/*
 * Builds the pictures of a help group once, while the module loads: a brick wall, window rooms
 * with their frame, a basket with a cat, and a group's house in several states. Small helpers
 * return pieces of SVG as strings, and `drawn` or `centred` turns the joined string into a picture
 * with a size. Pieces are painted in the order in which they are joined, so a later one covers an
 * earlier one. The window pictures share one glass size, and the house pictures share one ground,
 * so those of a set can take each other's place.
 */
import { beasts } from '../animals/beasts';
import { beastFaces, drawHead } from '../animals/faces';
import { cloud, crane, fence, pavement } from '../gen/city';
import { dark, g, light, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, drawn } from '../picture';
import { thing } from '../things/thing';

/**
 * Both the long wall and the floors of the group's house use this colour, so a change shows in
 * both.
 */
const BRICK = '#f4b98a';
const JOINT = '#e9a876';
const FRAME = '#fff6e4';
/**
 * Scatters single bricks over a plain wall. Positions snap to a grid of 34 × 16, so a brick of 30
 * × 12 keeps a gap of 4, and two on the same cell coincide instead of overlapping halfway. With w
 * = 1420 and a random value of 0.5, 710 / 34 rounds to 21, which gives x + 714. The fixed seed
 * repeats the same pattern on every load.
 */
const bricks = (seed: number, amount: number, x: number, y: number, w: number, h: number): string => {
  const r = rng(seed);
  return many(amount, () => rect(x + Math.round((r() * w) / 34) * 34, y + Math.round((r() * h) / 16) * 16, 30, 12, JOINT, 3));
};
const sky = rect(0, 0, 1440, 100, '#a8def6');

/** The house of a help group, with a room for each member. Wide enough for every screen; the part for 1024 × 576 lies in its middle. */
const wall = drawn(
  1440,
  576,
  sky +
    cloud(260, 40, 0.7) +
    cloud(1180, 30, 0.8) +
    rect(0, 66, 1440, 480, BRICK) +
    bricks(3, 110, 0, 104, 1420, 420) +
    path('M0 92V56H1440V92Z', '#b5483a') +
    many(37, (i) => line(`M${i * 40 - 2} 90L${i * 40 + 6} 58`, '#d0604c', 4)) +
    rect(0, 88, 1440, 9, '#8a3430') +
    rect(0, 530, 1440, 46, '#cfc3dc') +
    rect(0, 526, 1440, 8, '#fff4dc'),
);

// ——— a window: room and frame, with the neighbour between them
const [GLASS_W, GLASS_H] = [188, 158];
/**
 * A room is exactly as large as the opening in `frame`, 188 × 158. The wallpaper comes first,
 * because it would hide whatever was painted before it.
 */
const room = (wallpaper: string, inside: string) => drawn(GLASS_W, GLASS_H, rect(0, 0, GLASS_W, GLASS_H, wallpaper) + inside);
const board = (x: number, y: number, w: number) => rect(x, y, w, 6, '#b98a5c', 2) + rect(x, y + 6, w, 3, C.shade, 0, 'opacity=".14"');
/**
 * Seven stripes at a step of 28 end flush with the glass: the last starts at 176 and is 12 wide,
 * which makes 188.
 */
const strings = (color: string) => many(7, (i) => rect(8 + i * 28, 0, 12, GLASS_H, color, 0, 'opacity=".5"'));
/**
 * Lays four rows of five spots, with odd rows moved by half a step. For i = 7 the column is 2 and
 * the row is 1, so the spot lies at 14 + 80 + 20 = 114 and 16 + 38 = 54.
 */
const spots = (color: string) => many(20, (i) => oval(14 + (i % 5) * 40 + (Math.floor(i / 5) % 2) * 20, 16 + Math.floor(i / 5) * 38, 5, 5, color));
const room0 = room('#ffe3b0', strings('#ffeccb') + board(126, 62, 54) + thing('home-plant', 152, 44, 32));
const room1 = room('#bfe0f0', spots('#d6eef8') + board(128, 70, 54) + thing('blue-book', 144, 56, 24) + thing('green-book', 166, 56, 24));
const room2 = room('#d8ecc8', strings('#e6f4da') + board(126, 66, 56) + thing('teapot', 154, 50, 32));
const room3 = room('#f6cfd6', spots('#fbe2e6') + board(126, 64, 56) + thing('radio', 154, 48, 32));
/**
 * One path serves both sides: for -1 the origin moves to the right edge and the x axis is flipped,
 * so the curtain hangs inwards from there.
 */
const curtain = (side: 1 | -1) =>
  g(
    side > 0 ? 0 : GLASS_W,
    0,
    path(`M0 0H44Q38 88 12 ${GLASS_H}H0Z`, '#e8957a') + line(`M16 0Q16 84 6 ${GLASS_H}`, '#d87f64', 4),
    0,
    side > 0 ? 1 : '-1 1',
  );
/** A room that is free for a new member, with its light on. */
const vacant = room(
  '#ffd98a',
  oval(94, 60, 92, 74, '#ffe9a8', 'opacity=".7"') +
    oval(94, 50, 50, 44, '#fff3c8', 'opacity=".8"') +
    line('M94 0V30', '#7a6070', 3) +
    oval(94, 42, 13, 14, '#fffbe0') +
    curtain(1) +
    curtain(-1) +
    thing('home-plant', 94, 132, 48),
);
/** A room that isn't built yet. */
const bricked = room(
  '#d99a72',
  many(10, (row) => many(7, (i) => rect(i * 32 - (row % 2) * 16 + 2, row * 16 + 2, 28, 12, '#c98660', 2))) +
    g(94, 84, rect(-46, -20, 92, 40, '#fff0cc', 6) + text(0, 8, '还没盖好', 20, '#8a5a3c'), -5) +
    thing('hammer', 150, 36, 34, 20),
);
/**
 * The glass width of 188 plus 28 on either side. The even-odd rule in `frame` cuts the opening
 * from (28, 12) to (216, 170), so a room fits when its corner is placed at (28, 12). Change the
 * opening together with the glass size.
 */
const FRAME_W = 244;
const frame = drawn(
  FRAME_W,
  206,
  path(`M18 12Q18 2 28 2H216Q226 2 226 12V184H18ZM28 12V170H216V12Z`, FRAME, 'fill-rule="evenodd"') +
    path('M28 12H216V18H28Z', C.shade, 'opacity=".12"') +
    rect(8, 170, 228, 16, FRAME, 5) +
    rect(8, 184, 228, 6, '#d8b898', 3),
);

// ——— two halves of the basket, with the things between them
const basketBack = drawn(
  136,
  118,
  g(68, 68, line('M0-68V-50', '#8a5a3c', 3.5) + line('M-50 0Q-46-54 0-54Q46-54 50 0', '#8a5a3c', 5) + path('M-60-4H60L52 12H-52Z', '#7a5236')),
);
/**
 * The rim lies at y = 2 here and at y = 64 in `basketBack`. The two halves meet when this one is
 * placed 62 lower.
 */
const basketFront = drawn(
  136,
  50,
  g(
    68,
    6,
    path('M-62-4H62L50 36Q0 46-50 36Z', '#a9764a') +
      line('M-54 16Q0 26 54 16M-50 27Q0 37 50 27', '#8a5a3c', 3) +
      many(7, (i) => line(`M${-42 + i * 14} 6V36`, '#c98d52', 3)) +
      path('M-62-4H62L60 6H-60Z', '#d9a56a'),
  ),
);
/** A sleeping cat, shown in the basket of a member who needs nothing. */
const cat = centred(
  96,
  96,
  oval(0, 44, 34, 22, '#ff9f4a') +
    g(-3, 16, drawHead(beasts.cat!, beastFaces.headShut), 0, 0.72) +
    many(2, (i) => oval(-18 + i * 36, 38, 11, 8, '#fff0dc')),
  [0, 0, 0, 19],
);

// ——— the house of a new group
const [W, H] = [440, 236];
/**
 * Shared by the three pictures of the building site, so that the sky, clouds and pavement stay
 * still when one replaces another.
 */
const ground = rect(0, 0, W, H, '#bfe8f8', 14) + cloud(90, 46, 0.5) + cloud(350, 66, 0.45) + pavement(0, 196, W, 40, 't', 2);
/**
 * The corner given is that of the frame. The sill sticks out by 3 on both sides and reaches 39
 * below y, so neighbours need more room than the 40 × 36 frame.
 */
const pane = (x: number, y: number, bLit: boolean) =>
  rect(x, y, 40, 36, FRAME, 4) + rect(x + 4, y + 4, 32, 28, bLit ? '#ffdf7e' : '#8aa4c4', 2) + rect(x - 3, y + 34, 46, 5, FRAME, 2);
/**
 * Floors are stacked upwards from the ground at y = 200, 58 apart. When lit, one window in a row
 * of three stays dark, and it shifts from floor to floor: the middle one on floor 0, the left on
 * floor 1, the right on floor 2.
 */
const house = (floors: number, bLit: boolean): string =>
  g(
    220,
    200,
    many(
      floors,
      (floor) => rect(-92, -58 * (floor + 1), 184, 58, BRICK) + many(3, (i) => pane(-74 + i * 54, -58 * floor - 48, bLit && (i + floor) % 3 !== 1)),
    ),
  );
/**
 * Fits a house of three floors only: 200 - 3 × 58 = 26, the height at which it is placed.
 */
const roof = g(220, 26, path('M-108 0L-92-22H92L108 0Z', '#b5483a') + rect(-108, -2, 216, 7, '#8a3430'));
/**
 * The scaffold rises to y = 40, above the two floors of `building`, which end at 200 - 116 = 84.
 */
const poles = many(5, (i) => line(`M${118 + i * 51} 200V40`, '#c98d52', 5)) + many(3, (i) => line(`M108 ${70 + i * 48}H334`, '#d9a56a', 6));
/**
 * The crane is painted before the house and so stands behind it, while the poles and the fence
 * come after it and stand in front.
 */
const building = drawn(W, H, ground + g(378, 200, crane(330, 240), 0, 0.5) + house(2, false) + poles + g(20, 200, fence(104, '正在盖楼'), 0, 0.7));
/**
 * The confetti is spread by arithmetic, without a random generator: piece 2 lies at x = 88 and y =
 * 20 + 106 % 70 = 56.
 */
const built = drawn(
  W,
  H,
  ground +
    house(3, true) +
    roof +
    many(16, (i) => g(40 + i * 24, 20 + ((i * 53) % 70), rect(-3, -5, 6, 10, [C.tomato, C.sun, C.leaf, C.plate][i % 4]!, 1.5), i * 37)) +
    line('M128 142Q220 172 312 142', C.tomato, 4),
);
/**
 * The post, the board and its words share one group, so they tilt together by -3 degrees.
 */
const unbuilt = drawn(
  W,
  H,
  ground +
    path('M120 200Q220 172 320 200Z', '#b98a5c') +
    g(220, 196, rect(-4, -80, 8, 80, '#8a5a3c') + rect(-74, -112, 148, 50, '#fff0cc', 8) + text(0, -79, '这块地有人了', 20, '#8a5a3c'), -3) +
    thing('hammer', 320, 184, 40, 30),
);
/** Three houses with a free window each, for choosing a group to join. */
const street = drawn(
  520,
  330,
  rect(0, 0, 520, 330, '#a8def6', 14) +
    cloud(90, 34, 0.6) +
    cloud(420, 28, 0.5) +
    ['#f4b98a', '#bcd8a8', '#e8b4c0']
      .map((color, i) =>
        g(
          10 + i * 170,
          0,
          rect(0, 52, 160, 250, color) +
            path('M-6 56L10 30H150L166 56Z', dark(color, 0.4)) +
            rect(-6, 54, 172, 6, dark(color, 0.55)) +
            many(12, (k) => rect(8 + (k % 4) * 38, 68 + Math.floor(k / 4) * 78, 26, 9, light(color, 0.3), 3, 'opacity=".7"')) +
            many(6, (k) => pane(22 + (k % 2) * 76, 84 + Math.floor(k / 2) * 66, (k + i) % 3 !== 0)),
        ),
      )
      .join('') +
    pavement(0, 296, 520, 34, 't', 4),
);

/**
 * The constants' names become the keys of the pictures, so renaming a constant also renames its
 * picture for whoever looks it up.
 */
export default { wall, room0, room1, room2, room3, vacant, bricked, frame, basketBack, basketFront, cat, building, built, unbuilt, street };
