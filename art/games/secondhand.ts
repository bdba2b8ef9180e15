/*
 * Composes the pictures for trading and repairing old things: two wide backgrounds, the things
 * themselves, their flaws, and small signs for prices and results. Everything is built once, when
 * the module loads, and exported under names. Markup for things and flaws is drawn around the
 * point 0 0 and then put into a box by `centred`, so its size must suit that box. The list of old
 * things and the list of flaws come from the content module, and the export turns each entry into
 * a picture, so those lists decide which keys exist.
 */
import { FLAWS, type Flaw, oldThings } from '#content/goods/secondhand';
import { building, cloud, pavement, road } from '../gen/city';
import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';
import { parked } from '../vehicles/rides';

// ——— the morning street; the screen of 1024 × 576 is in its middle
const [WIDTH, HEIGHT, LEFT, GROUND] = [1440, 576, 208, 300];
/**
 * The x values count from the left edge of the 1024 screen, not of the picture, which spans -208
 * to 1232 on that scale. This is why the first houses have negative values: they fill the part
 * that shows only on wider screens.
 */
const houses: [kind: Parameters<typeof building>[0], seed: number, x: number][] = [
  ['flats', 4, -330],
  ['phones', 5, -40],
  ['flats', 9, 270],
  ['bank', 2, 560],
  ['noodles', 7, 904],
  ['phones', 3, 1180],
];
/**
 * The group shifts everything by 208, which is (1440 - 1024) / 2, so 0 is the left edge of the
 * screen. The cream veil lies over sky and houses to make them paler; pavement and road are
 * painted after it and keep their full colours.
 */
const street = drawn(
  WIDTH,
  HEIGHT,
  g(
    LEFT,
    0,
    rect(-LEFT, 0, WIDTH, GROUND, '#c4e8f6') +
      cloud(330, 60, 1.1) +
      houses.map(([kind, seed, x]) => g(x, GROUND, building(kind, seed), 0, 1.9)).join('') +
      rect(-LEFT, 0, WIDTH, GROUND, '#fff3d6', 0, 'opacity=".38"') +
      pavement(-LEFT, GROUND, WIDTH, 150, 'b', 9) +
      road(-LEFT, GROUND + 150, WIDTH, 140, 3),
  ),
);

// ——— the repair workshop
const tool = (x: number, name: string, size = 52): string => line(`M${x} 92V112`, '#8a5a3c', 4) + thing(name, x, 136, size);
/**
 * Unlike the street, this picture counts from its own left edge. Take off 208 for the place on the
 * screen: the first tool at 250 hangs at 42 there, and the last at 1190 hangs at 982. `Number` and
 * `String` are needed because TypeScript sees each pair as a mixed list of numbers and strings.
 */
const workshop = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#f1d9b4') +
    many(19, (i) => rect(i * 78, 0, 3, 400, '#e4c797')) +
    rect(0, 78, WIDTH, 14, '#a8683a', 4) +
    rect(0, 78, WIDTH, 5, '#c98d52', 2) +
    [
      [250, 'hammer'],
      [320, 'wrench'],
      [390, 'screwdriver'],
      [468, 'carpentry-saw'],
      [560, 'electric-plug'],
      [650, 'nut-and-bolt'],
      [740, 'hammer-and-wrench'],
      [830, 'magnet'],
      [920, 'light-bulb'],
      [1010, 'straight-ruler'],
      [1100, 'scissors'],
      [1190, 'axe'],
    ]
      .map(([x, name]) => tool(Number(x), String(name)))
      .join('') +
    rect(0, 400, WIDTH, HEIGHT - 400, '#a8683a') +
    rect(0, 400, WIDTH, 14, '#c98d52') +
    many(9, (i) => rect(i * 164, 418, 158, HEIGHT - 418, i % 2 ? '#9c5f35' : '#a06338')),
);

/** The cart with the things that the player has bought this morning and sells again. */
const cart = drawn(250, 190, g(90, 176, oval(35, 2, 118, 11, C.shade, 'opacity=".2"') + g(0, 0, parked('slc', 0.8), 0, '-1 1')));

// ——— flaws of old things, each in a ring 52 wide
const METAL = '#8a98b0';
/**
 * The record type demands an entry for each `Flaw`, so a new flaw without a mark fails the type
 * check. Marks are drawn around 0 0 and have to stay within 26 on every side to fit their box.
 * Some lines are drawn twice, broad and white below, narrow and dark above, so that they stand out
 * on light and dark things alike.
 */
const marks: Record<Flaw, string> = {
  hole: oval(0, 0, 15, 13, '#2c2444') + oval(-2, 3, 10, 7, '#463a66') + line('M-17-4L-13-8M12 12l6 3M15-8l5-4', '#4a3346', 3),
  crack:
    line('M-16-16L-5-6L-9 3L4 7L1 14L14 18M-5-6L7-13M4 7L15 3', '#fff', 6) +
    line('M-16-16L-5-6L-9 3L4 7L1 14L14 18M-5-6L7-13M4 7L15 3', '#4a3346', 3),
  wire: line('M-18 10C-8 18-10-8 0-2', '#e8492f', 5) + line('M-16 2C-10-14-2-12 2-8', '#4a86e0', 5) + path('M6-16L2-5H8L4 6L17-9H10L14-16Z', C.sun),
  burn:
    oval(0, 2, 17, 14, '#5a3326', 'opacity=".55"') +
    oval(1, 3, 11, 9, '#33242c') +
    path('M-2-6C-8-14 2-14 0-21C8-15 8-10 4-5Z', '#a08a90', 'opacity=".8"'),
  rust:
    path('M-17-2C-18-14-4-18 3-14S18-8 16 3S6 17-4 15S-16 10-17-2Z', '#b5602e') +
    oval(-5, -4, 5, 4, '#d98a4a') +
    oval(6, 5, 4, 3, '#8a4220') +
    oval(5, -7, 2.5, 2, '#8a4220'),
  lost: oval(0, 0, 14, 14, '#d9c9ae') + oval(0, 0, 9, 9, '#4a3346') + line('M-17-13L-11-9M17-13L11-9', METAL, 3),
  tape:
    g(0, 0, rect(-20, -8, 40, 16, '#e8d49a', 1) + line('M-14-8V8M-4-8V8M6-8V8', '#d3b970', 2), -24) +
    g(0, 0, rect(-18, -7, 36, 14, '#f4e6b8', 1, 'opacity=".92"'), 28),
  dent: oval(0, 0, 17, 13, '#4a3346', 'opacity=".45"') + oval(2, 3, 13, 9, '#fff6d8', 'opacity=".55"') + line('M-16-9Q0-20 15-9', '#4a3346', 3),
  cap:
    oval(0, 0, 17, 17, '#b53321') +
    many(12, (i) => g(0, 0, rect(-3, -19, 6, 7, '#b53321', 2), i * 30)) +
    oval(0, -1, 13, 13, '#e8492f') +
    line('M0-1L8-9', '#fff', 4),
  stain:
    path('M-16 0C-18-12-2-17 6-12S19 2 12 9S-14 13-16 0Z', '#a8763a', 'opacity=".7"') +
    oval(14, 14, 4, 3, '#a8763a', 'opacity=".7"') +
    oval(-13, 14, 3, 2, '#a8763a', 'opacity=".7"'),
  shine:
    path('M0-20L5-5L20 0L5 5L0 20L-5 5L-20 0L-5-5Z', '#ffffff') +
    path('M0-13L3-3L13 0L3 3L0 13L-3 3L-13 0L-3-3Z', '#ffe08a') +
    oval(14, -13, 3, 3, '#fff'),
  spare: g(0, 0, many(6, (i) => g(0, 0, rect(-4, -18, 8, 9, '#57b34a', 2), i * 60)) + oval(0, 0, 13, 13, '#57b34a') + oval(0, 0, 5, 5, '#fff'), 12),
  label: g(0, 0, rect(-17, -12, 34, 24, '#fffaf0', 3) + rect(-17, -12, 34, 7, '#2f74c0', 3) + line('M-12 1H10M-12 7H4', '#7a6070', 2.5), -6),
  seal: g(0, 0, rect(-19, -7, 38, 14, '#fff3d6', 1) + oval(0, 0, 11, 11, '#e8492f') + line('M-5 0L-1 4L6-4', '#fff', 3.5), -14),
  gilt:
    line('M-15 14C-20-4-6-16 0-8C6-16 20-4 15 14', '#b87a14', 8) +
    line('M-15 14C-20-4-6-16 0-8C6-16 20-4 15 14', '#ffd75e', 4.5) +
    oval(0, 6, 4, 4, '#ffd75e'),
  sign:
    line('M-19 6C-10-16-6-14-8 4C-2-8 2-8 2 4C6-4 10-4 9 3Q13 6 19-3', '#fff', 7) +
    line('M-19 6C-10-16-6-14-8 4C-2-8 2-8 2 4C6-4 10-4 9 3Q13 6 19-3M-14 14H14', '#2c4a9c', 3.5),
};

// ——— the television that has a cat in place of a screen
const WOOD = '#a8663f';
/**
 * Drawn at a larger scale and shrunk at the end: the case is 368 wide, and 368 × 0.56 is about
 * 206, close to the 204 of the other things. The shift of 26 down makes room for the aerials,
 * which then end near -89, while the feet end near 103. The cat comes after the dark screen and
 * before the glass splinters, so the splinters lie over it.
 */
const television = g(
  0,
  26,
  line('M-20-128L-80-190M10-128L60-196', '#8794b4', 6) +
    oval(-81, -191, 8, 8, '#5b6c9c') +
    oval(61, -197, 8, 8, '#5b6c9c') +
    [-130, 108].map((x) => path(`M${x} 112h24l-6 26h-12Z`, dark(WOOD, 0.3))).join('') +
    rect(-184, -126, 368, 246, dark(WOOD, 0.22), 30) +
    rect(-184, -130, 368, 242, WOOD, 30) +
    rect(-172, -122, 344, 12, light(WOOD, 0.35), 6) +
    rect(-164, -108, 256, 198, '#33304a', 34) +
    rect(-152, -96, 232, 174, '#57496f', 28) +
    thing('cat', -36, 0, 150) +
    path(
      'M-152-62C-152-84-142-96-124-96H-80L-98-66L-118-72L-126-40L-152-34ZM80 40L58 50L62 70L36 78H52C70 78 80 68 80 50Z',
      '#d4f0fa',
      'opacity=".8"',
    ) +
    [-72, -8]
      .map((y) => oval(134, y, 25, 25, '#5a3326') + oval(134, y - 2, 21, 21, '#e8c88a') + line(`M134 ${y - 2}L146 ${y - 15}`, '#5a3326', 5))
      .join('') +
    many(4, (i) => line(`M112 ${40 + i * 13}H156`, dark(WOOD, 0.3), 5)),
  0,
  0.56,
);

const SIZE = 220;
/**
 * Returns a key and its picture, ready for `Object.fromEntries`. The icon is the key, so two old
 * things with the same icon share one picture. A size of 204 in a box of 220 leaves 8 free on each
 * side.
 */
const large = ({ icon }: { icon: string }): [string, Drawing] => [
  icon,
  centred(SIZE, SIZE, icon === 'television' ? television : thing(icon, 0, 0, 204)),
];

// ——— price arrows, stamp and curtain
const arrow = (paper: string, turn: number): Drawing =>
  centred(28, 28, oval(0, 0, 13, 13, paper) + g(0, 0, line('M0-7V6M-6 0L0 7L6 0', '#fff', 4), turn));
/**
 * The frame is a second rectangle without a fill, its stroke passed as extra attributes. Three
 * Chinese characters at size 46 take about 138 of the 154 inside the frame; a fourth would run
 * over it.
 */
const stamp = (words: string, ink: string): Drawing =>
  centred(
    190,
    110,
    g(
      0,
      0,
      rect(-82, -36, 164, 72, '#fffaf0', 14, 'opacity=".86"') +
        rect(-80, -34, 160, 68, 'none', 13, `stroke="${ink}" stroke-width="6"`) +
        text(0, 16, words, 46, ink),
      -9,
    ),
  );
/**
 * Eight folds, 33 apart, fill the cloth exactly: 8 × 33 = 264. The knobs of the rod reach 148 from
 * the middle, 8 beyond the box of 280, which the margins of 9 take in.
 */
const curtain = centred(
  280,
  280,
  rect(-132, -122, 264, 250, '#b53321', 8) +
    many(8, (i) => rect(-132 + i * 33, -122, 17, 250, '#d3452f', 6)) +
    rect(-138, -132, 276, 14, '#8a5a3c', 7) +
    [-138, 138].map((x) => oval(x, -125, 10, 10, '#c98d52')).join('') +
    path('M-40-10Q0-46 40-10Q20 6 0 4Q-20 6-40-10Z', '#f0b44a') +
    text(0, 62, '别看', 44, '#ffe6a0'),
  [9, 0, 9, 0],
);

/**
 * Entries from the lists come after the fixed names, so an old thing whose icon equalled a fixed
 * name such as `cart` would replace that picture. Flaws avoid this with the prefix `mark-`.
 */
export default {
  street,
  up: arrow(C.tomato, 180),
  down: arrow(C.leaf, 0),
  open: centred(28, 28, oval(0, 0, 13, 13, '#e9d9c0')),
  glow: centred(300, 300, oval(0, 0, 148, 140, '#fff6d8', 'opacity=".45"') + oval(0, 0, 118, 112, '#fff6d8', 'opacity=".5"')),
  curtain,
  'stamp-good': stamp('修好了', C.leafDark),
  'stamp-bad': stamp('没修好', C.tomatoDark),
  workshop,
  cart,
  ...Object.fromEntries(oldThings.map(large)),
  ...Object.fromEntries((Object.keys(FLAWS) as Flaw[]).map((flaw) => [`mark-${flaw}`, centred(52, 52, marks[flaw])])),
} satisfies Record<string, Drawing>;
