// Things that the player can build on their land in the country. Foot line y = 0, left edge x = 0; a cell is 80 wide.
import { cast } from '../people/cast';
import { icon } from '../things/emoji';
import { person } from './person';
import { dark, g, light, line, many, oval, path, rect, text } from './svg';

const CELL = 80;
const shade = (width: number): string => oval(width / 2 + 8, -5, width * 0.47, 11, '#3b2a6b', 'opacity=".17"');
/** Draws a roof of slats that gets narrower towards its top. */
const roof = (x: number, y: number, width: number, height: number, color: string, slats = 7): string =>
  path(`M${x} ${y}L${x + width * 0.2} ${y - height}H${x + width * 0.8}L${x + width} ${y}Z`, color) +
  many(slats, (i) => {
    const part = (i + 0.5) / slats;
    return line(`M${x + width * (0.2 + 0.6 * part)} ${y - height + 3}L${x + width * part} ${y - 3}`, dark(color, 0.14), 2.6);
  }) +
  rect(x - 3, y - 4, width + 6, 8, dark(color, 0.28), 4);
const plank = (x: number, y: number, width: number, height: number, color = '#d9a566'): string =>
  rect(x, y, width, height, color, 4) + many(Math.floor(width / 16), (i) => rect(x + 14 + i * 16, y + 2, 2, height - 4, dark(color, 0.2)));

const hen = (x: number, y: number, size: number, bLeft = false): string => g(x, y, icon('chicken', -size / 2, -size, size), 0, bLeft ? 1 : '-1 1');
const coop =
  shade(152) +
  rect(28, -22, 9, 18, '#8a5a3a', 2) +
  rect(112, -22, 9, 18, '#8a5a3a', 2) +
  plank(18, -86, 114, 68) +
  rect(52, -66, 42, 48, '#6b4630', 20) +
  path('M56-20L34 0H50L70-20Z', '#b5793f') +
  many(3, (i) => line(`M${52 - i * 7} ${-14 + i * 6}h15`, '#8a5a3a', 2.4)) +
  roof(6, -82, 138, 46, '#e0603f') +
  hen(76, -20, 40) +
  hen(134, 0, 44, true) +
  icon('hatching-chick', 6, -28, 25);
const shoot = (x: number, y: number): string =>
  line(`M${x} ${y}q-7-14-9-24M${x} ${y}V${y - 31}M${x} ${y}q7-14 10-23`, '#4fa83f', 4.4) + oval(x, y + 1, 5, 4, '#fffbe8');
const onions =
  shade(154) +
  rect(4, -42, 152, 38, '#b5793f', 9) +
  rect(9, -44, 142, 32, '#7b5140', 7) +
  many(6, (i) => shoot(23 + i * 23, -28)) +
  many(5, (i) => shoot(34 + i * 23, -15)) +
  rect(4, -11, 152, 9, '#d99a5b', 4);
const cap = (x: number, y: number, s: number): string =>
  g(
    x,
    y,
    rect(-5, -14, 10, 16, '#fff1d8', 4) +
      path('M-19-11Q-17-31 0-31T19-11Q0-5-19-11Z', '#a8643a') +
      oval(-7, -21, 4, 3, '#d99a6a') +
      oval(6, -17, 3, 2.4, '#d99a6a'),
    0,
    s,
  );
const mushroomLog =
  shade(150) +
  rect(10, -40, 134, 36, '#9a6a4c', 16) +
  rect(10, -40, 134, 11, light('#9a6a4c', 0.25), 8) +
  oval(140, -22, 13, 18, '#e8c08c') +
  oval(140, -22, 8, 12, '#cf9d66') +
  oval(140, -22, 3, 5, '#b5793f') +
  cap(32, -36, 1) +
  cap(64, -39, 1.35) +
  cap(100, -36, 1.1) +
  cap(50, -10, 0.8) +
  cap(84, -8, 0.9);
const end = (x: number, y: number): string =>
  oval(x, y, 14, 14, '#8a5a3a') + oval(x, y, 11.5, 11.5, '#eec48e') + oval(x, y, 7, 7, '#d9a566') + oval(x, y, 3, 3, '#b5793f');
const woodpile =
  shade(152) +
  [0, 1, 2].map((row) => many(5 - row, (i) => end(24 + row * 14 + i * 28, -17 - row * 24))).join('') +
  g(126, -74, line('M0 4L26-36', '#b5743f', 6) + path('M16-46L38-34Q40-22 32-16L12-32Z', '#b9c3d6'));
const lotus = (x: number, y: number, s: number): string =>
  g(
    x,
    y,
    [-52, 52, -26, 26, 0].map((turn) => g(0, 0, path('M0 0Q-12-16 0-34Q12-16 0 0Z', turn === 0 ? '#ffc4d4' : '#ff9fbd'), turn)).join('') +
      oval(0, -7, 6, 4, '#ffe06a'),
    0,
    s,
  );
const lotusPond =
  shade(232) +
  oval(120, -46, 116, 44, '#a9a3b8') +
  oval(120, -50, 116, 44, '#d6d1e0') +
  oval(120, -50, 102, 35, '#63b8dc') +
  oval(112, -56, 84, 24, '#8fd6ee') +
  [
    [58, -46, 23],
    [98, -30, 20],
    [156, -38, 26],
    [186, -60, 19],
    [118, -68, 19],
  ]
    .map(
      ([x = 0, y = 0, q = 0]) =>
        oval(x, y + 2, q, q * 0.42, '#3f8f4c') + oval(x, y, q, q * 0.42, '#63b85a') + path(`M${x} ${y}l${q}-3v7Z`, '#8fd6ee'),
    )
    .join('') +
  lotus(62, -50, 1.1) +
  lotus(160, -42, 1.3) +
  lotus(116, -72, 0.8) +
  icon('frog', 84, -52, 27);
const hive = (x: number, color: string): string =>
  rect(x + 6, -14, 8, 12, '#8a5a3a', 2) +
  rect(x + 44, -14, 8, 12, '#8a5a3a', 2) +
  rect(x, -74, 58, 62, color, 6) +
  rect(x, -74, 58, 9, light(color, 0.4), 4) +
  rect(x, -45, 58, 4, dark(color, 0.18)) +
  rect(x + 16, -28, 26, 7, '#5a3d33', 3) +
  rect(x - 5, -84, 68, 13, '#fff3dc', 5) +
  rect(x - 5, -76, 68, 5, '#d9b98a', 3);
const hives =
  shade(152) +
  hive(14, '#ffc53a') +
  hive(88, '#7cc0e8') +
  icon('honeybee', 64, -116, 25) +
  icon('honeybee', 122, -112, 21) +
  icon('honey-pot', 64, -30, 28);
const toolShed =
  shade(154) +
  plank(14, -104, 128, 100, '#8fbf8a') +
  rect(50, -78, 54, 74, '#6b4630', 4) +
  rect(56, -72, 42, 68, '#4f3527', 3) +
  g(69, -10, rect(-3, -62, 6, 44, '#c98a4a', 3) + rect(-9, -66, 18, 6, '#c98a4a', 3) + path('M-11-20H11V-6Q0 8-11-6Z', '#b9c3d6')) +
  g(87, -10, rect(-2.5, -56, 5, 38, '#c98a4a', 2) + path('M-9-20H9V-7Q0 5-9-7Z', '#d3dbea')) +
  roof(2, -98, 152, 42, '#2f86c4', 8) +
  icon('toolbox', 104, -34, 36) +
  text(77, -108, '借了要还', 17, '#fff6dc');
const brick = (x: number, y: number, c = '#e0704f'): string => rect(x, y, 30, 13, c, 3) + rect(x, y, 30, 4, light(c, 0.35), 2);
const brickTable =
  shade(232) +
  [0, 1, 2]
    .map((row) =>
      many(
        2,
        (i) =>
          brick(22 + i * 32, -17 - row * 15, row % 2 ? '#cf5f43' : '#e0704f') + brick(154 + i * 32, -17 - row * 15, row % 2 ? '#e0704f' : '#cf5f43'),
      ),
    )
    .join('') +
  rect(4, -66, 232, 17, '#b5743f', 6) +
  rect(4, -69, 232, 13, '#e0a869', 6) +
  many(5, (i) => rect(40 + i * 42, -67, 18, 2.4, '#c98a4a', 1)) +
  icon('gloves', 26, -110, 46) +
  brick(98, -82) +
  brick(114, -96, '#cf5f43') +
  brick(130, -82) +
  icon('teapot', 178, -108, 42);
const statue =
  shade(152) +
  rect(18, -34, 122, 30, '#a9a3b8', 5) +
  rect(26, -58, 106, 28, '#c9c4d6', 5) +
  rect(26, -58, 106, 7, '#e6e2ee', 4) +
  rect(44, -49, 70, 16, '#ffc53a', 3) +
  text(79, -36, '打工人', 14, '#7b4a1c') +
  `<g filter="url(#bronze)">${g(79, -56, person({ ...cast.role!, hat: 'helmet', hatColor: '#ffc53a' }, { armF: [150, 20], armB: [20, 30] }, 'happy'), 0, 0.5)}</g>` +
  g(50, -146, brick(-15, -7)) +
  icon('blue-bird', 92, -206, 24);
const BRONZE =
  '<filter id="bronze" x="-20%" y="-20%" width="140%" height="140%"><feColorMatrix values=".42 .42 .12 0 .08 .33 .34 .1 0 .05 .2 .22 .08 0 .03 0 0 0 1 0"/></filter>';

const diningTable =
  shade(152) +
  [8, 122].map((x) => rect(x, -34, 30, 8, '#7cc0e8', 4) + rect(x + 4, -27, 5, 23, '#5b8fb0') + rect(x + 21, -27, 5, 23, '#5b8fb0')).join('') +
  rect(34, -54, 8, 50, '#a8643a', 2) +
  rect(118, -54, 8, 50, '#a8643a', 2) +
  path('M14-58L34-82H126L146-58Z', '#fff6dc') +
  path('M14-58H146V-48q-11 8-22 0-11 8-22 0-11 8-22 0-11 8-22 0-11 8-22 0-11 8-22 0Z', '#e8604a') +
  icon('steaming-bowl', 36, -90, 30) +
  icon('dumpling', 68, -80, 25) +
  icon('pot-of-food', 92, -100, 38);
const swing =
  shade(150) +
  line('M14-4L36-122M58-4L36-122M102-4L124-122M146-4L124-122', '#b5743f', 7) +
  rect(26, -128, 108, 9, '#8a5530', 4) +
  line('M60-122V-42M100-122V-42', '#fff3dc', 3) +
  rect(52, -44, 56, 8, '#e8604a', 4) +
  icon('cat', 65, -76, 32);
const washing =
  shade(230) +
  rect(12, -116, 7, 112, '#b5743f', 3) +
  rect(222, -116, 7, 112, '#b5743f', 3) +
  line('M15-108Q120-88 226-108', '#fff8e0', 3.4) +
  path('M44-102l22 4 22 2-2 44H46Z', '#7cc0e8') +
  path('M44-102l-10 20 10 5M88-96l10 20-10 5', '#7cc0e8') +
  path('M112-95h38l-4 52h-12l-3-30-4 30h-12Z', '#5b72b5') +
  path('M168-98l42-5v52h-42Z', '#ffe06a') +
  [178, 190, 202].map((x) => oval(x, -76, 4, 4, '#fff')).join('') +
  icon('socks', 90, -60, 22);
const scarecrow =
  shade(64) +
  rect(37, -92, 6, 88, '#b5743f', 3) +
  rect(6, -78, 68, 6, '#b5743f', 3) +
  path('M12-84H68L62-66H56V-34H24V-66H18Z', '#e8604a') +
  many(3, (i) => rect(26 + i * 10, -40, 5, 12, '#ffd257', 2)) +
  oval(40, -102, 18, 17, '#ffe6a8') +
  line('M31-106l5 5M36-106l-5 5M44-106l5 5M49-106l-5 5M33-96q7 5 14 0', '#5a3d33', 2.4) +
  path('M12-112Q40-122 68-112L56-116Q52-138 40-138T24-116Z', '#d9a23f') +
  icon('blue-bird', 54, -100, 22);

/** Things by the name of their look: columns, rows, height, drawing. */
export const homestead: Record<string, readonly [columns: number, rows: number, height: number, svg: string]> = {
  coop: [2, 2, 132, coop],
  onions: [2, 1, 62, onions],
  mushroomLog: [2, 1, 86, mushroomLog],
  woodpile: [2, 1, 114, woodpile],
  lotusPond: [3, 2, 108, lotusPond],
  hives: [2, 1, 118, hives],
  toolShed: [2, 2, 146, toolShed],
  brickTable: [3, 2, 112, brickTable],
  statue: [2, 2, 210, BRONZE + statue],
  diningTable: [2, 2, 102, diningTable],
  swing: [2, 1, 130, swing],
  washing: [3, 1, 120, washing],
  scarecrow: [1, 1, 140, scarecrow],
};

interface CottageLook {
  wall: string;
  roof: string;
  trim: string;
  /** Details that other cottages don't have. */
  more?: string;
  top?: 'cap' | 'straw';
}
const looks: Record<string, CottageLook> = {
  red: { wall: '#ffe9c4', roof: '#d9685a', trim: '#a8443c' },
  grey: {
    wall: '#f6f1ea',
    roof: '#7c8299',
    trim: '#565c76',
    more: icon('red-paper-lantern', 152, -112, 28) + icon('red-paper-lantern', 236, -112, 28),
  },
  straw: { wall: '#f0d2a0', roof: '#e2b45a', trim: '#a8723a', top: 'straw', more: icon('sunflower', 256, -44, 40) + icon('sunflower', 272, -34, 32) },
  mushroom: { wall: '#fff6e4', roof: '#e8492f', trim: '#a02f22', top: 'cap', more: icon('hedgehog', 14, -32, 32) },
};
const roofOf = ({ roof: color, trim, top }: CottageLook): string => {
  if (top === 'cap')
    return (
      path('M-14-104Q0-226 160-232T334-104Q160-78-14-104Z', color) +
      path('M-14-104Q160-78 334-104Q330-94 322-92Q160-66-2-92Q-10-94-14-104Z', '#ffe6cf') +
      [
        [70, -154, 24, 18],
        [160, -188, 30, 22],
        [252, -150, 23, 18],
        [112, -122, 14, 9],
        [210, -118, 15, 9],
      ]
        .map(([x = 0, y = 0, w = 0, h = 0]) => oval(x, y, w, h, '#fff6e4'))
        .join('')
    );
  const slats = top === 'straw' ? 22 : 11;
  return (
    path('M-8-104L62-218H258L328-104Z', color) +
    many(slats, (i) => {
      const part = (i + 0.5) / slats;
      return line(`M${62 + 196 * part}-214L${-8 + 336 * part}-108`, dark(color, 0.16), top === 'straw' ? 2.4 : 4);
    }) +
    (top === 'straw' ? path(`M-12-104${many(17, (i) => `L${-2 + i * 20}-${i % 2 ? 106 : 88}`)}L332-104Z`, color) : rect(-12, -112, 344, 15, trim, 6))
  );
};
/** Draws a cottage, four cells wide. The smoke over it is drawn apart, because it moves. */
export const cottage = (name: string): string => {
  const look = looks[name]!;
  return (
    path('M6 5H300L334-24V-104L300-116Z', '#3b2a6b', 'opacity=".17"') +
    rect(20, -112, 280, 112, look.wall) +
    rect(20, -16, 280, 16, light(look.trim, 0.42)) +
    rect(216, -252, 34, 58, '#b9746a', 3) +
    rect(210, -258, 46, 11, '#8f5550', 4) +
    roofOf(look) +
    rect(48, -86, 72, 54, '#fff', 6) +
    rect(54, -80, 60, 42, '#a8d8ee', 3) +
    path('M66-38L88-80H100L78-38Z', '#fff', 'opacity=".4"') +
    rect(81.5, -80, 5, 42, '#fff') +
    rect(42, -36, 84, 13, '#c98a4a', 4) +
    many(5, (i) => oval(54 + i * 15, -39, 10, 8, '#5fb04e') + oval(54 + i * 15, -43, 5.6, 5.6, ['#ff8fa8', '#ffd23f', '#fff'][i % 3]!)) +
    rect(178, -92, 66, 92, look.trim, 8) +
    rect(184, -86, 54, 86, '#c98a4a', 5) +
    [0, 1, 2].map((i) => rect(200 + i * 14, -84, 2, 82, '#b5743f')).join('') +
    oval(230, -40, 5, 5, '#ffe08a') +
    rect(172, -5, 78, 8, '#fff3dc', 3) +
    (look.more ?? '')
  );
};
export const COTTAGE_HEIGHT = 262;
export const cottages: readonly string[] = Object.keys(looks);

const small = (width: number, height: number, svg: string): string => {
  const scale = 30 / Math.max(width + 10, height);
  return g(16 - (width / 2) * scale, 16 + (height * scale) / 2, svg, 0, scale);
};
/** The same things as icons for the bag, on a grid of 32 × 32. */
export const homesteadIcons: Record<string, string> = {
  ...Object.fromEntries(Object.entries(homestead).map(([name, [columns, , height, svg]]) => [`manor-${name}`, small(columns * CELL, height, svg)])),
  ...Object.fromEntries(cottages.map((name) => [`cottage-${name}`, small(4 * CELL, COTTAGE_HEIGHT, cottage(name))])),
};
