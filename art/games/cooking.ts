/*
 * Draws the pictures of a cooking game as SVG, put together once when the module loads. The
 * kitchen, counter and pan are written in the coordinates of a 1024 by 576 stage, then shifted so
 * that each picture starts at its own corner; small pictures such as the plate use coordinates of
 * their own. Later strings cover earlier ones, so the order of each sum is the order of its
 * layers. The record at the end gives each picture its name.
 */
import { type Face, type Pose, person } from '../gen/person';
import { dark, g, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { furniture } from '../scenes/furniture';
import { thing } from '../things/thing';

/** Draws a person with the feet at x, y. */
const somebody = (name: string, x: number, y: number, size: number, face: Face, pose: Pose = {}, left = false): string =>
  g(x, y, person(cast[name]!, pose, face), 0, `${left ? -size : size} ${size}`);

// ——— the kitchen, wider than the screen because it moves aside

const [WIDTH, HEIGHT] = [1760, 760] as const;
/**
 * The kitchen is centred on the 1024 by 576 screen, so LEFT is (1024 - 1760) / 2 = -368 and TOP is
 * (576 - 760) / 2 = -92. The picture covers x from -368 to 1392 and y from -92 to 668.
 */
const [LEFT, TOP] = [(1024 - WIDTH) / 2, (576 - HEIGHT) / 2] as const;
const wide = (svg: string): Drawing => drawn(WIDTH, HEIGHT, g(-LEFT, -TOP, svg));
const COUNTER = 312;

const tiles = Array.from({ length: 11 * 29 }, (_, i) => {
  const [row, col] = [Math.floor(i / 29) - 3, (i % 29) - 6];
  const color = (i * 7 + row) % 11 === 0 ? '#cfe4dc' : (i * 5) % 13 === 0 ? '#eef6f0' : '#e8f2ec';
  // Odd rows move half a tile to the left. Math.abs is needed because -3 % 2 is -1 in JavaScript,
  // which would push the odd rows above 0 to the right. An odd row ends at 22 * 62 - 31 + 59 =
  // 1392, exactly the kitchen's right edge, so fewer columns would leave a gap.
  return rect(col * 62 - (Math.abs(row) % 2) * 31, row * 40, 59, 37, color, 4);
}).join('');
const hood =
  path('M384-120H640V0L684 54H340L384 0Z', '#b9c6d8') +
  path('M560-120H640V0L684 54H596L560 0Z', '#a2b1c6') +
  rect(330, 50, 364, 17, '#8a98b8', 7) +
  rect(342, 53, 340, 5, '#dce6f2', 2.5) +
  [430, 512, 594].map((x) => oval(x, 68, 20, 5, '#fff3b0')).join('');
/**
 * The hooks stand at 748, 792, 836 and 880, and the tools reach the same places as 748 + i * 44,
 * so both must change together.
 */
const rack =
  rect(724, 118, 262, 10, '#a87a4a', 4) +
  [748, 792, 836, 880].map((x) => line(`M${x} 128V142`, '#8a98b8', 4)).join('') +
  ['spoon', 'kitchen-knife', 'shallow-pan-of-food', 'fork-and-knife'].map((name, i) => thing(name, 748 + i * 44, 164, 44)).join('') +
  (
    [
      ['jar', 752],
      ['salt', 792],
      ['honey-pot', 836],
      ['clay-teapot', 880],
      ['potted-plant', 940],
    ] as const
  )
    .map(([name, x]) => thing(name, x, 100, 40))
    .join('');
/**
 * x is the left end of the shelf. The calls with -270 and 1060 fill -270 to -20 and 1060 to 1310,
 * both outside the screen's 0 to 1024 until the kitchen moves. The lower part ends at 176 + 136 =
 * 312, on the counter's edge.
 */
const sideboard = (x: number) =>
  rect(x, 96, 250, 10, '#a87a4a', 4) +
  ['teapot', 'bowl-with-spoon', 'jar', 'bento-box'].map((name, i) => thing(name, x + 34 + i * 60, 78, 42)).join('') +
  rect(x + 30, 176, 190, 136, '#d9e6ee', 14) +
  rect(x + 40, 186, 170, 56, '#c5d6e2', 8) +
  rect(x + 40, 250, 170, 62, '#c5d6e2', 8) +
  [214, 276].map((y) => rect(x + 186, y, 8, 22, '#8a98b8', 4)).join('');
/**
 * The opening in stage coordinates, shared with the door's leaf so that the two fit. Its lower
 * edge, 188 + 128 = 316, lies 4 below the counter's upper edge, so no gap shows between them.
 */
const DOOR = { x: 876, y: 188, width: 140, height: 128 } as const;
const doorway =
  rect(DOOR.x - 11, DOOR.y - 10, DOOR.width + 22, 150, '#8a5a3c', 6) +
  rect(DOOR.x, DOOR.y, DOOR.width, DOOR.height, '#ffe2b8') +
  oval(940, 300, 60, 18, '#ffd08a', 'opacity=".6"');
const kitchen = wide(
  rect(LEFT, TOP, WIDTH, HEIGHT, '#dbe9e2') +
    g(0, 0, tiles) +
    g(196, 436, furniture.window!('#ffc53a', ''), 0, 0.92) +
    sideboard(-270) +
    sideboard(1060) +
    rack +
    hood +
    doorway,
);
/** Light of the hood's lamps on the stove. */
const glow = drawn(516, 264, g(-254, -67, path('M350 67H674L770 330H254Z', '#fff6d8', 'opacity=".34"')));

const cupboard = (i: number) =>
  rect(14 + i * 170, 352, 152, 420, '#a8c8d8', 10) + rect(22 + i * 170, 360, 136, 410, '#b8d4e2', 8) + rect(70 + i * 170, 372, 40, 8, '#5b7c9c', 4);
/**
 * Covers the stage from y 312 to 668, a height of -92 + 760 - 312 = 356. The list of cupboards
 * leaves out 2 and 3, because the stove fills x 330 to 694. Cupboard 1 ends at 184 + 152 = 336,
 * and the stove, drawn later, covers the overlap of 6.
 */
const counter = drawn(
  WIDTH,
  TOP + HEIGHT - COUNTER,
  g(
    -LEFT,
    -COUNTER,
    rect(LEFT, COUNTER + 4, WIDTH, 480, dark('#8fb4c8', 0.16)) +
      rect(LEFT, COUNTER, WIDTH, 26, '#dfe9f0') +
      rect(LEFT, COUNTER + 22, WIDTH, 6, C.shade, 0, 'opacity=".16"') +
      [-2, -1, 0, 1, 4, 5, 6, 7].map(cupboard).join('') +
      rect(330, 330, 364, 440, '#5b6c9c', 14) +
      rect(330, 326, 364, 40, '#7f8fb8', 14) +
      rect(346, 372, 332, 400, '#45527c', 10) +
      rect(398, 344, 228, 14, '#33304a', 7) +
      thing('bowl-with-spoon', 150, 314, 52),
  ),
);
/** A note from 宋姐, the owner of the kitchen: wipe the stove after use. */
const note = drawn(
  110,
  84,
  g(
    55,
    42,
    rect(-44, -26, 92, 62, C.shade, 3, 'opacity=".2"') +
      rect(-46, -30, 92, 62, '#fff3a8', 3) +
      oval(0, -26, 5, 5, C.tomato) +
      text(0, -4, '用完擦灶台', 16, C.ink) +
      text(18, 20, '宋姐', 16, C.tomatoDark),
    -4,
  ),
);

// ——— fire and pan

const outer = 'M-18 0C-26-18-10-26-8-46C4-36 4-28 8-22C14-26 14-32 13-38C26-24 26-10 18 0Z';
const inner = 'M-10 0C-14-11-4-16-3-28C4-21 6-14 6-11C10-14 10-17 10-20C17-11 15-5 11 0Z';
/**
 * x and y are the foot of the flame, and it turns about that point, so a lean doesn't lift it. In
 * the blaze the lean is x * 0.13: about -23 degrees at -176 and 23 at 176, away from the middle.
 */
const tongue = (x: number, y: number, size: number, lean = 0): string => g(x, y, path(outer, '#ff7a2b') + path(inner, '#ffd23f'), lean, size);
/** Flames all round the pan; their foot is the lower edge. */
const blaze = drawn(
  430,
  110,
  [-176, 176, -146, 146, -112, 112].map((x, i) => tongue(215 + x, 106 - Math.abs(x) * 0.04, [1.5, 1.35, 2, 1.85, 1.5, 1.6][i]!, x * 0.13)).join('') +
    [-60, -20, 20, 60].map((x) => tongue(215 + x, 108, 0.8)).join(''),
  [10, 4, 10, 4],
);
const flame = drawn(40, 40, tongue(20, 37, 0.74));
/**
 * Has the outline, place and size of the flame above, so one can replace the other without a jump.
 */
const ash = drawn(40, 40, `<g opacity=".28">${g(20, 37, path(outer, '#7a6070'), 0, 0.74)}</g>`);

/** The pan has a back and a front, with the food between them. `x`, `y`: the middle of its opening in both pictures. */
const PAN = { width: 520, height: 190, x: 204, y: 60 } as const;
/**
 * Moves the middle of the opening, 512 | 258 on the stage, to PAN.x | PAN.y. Back and front both
 * pass through here, so they line up when placed at the same spot.
 */
const pan = (svg: string): Drawing => drawn(PAN.width, PAN.height, g(PAN.x - 512, PAN.y - 258, svg), [4, 4, 4, 4]);
const panBack = pan(
  line('M700 250L812 214', '#33304a', 20) +
    line('M742 236L820 211', '#a86a3a', 22) +
    line('M748 230L816 208', '#c98d52', 6) +
    path('M322 258C330 338 420 352 512 352S694 338 702 258Z', '#33304a') +
    oval(512, 258, 194, 44, '#5a5672') +
    oval(512, 260, 184, 38, '#3d3954'),
);
/**
 * Repeats the body's outline from the back, so a change belongs in both. The upper edge dips to
 * 302 in the middle, where the back's oval ends (258 + 44), so only the near wall hides the food.
 */
const panFront = pan(
  path('M322 258C330 338 420 352 512 352S694 338 702 258C696 284 610 302 512 302S328 284 322 258Z', '#33304a') +
    path('M696 268C684 334 640 346 584 350C604 332 612 316 614 296C656 290 686 280 696 268Z', '#28253d') +
    path('M334 284C346 320 384 334 410 340', 'none', 'stroke="#5a5672" stroke-width="6" stroke-linecap="round"') +
    path('M324 266C334 290 420 302 512 302S690 290 700 266', 'none', 'stroke="#5a5672" stroke-width="5"'),
);
const oil = drawn(
  316,
  58,
  oval(158, 31, 156, 26, '#f3c25a') +
    oval(158, 28, 150, 23, '#ffe08a') +
    (
      [
        [40, 24],
        [110, 16],
        [206, 36],
        [268, 22],
        [150, 40],
      ] as const
    )
      .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="4.500" fill="none" stroke="#fff6d8" stroke-width="2.500"/>`)
      .join(''),
);
/**
 * k scales height and thickness. A wisp climbs 26 * k + 24 * k, so the one with 1.2 rises 60, from
 * 68 to 8. The t command mirrors the first bend, which gives the S shape.
 */
const steam = drawn(
  70,
  80,
  (
    [
      [18, 74, 0.9],
      [36, 68, 1.2],
      [54, 76, 0.8],
    ] as const
  )
    .map(([x, y, k]) => line(`M${x} ${y}q${10 * k} ${-13 * k} 0 ${-26 * k}t0 ${-24 * k}`, '#ffffff', 6 * k, 'opacity=".78"'))
    .join(''),
);
const smoke = drawn(
  110,
  90,
  oval(34, 58, 30, 24, '#4a4560', 'opacity=".75"') +
    oval(66, 40, 36, 28, '#5a5672', 'opacity=".7"') +
    oval(84, 64, 22, 17, '#3d3954', 'opacity=".7"'),
);
const drop = drawn(16, 20, path('M8 1C12 9 15 11 15 14A7 6 0 0 1 1 14C1 11 4 9 8 1Z', '#ffc53a') + oval(6, 14, 2, 3, '#fff6d8'));
const plate = drawn(
  190,
  46,
  oval(95, 28, 92, 17, C.shade, 'opacity=".2"') + oval(95, 22, 92, 18, '#dfe6f4') + oval(95, 20, 90, 16, '#ffffff') + oval(95, 21, 62, 10, '#eaf0fa'),
);

// ——— guests at the door

const guest = (name: string, size: number, face: Face): Drawing =>
  drawn(90, 130, somebody(name, 45, 92 + 200 * size, size, face, {}, true), [6, 6, 6, 0]);
/**
 * The panels start at 10 and 74 and are 56 wide, which leaves 10 free at each side and 8 between
 * them.
 */
const leaf = drawn(
  DOOR.width,
  DOOR.height,
  rect(0, 0, DOOR.width, DOOR.height, '#b9743e') +
    [10, 74].map((x) => rect(x, 10, 56, 108, '#a8683a', 5) + rect(x + 5, 15, 46, 98, '#c98d52', 4)).join('') +
    oval(16, 70, 6, 6, '#ffc53a'),
);
const fur = '#ff9f4a';
const cat = drawn(
  100,
  110,
  g(
    40,
    106,
    path('M34-8C62-10 62-46 46-54', 'none', `stroke="${fur}" stroke-width="9" stroke-linecap="round"`) +
      path('M-26 0C-30-34-14-52 6-52S40-30 38 0Z', fur) +
      path('M-16 0C-18-20-8-34 2-34S18-20 18 0Z', '#fff0dc') +
      path('M-32-66L-34-98L-14-84H8L28-98L26-66C26-44-32-44-32-66Z', fur) +
      path('M-29-80L-30-92L-21-85ZM23-80L24-92L15-85Z', '#ffc4b0') +
      [-14, 8].map((x) => oval(x, -66, 5, 7, '#43261f') + oval(x + 1.5, -69, 1.8, 2.2, '#fff')).join('') +
      oval(-3, -57, 9, 6, '#fff0dc') +
      path('M-6-60H0L-3-56Z', '#e8607a') +
      line('M-4-88V-80M-12-86V-80M4-86V-80', '#e07a24', 3),
  ),
  [4, 4, 6, 4],
);

// ——— the track with the beat

const board = drawn(
  392,
  72,
  rect(6, 4, 380, 66, C.shade, 16, 'opacity=".25"') +
    rect(6, 0, 380, 66, '#b98450', 16) +
    rect(6, 0, 380, 60, '#d9a66c', 16) +
    line('M20 18H144M244 12H374M28 48H104M184 50H364', '#c99258', 2.5),
);
const place = (rim: string, face: string): Drawing => drawn(70, 50, rect(0, 0, 70, 50, rim, 13) + rect(3, 3, 64, 44, face, 11));
const done = drawn(24, 24, oval(12, 12, 12, 12, '#fff') + oval(12, 12, 10, 10, C.leaf) + line('M7 12l4 4l7-8', '#fff', 3));
const next = drawn(16, 22, line('M4 4l7 7l-7 7', '#8a5a3c', 4));
/**
 * The marks run from 28 to 28 + 14 * 31.5 + 3 = 472, which leaves 28 free at both ends.
 */
const track = drawn(
  500,
  40,
  rect(0, 0, 500, 40, '#e9d9c0', 14) +
    rect(0, 0, 500, 10, C.shade, 5, 'opacity=".08"') +
    Array.from({ length: 15 }, (_, i) => rect(28 + i * 31.5, 14, 3, 14, '#d8c09a', 1.5)).join(''),
);
/** Draws the part of the temperature scale in which the food cooks well. */
const zone = (color: string): Drawing => drawn(60, 36, rect(0, 0, 60, 36, color, 8) + rect(0, 0, 60, 8, '#fff', 4, 'opacity=".3"'));
const tag = drawn(44, 48, oval(22, 26, 21, 21, C.shade, 'opacity=".25"') + oval(22, 22, 21, 21, '#fff') + oval(22, 22, 18, 18, '#fff0c8'));
/** The thermometer that moves along the scale. It is drawn in the middle of its picture. */
const heat = drawn(44, 96, rect(15, 10, 14, 50, '#fff', 7) + rect(18, 12, 8, 46, C.tomato, 4) + tongue(22, 94, 0.86));

// ——— instructions

const sheet = (scene: string): Drawing =>
  drawn(250, 236, `<clipPath id="page"><rect width="250" height="236" rx="20"/></clipPath><g clip-path="url(#page)">${scene}</g>`);
const ground = rect(0, 0, 250, 236, '#e2eee8') + rect(0, 150, 250, 90, '#b8d4e2') + rect(0, 144, 250, 12, '#dfe9f0');
/**
 * The thermometer stands at the x given as at: 70 is the middle of the green zone, 44 to 96, and
 * 182 that of the yellow one, 156 to 208. The colours repeat those of zone and zoneLater, so
 * change them together.
 */
const bar = (y: number, lit: string, other: string, at: number) =>
  rect(16, y - 8, 218, 62, '#fffaf0', 18) +
  rect(26, y + 6, 198, 34, '#e9d9c0', 12) +
  rect(44, y + 6, 52, 34, '#57b84a', 7) +
  rect(156, y + 6, 52, 34, '#f2b13a', 7) +
  oval(70, y - 8, 21, 21, '#dff2d0') +
  thing(lit, 70, y - 8, 28) +
  oval(182, y - 8, 21, 21, '#fff0c8') +
  thing(other, 182, y - 8, 28) +
  rect(at - 7, y - 2, 14, 46, '#fff', 7) +
  rect(at - 4, y, 8, 42, C.tomato, 4) +
  tongue(at, y + 72, 0.76);
const page1 = sheet(
  ground +
    bar(128, 'egg', 'scallion', 70) +
    thing('egg', 70, 46, 52, -12) +
    line('M70 76V92M62 84L70 93L78 84', C.leaf, 6) +
    text(174, 62, '正好!', 34, C.tomato),
);
/**
 * Three of the five flames burn and two are grey. The thermometer at 128 lies between the zones,
 * which end at 96 and begin at 156, and the arrow with two heads shows that it moves both ways.
 */
const page2 = sheet(
  ground +
    [0, 1, 2, 3, 4]
      .map((i) => (i < 3 ? tongue(45 + i * 40, 62, 0.9) : `<g opacity=".3">${g(45 + i * 40, 62, path(outer, '#7a6070'), 0, 0.9)}</g>`))
      .join('') +
    bar(150, 'hot-dog', 'scallion', 128) +
    line('M60 96H196M186 88L197 96L186 104M70 88L59 96L70 104', '#5b6c9c', 5),
);

/** The kitchen, as `game/cooking/<name>`. */
export default {
  kitchen,
  glow,
  counter,
  blaze,
  flame,
  ash,
  panBack,
  panFront,
  note,
  oil,
  steam,
  smoke,
  drop,
  plate,
  guest1: guest('p15', 0.66, 'wow'),
  guest2: guest('p4', 0.62, 'happy'),
  guest3: guest('NPCBrickWorker1', 0.66, 'happy'),
  guest4: guest('p16', 0.6, 'wow'),
  leaf,
  cat,
  board,
  place: place(C.line, '#fff5df'),
  placeNow: place(C.sun, '#fff3c4'),
  done,
  next,
  track,
  zone: zone('#57b84a'),
  zoneLater: zone('#f2b13a'),
  tag,
  heat,
  page1,
  page2,
} satisfies Record<string, Drawing>;
