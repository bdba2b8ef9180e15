/*
 * Builds the car park, its cars seen from above, the signs and finger marks, and the pictures for
 * an accident and a quarrel. car paints a shared body and lays one entry of loads on it, so models
 * differ by a colour and a load. The ground is laid out in lane units around its middle, and one g
 * call turns these into picture units. Pictures that replace or cover each other rely on matching
 * sizes and centres.
 */
import * as city from '../gen/city';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';

const asphalt = '#8f90ad';

// ——— cars from above, heading upward

const [WIDE, LONG] = [42, 84] as const;
/**
 * Each load is drawn around the centre of the car, with the front toward negative y. The body
 * reaches from -21 to 21 across and from -42 to 42 along, so a load should stay within that; the
 * stripe runs from -41 to 39. A new key is accepted by car without any other change.
 */
const loads = {
  plain: rect(-9, -4, 18, 16, '#a8d8ee', 4) + path('M-5 12L1-4H6L0 12Z', '#ffffff', 'opacity=".5"'),
  taxi: rect(-14, 2, 28, 12, '#fff8e9', 4) + [-9, -3, 3, 9].map((x) => rect(x - 2, 5, 4, 6, '#33304a', 1)).join(''),
  mattress:
    rect(-19, -15, 38, 48, '#f4f1fa', 7) +
    [-6, 7, 20].map((y) => rect(-19, y, 38, 3, '#8fb8e0')).join('') +
    line('M-21-4H21M-21 24H21', '#d99a5b', 3),
  melons:
    rect(-16, 2, 32, 33, '#9a6a4c', 4) +
    [-8, 8]
      .flatMap((x) => [10, 26].map((y) => oval(x, y, 8, 8, '#3f9a4a') + line(`M${x - 5} ${y - 4}q5 4 10 0M${x - 6} ${y + 2}q6 4 12 0`, '#79c25c', 2)))
      .join(''),
  duck:
    oval(0, 14, 14, 17, C.sun) +
    oval(0, -4, 10, 10, '#ffd65c') +
    path('M-5-11Q0-19 5-11Z', '#ff8a2e') +
    oval(-4, -5, 1.6, 1.6, '#33304a') +
    oval(4, -5, 1.6, 1.6, '#33304a'),
  luggage:
    rect(-14, -6, 28, 18, '#c8703a', 3) +
    rect(-12, 14, 15, 18, '#4a86d0', 3) +
    rect(5, 14, 9, 18, '#e8c08a', 3) +
    line('M-16 0H16M-16 22H16', '#5a4a58', 2),
  van: rect(-17, -10, 34, 46, '#ffffff', 5, 'opacity=".25"') + line('M-13 4H13M-13 17H13M-13 30H13', '#3b2a6b', 2, 'opacity=".2"'),
  stripe: rect(-6, -41, 5, 80, '#ffffff') + rect(2, -41, 5, 80, '#ffffff'),
  open:
    rect(-15, -8, 30, 38, '#5a3f48', 7) +
    rect(-11, 6, 10, 12, '#c98d5c', 4) +
    rect(2, 6, 10, 12, '#c98d5c', 4) +
    oval(-6, 4, 8, 8, '#4a2f2a') +
    oval(7, 5, 8, 8, '#e0b050'),
  cake: rect(-13, -2, 26, 26, '#ffffff', 5) + oval(0, 11, 11, 11, '#ffb3c4') + g(-8, 3, emoji('birthday-cake')!, 0, 0.5),
  lids: [-8, 8]
    .flatMap((x) => [2, 18].map((y) => oval(x, y, 9, 9, '#b8c4dc') + oval(x, y, 6, 6, '#dce4f2') + oval(x, y, 2.4, 2.4, '#5b6c9c')))
    .join(''),
  shell: oval(0, 12, 17, 22, '#6b8f5a') + oval(0, 12, 13, 18, '#8fae6a') + line('M0-4V28M-11 4L11 20M11 4L-11 20', '#6b8f5a', 2.5),
} as const;
const car = (color: string, load: keyof typeof loads = 'plain'): Drawing => {
  const [w, h] = [WIDE / 2, LONG / 2];
  // The picture is 12 wider than the body because the mirrors reach x -27 and 27, exactly its 54
  // units. The wheels come first, so the body hides all but their outer three units. The dark body
  // lies under a slightly smaller coloured one and shows as an edge of four units on the right and
  // two at the back. The load goes over the roof and windows but under the lamps and mirrors.
  return drawn(
    WIDE + 12,
    LONG + 4,
    g(
      w + 6,
      h + 2,
      [-1, 1].flatMap((s) => [-24, 24].map((dy) => rect(s * 20 - 4, dy - 8, 8, 16, '#45405f', 3))).join('') +
        rect(-w, -h, WIDE, LONG, dark(color, 0.2), 13) +
        rect(-w, -h, WIDE - 4, LONG - 2, color, 13) +
        rect(-16, -38, 32, 15, light(color, 0.3), 8) +
        path('M-17-20Q0-28 17-20L13-8H-13Z', '#bfe6f2') +
        path('M-11-11L-4-23H3L-5-10Z', '#ffffff', 'opacity=".6"') +
        path('M-13 30H13L16 37Q0 41-16 37Z', '#9fcfe4') +
        rect(-14, -8, 28, 38, light(color, 0.16), 7) +
        loads[load] +
        [-14, 14].map((x) => oval(x, -39, 5, 3.4, '#fff3b0') + rect(x - 5, 38, 10, 4, '#e2483a', 2)).join('') +
        rect(-27, -15, 8, 6, color, 2) +
        rect(19, -15, 8, 6, color, 2),
    ),
  );
};
/**
 * The shape is in the middle of its picture, as the body is in a car's picture. Placed on the same
 * centre it lies right under the car, so any visible offset has to come from the code that places
 * it.
 */
const shadow = drawn(WIDE + 8, LONG + 8, rect(4, 4, WIDE, LONG, C.shade, 14, 'opacity=".24"'));
const blinker = drawn(
  40,
  40,
  oval(20, 20, 20, 20, '#ffb02e', 'opacity=".22"') + oval(20, 20, 13, 13, '#ffb02e', 'opacity=".35"') + oval(20, 20, 6, 6, '#ffd65c'),
);
const reversing = drawn(44, 14, rect(0, 2, 13, 9, '#ffffff', 4) + rect(31, 2, 13, 9, '#ffffff', 4));

// ——— the car park, 1640 × 672; a lane unit is 0.9 picture units

const [WIDTH, HEIGHT, UNIT] = [1640, 672, 0.9] as const;
/**
 * The distance between the centres of neighbouring bays, in lane units. The rows step by the same
 * 72, which row1 repeats as plain numbers.
 */
const LOT = 72;
/**
 * The length of a bay in lane units.
 */
const LOTS = 112;
/**
 * The x of the two lanes that connect the rows, in lane units: 520 * 0.9 puts the right one 468
 * picture units from the middle.
 */
const ENDS = [-520, 520] as const;
/** Draws an arrow on the ground. y counts upward from the middle, as in the game. */
const mark = (x: number, y: number): string =>
  path(`M${x + 26} ${-y - 4}H${x}V${-y - 12}L${x - 18} ${-y}L${x} ${-y + 12}V${-y + 4}H${x + 26}Z`, '#fff4dc', 'opacity=".55"');
/**
 * Draws both side lines of a bay, with y counted upward. Neighbours 72 apart paint their shared
 * line in the same place, and since the colour is opaque the double line does not show.
 */
const bay = (x: number, y: number): string =>
  rect(x - LOT / 2 - 2.5, -y - LOTS / 2, 5, LOTS, '#fff4dc', 2) + rect(x + LOT / 2 - 2.5, -y - LOTS / 2, 5, LOTS, '#fff4dc', 2);
/**
 * The gap between -164 and 164 leaves room for the green island, which reaches from -118 to 118.
 */
const row1 = [-452, -380, -308, -236, -164, 164, 236, 308, 380, 452];
/**
 * Centres thirteen bays on 0, from -432 to 432.
 */
const row2 = Array.from({ length: 13 }, (_, i) => (i - 6) * LOT);
/**
 * Flips y like mark and bay. The extra 10 lowers the baseline so that the character is centred on
 * the lane.
 */
const letters = (x: number, y: number, word: string): string => text(x, -y + 10, word, 30, '#fff4dc');
/**
 * Inside the scaled group, mark, bay and letters flip y themselves, while the bare rectangles
 * count downward: the bays at y -236 lie on the dark rectangle that starts at 176. Trees, bushes
 * and the bench come after the group and use picture units, so the two bushes near 742 and 900
 * have to be moved by hand if the island moves. The specks use remainders instead of random
 * numbers, so they fall in the same places each time.
 */
const ground = drawn(
  WIDTH,
  HEIGHT,
  city.grass(0, 0, WIDTH, 140, 6) +
    city.pavement(0, 126, WIDTH, 56, 'b', 4) +
    rect(0, 181, WIDTH, HEIGHT - 181, asphalt) +
    Array.from({ length: 90 }, (_, i) =>
      rect((i * 173) % 1620, 194 + ((i * 97) % 460), 16 + (i % 3) * 8, 3, i % 2 ? '#999ab6' : '#8586a3', 1.5),
    ).join('') +
    g(
      WIDTH / 2,
      HEIGHT / 2,
      rect(-494, -56, 372, 120, dark(asphalt, 0.06), 6) +
        rect(122, -56, 372, 120, dark(asphalt, 0.06), 6) +
        rect(-474, 176, 948, 122, dark(asphalt, 0.06), 6) +
        rect(-118, -50, 236, 108, '#fff4dc', 20) +
        rect(-111, -43, 222, 94, '#a4d86e', 14) +
        [-330, 40, 400].map((x) => mark(x, 112) + mark(x, -120)).join('') +
        row1.map((x) => bay(x, -4)).join('') +
        row2.map((x) => bay(x, -236)).join('') +
        [112, -120].map((y) => letters(-552, y, '出') + letters(556, y, '进')).join('') +
        // Arrows on the two lanes that connect the rows
        ENDS.map((x) => path(`M${x - 12} -14h24v26h12l-24 24l-24-24h12Z`, '#fff4dc', 'opacity=".28"')).join(''),
      0,
      UNIT,
    ) +
    [180, 420, 560, 1180, 1420].map((x, i) => g(x, 156 + (i % 2) * 4, i % 2 ? city.bush() : city.tree(i + 3), 0, i % 2 ? 1.1 : 0.8)).join('') +
    g(990, 168, city.bench(), 0, 1.5) +
    g(742, 350, city.bush(), 0, 0.8) +
    g(900, 352, city.bush(), 0, 0.8),
);

/** Draws the outline of the space where a waiting car has to park, in the colour of that car's number. */
const tip = (color: string): Drawing =>
  drawn(
    LOT - 8,
    LOTS - 8,
    rect(0, 0, LOT - 8, LOTS - 8, color, 8, 'opacity=".82"') +
      rect(3, 3, LOT - 14, LOTS - 14, 'none', 7, 'stroke="#ffffff" stroke-width="3.500" stroke-dasharray="11 8"'),
  );
/**
 * The export makes each badge from the same colour as the tip with its number, which ties a car to
 * its space.
 */
const badge = (color: string): Drawing =>
  drawn(36, 38, oval(18, 20, 17, 17, C.shade, 'opacity=".3"') + oval(18, 18, 17, 17, '#ffffff') + oval(18, 18, 14, 14, color));
const out = drawn(
  42,
  44,
  oval(21, 23, 20, 20, C.shade, 'opacity=".3"') + oval(21, 20, 20, 20, '#ffffff') + oval(21, 20, 17, 17, C.leaf) + text(21, 28, '出', 21, '#ffffff'),
);

// ——— the mark under the player's finger

const cross = drawn(
  168,
  168,
  oval(84, 84, 82, 82, C.shade, 'opacity=".32"') + oval(84, 84, 80, 80, 'none', 'stroke="#ffffff" stroke-width="3" opacity=".8"'),
);
/**
 * The opacity is set on the group and not on the two shapes. Head and shaft overlap between y 28
 * and 30, and separate opacities would make that strip look denser.
 */
const arrow = (color: string, alpha: number): Drawing =>
  drawn(38, 40, `<g opacity="${alpha}">${path('M2 30H36L19 2Z', color)}${rect(11, 28, 16, 12, color, 3)}</g>`);

// ——— the accident

const accident = drawn(
  140,
  104,
  rect(2, 10, 136, 72, C.shade, 24, 'opacity=".3"') +
    path('M58 76L70 100L84 76Z', C.tomato) +
    rect(2, 4, 136, 72, C.tomato, 24) +
    rect(7, 9, 126, 62, '#fff0ea', 20),
);
const bolt = drawn(24, 44, path('M10 0L22 20H14L19 42L2 20H12L8 4Z', C.sun, `stroke="#ffffff" stroke-width="2"`));
/**
 * Shares one opacity across the group, so the overlapping puffs read as a single cloud.
 */
const steam = drawn(
  90,
  80,
  `<g opacity=".88">${oval(44, 58, 24, 18, '#ffffff')}${oval(24, 42, 18, 16, '#ffffff')}${oval(60, 38, 20, 18, '#ffffff')}${oval(42, 20, 14, 13, '#ffffff')}</g>`,
);
/** The background of a quarrel between two drivers. */
const scene = drawn(
  1640,
  672,
  city.grass(0, 0, 1640, 190, 9) +
    city.pavement(0, 170, 1640, 70, 'c', 7) +
    rect(0, 238, 1640, 434, asphalt) +
    Array.from({ length: 70 }, (_, i) =>
      rect((i * 193) % 1620, 260 + ((i * 83) % 390), 20 + (i % 3) * 8, 3, i % 2 ? '#999ab6' : '#8586a3', 1.5),
    ).join('') +
    [0, 1, 2, 3, 4, 5, 6, 7, 8].map((i) => rect(60 + i * 190, 240, 7, 22, '#fff4dc', 3)).join('') +
    [140, 470, 1130, 1480].map((x, i) => g(x, 196, city.tree(i + 2), 0, 1.1)).join(''),
);

/** The car park, as `game/parking/<name>`. */
export default {
  ground,
  scene,
  shadow,
  blinker,
  reversing,
  out,
  cross,
  arrow: arrow('#ffffff', 0.65),
  arrowOn: arrow(C.sun, 1),
  accident,
  bolt,
  steam,
  carDuck: car('#ff8a2b', 'duck'),
  carMattress: car('#f4f1fa', 'mattress'),
  carMelons: car('#8fd0a0', 'melons'),
  carTaxi: car('#ffc53a', 'taxi'),
  carLuggage: car('#d8533f', 'luggage'),
  carOpen: car('#8a5ac0', 'open'),
  carStripe: car('#3f6fd0', 'stripe'),
  carVan: car('#4fae7a', 'van'),
  carPlain: car('#5a5a78'),
  carCake: car('#ff9fb4', 'cake'),
  carLids: car('#58b8c8', 'lids'),
  carShell: car('#c8d890', 'shell'),
  // Parked cars that never move, because their owners have paid for the month
  still1: car('#b08ad0'),
  still2: car('#f2e2c0', 'van'),
  still3: car('#7a8ab0', 'luggage'),
  still4: car('#e8a04a'),
  ...Object.fromEntries(
    ['#e0952a', '#e8604a', '#2f8fc8', '#3f9a58', '#9a5ac0'].flatMap((color, i) => [
      [`tip${i + 1}`, tip(color)],
      [`badge${i + 1}`, badge(color)],
    ]),
  ),
} as Record<string, Drawing>;
