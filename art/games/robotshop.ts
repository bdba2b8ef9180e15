/*
 * Builds the SVG pictures of a repair shop once, when the module loads: the room itself, robot
 * arms, the slanted layers of a plan, old things to repair and five pages of instructions.
 * Finished objects come from `thing`, `beast` and `parked`, and the code here places them and adds
 * grounds, shadows and arrows. The list of guests decides which `in-` pictures exist, while the
 * other keys are fixed. Parts of a plan all pass through `turned`, so that they share one slant
 * and can be stacked.
 */
import { guests } from '#content/goods/robotshop';
import { dark, g, halo, line, many, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { beast } from '../scenes/company';
import { thing } from '../things/thing';
import { parked } from '../vehicles/rides';

// ——— 小光's shop; the screen of 1024 × 576 is in its middle
const [WIDTH, HEIGHT, LEFT, FLOOR] = [1440, 576, 208, 400];
/**
 * The shadow lies 2 lower and is painted first. Only the tool is turned by the given angle, around
 * the point where it hangs.
 */
const hung = (x: number, name: string, turn: number): string =>
  g(x, 104, oval(0, 2, 21, 21, '#3f8f94', 'opacity=".5"') + thing(name, 0, 0, 34, turn));
/**
 * The height is that of the upper edge, on which things stand. A thing is placed by its middle, so
 * it needs half of its size less: the radio of size 56 on the shelf at 250 stands at 250 - 28 =
 * 222. Move a shelf and its things together.
 */
const shelf = (x: number, y: number, width: number): string => rect(x, y, width, 9, '#8a5a3c', 3) + rect(x, y, width, 3, '#b07a52', 1.5);
/**
 * Everything is moved by LEFT, so x = 0 is the left edge of the screen in the middle, and the wall
 * runs from -208 to 1232. What must always be seen belongs between 0 and 1024. Lines on the floor
 * are 110 apart at the wall and 158 at the front, which gives depth; the one with index 8 is
 * almost upright, from 620 to 624. Number and String in the list of tools undo the mixed type that
 * TypeScript infers for its rows.
 */
const shop = drawn(
  WIDTH,
  HEIGHT,
  g(
    LEFT,
    0,
    many(15, (i) => rect(-LEFT + i * 100, 0, 100, FLOOR, i % 2 ? '#5fb2b8' : '#56a6ac')) +
      many(13, (i) => g(520, 290, path('M0 0L-34-660L34-660Z', '#d8fbff', 'opacity=".13"'), i * 30 - 180)) +
      rect(-LEFT, FLOOR, WIDTH, HEIGHT - FLOOR, '#6f6a94') +
      rect(-LEFT, FLOOR - 4, WIDTH, 9, '#9a94c0') +
      many(15, (i) => line(`M${i * 110 - 260} 405L${i * 158 - 640} 576`, '#625d86', 4)) +
      [
        [268, 'wrench', -20],
        [324, 'hammer', -6],
        [380, 'screwdriver', 8],
      ]
        .map(([x, name, turn]) => hung(Number(x), String(name), Number(turn)))
        .join('') +
      shelf(246, 134, 158) +
      // Repaired things that their owners haven't fetched yet.
      shelf(-170, 250, 150) +
      thing('radio', -128, 222, 56) +
      thing('television', -62, 214, 72) +
      shelf(1050, 190, 150) +
      thing('toolbox', 1096, 166, 52) +
      thing('robot', 1158, 160, 58) +
      oval(500, 474, 300, 40, '#5a5580') +
      oval(500, 470, 290, 35, '#7d77a6') +
      oval(500, 470, 262, 29, 'none', 'stroke="#ffc53a" stroke-width="4" stroke-dasharray="16 12"'),
  ),
);

// ——— 小光's extra hands; the origin is between the shoulders
const hand = (x: number, y: number, turn: number): string =>
  g(x, y, oval(0, 0, 9, 9, '#ff9f3d') + line('M-3-5C-14-14-12-24-4-28M3-5C14-14 12-24 4-28', '#5f7188', 6), turn);
/**
 * The path and the hand are given separately, so x and y must stay close to the end of the path,
 * or the hand comes off the arm. Fingers point up at a turn of 0; 180 makes them reach down.
 */
const arm = (d: string, x: number, y: number, turn: number): string => line(d, '#5f7188', 11) + line(d, '#b8c4d4', 6) + hand(x, y, turn);
/** Robot arms that reach over the whole plan. */
const wide = centred(
  600,
  240,
  arm('M-30-10C-100-64-200-74-208-38', -208, -36, 180) +
    arm('M-26 4C-60-24-120-44-126-20', -126, -18, 180) +
    arm('M34-10C100-74 190-64 190-22', 190, -20, 180) +
    arm('M30 8C140-38 270-34 264 22', 264, 24, 180),
);
/** Robot arms around a single thing. */
const round = centred(
  420,
  360,
  arm('M-30-10C-110-70-180-20-128 92', -126, 96, 118) +
    arm('M-26 4C-90-20-150 20-112 150', -110, 152, 100) +
    arm('M34-10C110-70 180-20 128 92', 126, 96, -118) +
    arm('M30 4C90-20 150 20 112 150', 110, 152, -100),
);

// ——— parts of a plan, slanted; the item's colour goes over the grey
const turned = (width: number, height: number, svg: string): Drawing => centred(width, height, `<g transform="skewY(9) scale(0.5 1)">${svg}</g>`);
/**
 * GREY holds white and serves only as the base from which the dark edges of the layers are made.
 * SHADE colours the fine lines on the back and front.
 */
const [GREY, SHADE] = ['#ffffff', '#cbb8d8'];
/**
 * In `turned`, the width is halved first and the skew applied afterwards, so coordinates are those
 * of the unslanted part. The 192 wide plate becomes 96 wide, and its ends move about 8 down on the
 * right and 8 up on the left. The picture of 130 × 220 leaves room for that.
 */
const back = turned(
  130,
  220,
  rect(-96, -82, 192, 168, dark(GREY, 0.42), 22) +
    rect(-92, -84, 184, 160, '#f0e6f2', 20) +
    many(6, (i) => line(`M-58 ${-46 + i * 18}H58`, SHADE, 7)),
);
/**
 * The inner rectangle is a hole through which the layers behind can be seen; the even-odd rule
 * keeps it open whichever way round the two outlines run. The same outline also makes the shade,
 * moved by 10 and 5, so change both strings together.
 */
const front = turned(
  140,
  230,
  path('M-104-88H104V88H-104ZM-78-62V62H42V-62Z', dark(GREY, 0.42), 'fill-rule="evenodd" transform="translate(10 5)"') +
    path('M-104-88H104V88H-104ZM-78-62V62H42V-62Z', '#fffaff', 'fill-rule="evenodd"') +
    rect(-104, -88, 208, 9, '#ffffff') +
    many(3, (i) => line(`M58 ${28 + i * 14}H92`, SHADE, 6)),
);
/**
 * Rows mix numbers with colours, hence the conversions. A row gives the middle of a component, and
 * subtracting 8 turns that into the corner of its 16 wide square.
 */
const board = turned(
  100,
  170,
  rect(-76, -66, 152, 132, '#2f8f5c', 8) +
    line('M-60-40H-10V0H40V40M-60 30H-20V50M20-50V-20H60', '#9fe0a8', 5) +
    rect(-54, -14, 30, 24, '#33304a', 4) +
    rect(16, 6, 40, 22, '#33304a', 4) +
    [
      [-40, -52, C.tomato],
      [0, -52, C.sun],
      [44, -30, '#47bfe6'],
      [-10, 34, C.sun],
    ]
      .map(([x, y, c]) => rect(Number(x) - 8, Number(y) - 8, 16, 16, String(c), 4))
      .join(''),
);
/**
 * Radii fall by 8, the same as the width of a line, so the three windings touch without a gap: the
 * outer one covers 50 to 58 and the next 42 to 50 across, before `turned` halves the width.
 */
const coil = turned(
  80,
  130,
  [44, 36, 28]
    .map((r, i) => `<ellipse rx="${r + 10}" ry="${r + 8}" fill="none" stroke="${['#b5613a', '#d98552', '#f0a873'][i]}" stroke-width="8"/>`)
    .join(''),
);
const screw = centred(
  24,
  34,
  rect(-7, -12, 14, 6, '#dfe6f0', 2) + path('M-3.500-6H3.500L2 12L0 16L-2 12Z', '#9aa8c4') + line('M-3 0h6M-3 5h6', '#6f7f9c', 2),
);
/**
 * Falls by 78 over 548, about 8 degrees, and so runs nearly along the slant of the layers.
 */
const axis = drawn(560, 90, line('M6 6L554 84', '#e8fbff', 4, 'stroke-dasharray="3 12"'));
/**
 * Twelve rays at steps of 30 degrees go round once. Each is about 13 degrees wide, which leaves
 * gaps between them.
 */
const glow = centred(560, 560, many(12, (i) => g(0, 0, path('M0 0L-30-270L30-270Z', '#fff6d8', 'opacity=".2"'), i * 30)) + halo(0, 0, 200, 200, 0.7));

// ——— old things
const SIZE = 128;
/**
 * An object of size 128 around a height of 4 ends at 68, just above the middle of its shadow at
 * 70; a change of SIZE must move one of them. The cat is drawn by `beast` instead, without the
 * shadow added here.
 */
const guest = (name: string): Drawing =>
  centred(200, 170, name === 'cat' ? beast('cat', 0, 70, 0.98) : oval(0, 70, 44, 7, C.shade, 'opacity=".16"') + thing(name, 0, 4, SIZE));

// ——— instructions in five pictures
const [PAGE_WIDTH, PAGE_HEIGHT] = [420, 150];
/**
 * The darker strip from 124 on is the floor. It is painted before the contents, so that things can
 * stand on it.
 */
const page = (ground: string, svg: string): Drawing =>
  drawn(PAGE_WIDTH, PAGE_HEIGHT, rect(0, 0, PAGE_WIDTH, PAGE_HEIGHT, ground, 14) + rect(0, 124, PAGE_WIDTH, 26, dark(ground, 0.14), 12) + svg);
/**
 * An arrow to the right, from x - 16 to about x + 13; without a height it runs near the middle of
 * the page.
 */
const leads = (x: number, y = 76): string => line(`M${x - 16} ${y}H${x + 12}M${x + 2} ${y - 10}L${x + 13} ${y}L${x + 2} ${y + 10}`, C.plate, 6);
/**
 * Modules are placed relative to the point at 128 where the scooter stands, so they move with it.
 * With the scooter at 210, the trunk at -88, -44 comes to 122, 84. They are painted over the
 * scooter in the order of the list.
 */
const onScooter = (x: number, modules: readonly (readonly [name: string, dx: number, dy: number])[]): string =>
  g(x, 128, parked('scooter', 0.5)) + modules.map(([name, dx, dy]) => thing(name, x + dx, 128 + dy, 46)).join('');
/**
 * Pages 3 and 4 give the trunk the same offset, so it sits at the same place although the scooter
 * stands at 210 on one and 270 on the other. Change both pairs together.
 */
const pages = {
  page1: page(
    '#d9eef2',
    thing('television', 74, 82, 104) +
      leads(158) +
      thing('copper-wire', 220, 60, 46) +
      thing('circuit-board', 278, 96, 46) +
      thing('tiny-bulb', 330, 54, 42) +
      thing('cat', 382, 100, 56),
  ),
  page2: page(
    '#e6e0f4',
    thing('plan-module-trunk', 66, 76, 84) +
      thing('small-motor', 150, 50, 44) +
      thing('spring', 196, 92, 44) +
      thing('gold-nut-and-bolt', 240, 50, 40) +
      leads(286) +
      thing('module-trunk', 356, 78, 96),
  ),
  page3: page(
    '#fbeed3',
    onScooter(210, [
      ['module-fan', 84, -58],
      ['module-trunk', -88, -44],
      ['module-pillow', -40, -96],
    ]),
  ),
  page4: page(
    '#dff0da',
    onScooter(270, [['module-trunk', -88, -44]]) +
      thing('beverage-box', 60, 116, 30) +
      thing('package', 112, 108, 36) +
      line('M138 96Q154 70 172 82', '#ffffff', 4, 'stroke-dasharray="2 9"'),
  ),
  page5: page(
    '#ffe3d6',
    thing('brain', 80, 78, 76) +
      leads(156) +
      thing('plan-module-top', 232, 76, 84) +
      thing('screwdriver', 312, 70, 52, 20) +
      thing('violet-package', 366, 92, 56),
  ),
};

export default {
  shop,
  wide,
  round,
  back,
  front,
  board,
  coil,
  screw,
  axis,
  glow,
  ...pages,
  ...Object.fromEntries(guests.map((name) => [`in-${name}`, guest(name)])),
} satisfies Record<string, Drawing>;
