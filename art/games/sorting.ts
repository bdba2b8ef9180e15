import { lesson } from '../gen/lesson';
import { type Face, person } from '../gen/person';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { type Parcel, parcel, parcelCart, parcels } from '../things/parcels';

/** `LANES`: y of the three belts on a screen of 1024 × 576, from above. `COLORS`: the colour of each. */
const LANES = [160, 284, 408] as const;
const COLORS = ['#2f9e8f', '#e8862b', '#8a5ac0'] as const;
const steel = '#6a76a8';

const glow = (id: string, x: number, y: number, rx: number, ry: number, color: string, strength: number): string =>
  `<radialGradient id="${id}"><stop offset="0" stop-color="${color}" stop-opacity="${strength}"/><stop offset=".45" stop-color="${color}" stop-opacity="${strength * 0.42}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
  oval(x, y, rx, ry, `url(#${id})`);

// ——— the hall, 1640 × 900 so that it fills every screen

const [WIDTH, HEIGHT] = [1640, 900];
const FLOOR = 462;

const belt = (y: number, color: string): string =>
  rect(62, y - 34, 900, 84, C.shade, 14, 'opacity=".2"') +
  rect(62, y - 40, 900, 82, dark(steel, 0.25), 12) +
  rect(62, y - 40, 900, 10, light(steel, 0.35), 5) +
  rect(62, y + 26, 900, 12, steel, 5) +
  rect(62, y - 30, 900, 56, '#474366') +
  Array.from({ length: 26 }, (_, i) => rect(70 + i * 35, y - 30, 3, 56, '#3b375a')).join('') +
  [250, 512, 774].map((x) => rect(x - 5, y + 38, 10, 12, dark(steel, 0.3))).join('') +
  rect(62, y - 40, 900, 4, color);

const pile = (x: number, kinds: readonly Parcel[]): string =>
  kinds.map((kind, i) => parcel(kind, x + (i % 2) * 44, 524 - Math.floor(i / 2) * 38, 1.1, (i % 3) * 3 - 3)).join('');

const hall = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#ffe2b4') +
    g(
      (WIDTH - 1024) / 2,
      (HEIGHT - 576) / 2,
      Array.from({ length: 22 }, (_, i) => rect(i * 78 - 312, -170, 38, 170 + FLOOR, '#ffeac6')).join('') +
        rect(-310, 86, WIDTH, 8, '#e8b878') +
        [-60, 180, 420, 660, 880, 1100]
          .map((x, i) => rect(x - 62, 58, 124, 9, '#fffbe0', 4) + glow(`lamp${i}`, x, 68, 130, 60, '#fffbe0', 0.6))
          .join('') +
        rect(-310, FLOOR, WIDTH, 300, '#d9b48a') +
        rect(-310, FLOOR, WIDTH, 9, C.shade, 0, 'opacity=".16"') +
        Array.from({ length: 38 }, (_, i) => path(`M${i * 44 - 316} 486l11-11h20l-11 11Z`, '#ffc53a')).join('') +
        [40, 330, 700, 930].map((x, i) => oval(x, 540 + (i % 2) * 14, 60, 6, C.shade, 'opacity=".1"')).join('') +
        LANES.map((y, i) => belt(y, COLORS[i]!)).join('') +
        // More parcels beyond the doors
        pile(-96, ['carton', 'blue', 'red', 'carton', 'small', 'cool']) +
        pile(1072, ['red', 'carton', 'carton', 'bag', 'blue', 'small']) +
        parcelCart(850, 560),
    ),
);

// ——— doors with their waiting customers

const keepers = ['DeliveryPerson', 'p13', 'p21', 'p6', 'NPCRecycleWife', 'MoverChief'] as const;
const faces = { Smile: 'smile', Happy: 'happy', Angry: 'angry' } as const;
/** Draws a door. The upper edge of its frame is 52 above the belt; the sign on top stands out. */
const door = (exit: number, face: Face): Drawing => {
  const color = COLORS[exit % 3]!;
  const left = exit >= 3;
  return drawn(
    104,
    100,
    rect(0, 8, 104, 96, C.shade, 14, 'opacity=".25"') +
      rect(0, 2, 104, 98, dark(color, 0.34), 14) +
      rect(0, 0, 104, 94, color, 14) +
      '<clipPath id="window"><rect x="9" y="8" width="86" height="78" rx="9"/></clipPath><g clip-path="url(#window)">' +
      rect(9, 8, 86, 78, '#ffd99a') +
      oval(52, 36, 54, 40, '#fff3d0') +
      g(left ? 55 : 49, 146, person(cast[keepers[exit]!]!, { armF: [96, 10], armB: [100, 6] }, face), 0, left ? '-0.54 0.54' : '0.54 0.54') +
      '</g>' +
      oval(52, 0, 22, 18, '#fff') +
      oval(52, -1, 19, 15.5, dark(color, 0.12)),
    [2, 22, 2, 8],
  );
};
const doors = Object.fromEntries(
  keepers.flatMap((_, exit) => Object.entries(faces).map(([name, face]) => [`door${exit + 1}${name}`, door(exit, face)])),
);
const signal = drawn(38, 31, glow('alarm', 19, 15.5, 56, 46, '#ff7a4a', 0.95) + oval(19, 15.5, 19, 15.5, '#ff5a3a'), [40, 34, 40, 34]);

// ——— tracks: a bend, a straight piece, and another bend

const BEND = 104;
/** Widths and colours of the layers of a track, the widest first: rim, rail, bed. */
const layers = [
  [72, '#fff3dc'],
  [64, '#c8741a'],
  [52, '#ffb52e'],
] as const;
const slat = (x: number, y: number, turn: number): string => g(x, y, line('M0-23V23', '#e8941e', 3), turn);
/** Draws a bend of a track. Its end on the belt is round. The other end reaches a little into the next piece, so that no seam shows. */
function bend(side: -1 | 1, up: -1 | 1): Drawing {
  const way = `M${side * 52} 0Q0 0 0 ${up * 52}V${up * 53}`;
  const at = (t: number): [number, number] => [side * 52 * (1 - t) ** 2, up * 52 * t ** 2];
  const slats = [0.1, 0.34, 0.6, 0.86].map((t) => slat(...at(t), (Math.atan2(up * t, -side * (1 - t)) * 180) / Math.PI)).join('');
  const bands = layers.map(
    ([width, color]) => oval(side * 52, 0, width / 2, width / 2, color) + `<path d="${way}" fill="none" stroke="${color}" stroke-width="${width}"/>`,
  );
  return drawn(BEND, BEND, g(52, 52, bands.join('') + slats + slat(side * 66, 0, 0)), [side < 0 ? 38 : 0, 1, side > 0 ? 38 : 0, 1]);
}
/** Draws the straight way between two bends: to the next belt, or to the one after it. */
const straight = (height: number): Drawing =>
  drawn(
    BEND,
    height,
    layers.map(([width, color]) => rect(52 - width / 2, 0, width, height, color)).join('') +
      Array.from({ length: Math.round(height / 18) }, (_, i) => line(`M29 ${10 + i * 18}H75`, '#e8941e', 3)).join(''),
  );
const between = LANES[1] - LANES[0];
/** Pieces of a track. A name says to which side the bend leads from the belt. */
const track = {
  trackRightTop: bend(-1, -1),
  trackRightBottom: bend(-1, 1),
  trackLeftTop: bend(1, -1),
  trackLeftBottom: bend(1, 1),
  trackVertical1: straight(between - BEND),
  trackVertical2: straight(2 * between - BEND),
};
/** An arrow to the right and down. The game mirrors it for the other directions. */
const arrow = drawn(
  40,
  40,
  line('M5 13H18Q27 13 27 22V26', '#fff', 13) +
    path('M13 23H41L27 39Z', '#fff') +
    line('M5 13H18Q27 13 27 24', '#8a4a10', 6.5) +
    path('M18.500 26H35.500L27 36Z', '#8a4a10'),
);

/** Draws the tag over the first parcel of a train, for the number of the door to which the train has to go. */
const tag = (color: string): Drawing =>
  drawn(
    44,
    46,
    g(22, 28, oval(2, 4, 20, 20, C.shade, 'opacity=".3"') + path('M0 18L-12 6A21 21 0 1 1 12 6Z', '#fff') + oval(0, -10, 17, 17, color)),
    [2, 4, 4, 6],
  );

// ——— parcels, whole and damaged

const patch = (x: number, y: number, turn: number): string => g(x, y, rect(-13, -4.5, 26, 9, '#f4c79e', 4.5) + rect(-4, -4.5, 8, 9, '#e8ae80'), turn);
const feather = (x: number, y: number, turn: number): string =>
  g(x, y, path('M0-9C6-5 6 5 0 10C-6 5-6-5 0-9Z', '#fff') + line('M0-6V12', '#d5e2f1', 1.4), turn);
const crack = line('M6-19l8 9l-6 8l9 10', '#e8492f', 3.5);
const harm: Partial<Record<Parcel, string>> = { quilt: feather(-20, -18, 30) + feather(18, -20, -40) + patch(2, 0, -24) };

const kinds = ['melon', 'vase', 'quilt', 'fish', 'guitar', 'cool', 'pan', 'lamp', 'bag', 'carton'] as const;
const goods = Object.fromEntries(
  kinds.flatMap((kind) => [
    [kind, drawn(58, 50, g(29, 25, oval(3, 19, 23, 7, C.shade, 'opacity=".35"') + parcel(kind, 0, -3, 1.16)), [2, 4, 2, 4])],
    [`${kind}Broken`, drawn(58, 50, g(29, 25, g(0, -3, parcels[kind] + (harm[kind] ?? crack + patch(-5, 2, 32)), 8, 1.16)), [8, 10, 8, 6])],
  ]),
);

/** The crate for lost parcels, for which the player had to pay. */
const crate = drawn(
  180,
  44,
  rect(1, 4, 178, 40, '#a8683a', 6) + rect(1, 4, 178, 8, '#d9a06a', 4) + text(90, 34, '赔过的', 21, '#fff3dc'),
  [0, 0, 0, 0],
);

// ——— the player as a marshal

const marshal = (player: 'role' | 'role2'): Drawing =>
  drawn(
    180,
    226,
    g(
      90,
      222,
      person({ ...cast[player], hat: 'cap', hatColor: '#f0563f', wears: ['headset'] }, { armF: [-128, -10], armB: [122, 10], head: -4 }, 'happy'),
      0,
      0.8,
    ),
  );
const paddle = drawn(
  26,
  84,
  g(
    13,
    64,
    glow('shine', 0, -30, 40, 44, '#ff8a5a', 0.7) +
      rect(-5, -10, 10, 26, '#33304a', 4) +
      rect(-8, -58, 16, 50, '#ff5a3a', 8) +
      rect(-4, -54, 5, 38, '#ffc0a8', 2.5),
  ),
  [30, 14, 30, 0],
);

// ——— the job explained in three pictures

/** Draws a whole track between two belts. It leans as in the game, so each piece is sheared towards the other end, and widened as much. */
function leaning(ax: number, ay: number, bx: number, by: number): string {
  const [dx, dy] = [bx - ax, by - ay];
  const wide = Math.hypot(dx, dy) / dy;
  const piece = (x: number, y: number, { svg, height }: Drawing): string =>
    `<g transform="translate(${x} ${y}) matrix(${wide} 0 ${dx / dy} 1 0 0) translate(-52 ${-height / 2})">${svg}</g>`;
  return piece((ax + bx) / 2, (ay + by) / 2, straight(dy - BEND + 2)) + piece(ax, ay, track.trackRightBottom) + piece(bx, by, track.trackLeftTop);
}
const lane = (y: number, color: string): string =>
  rect(-10, y - 34, 260, 68, '#474366') + rect(-10, y - 38, 260, 5, color) + rect(-10, y + 33, 260, 7, steel);
const numbered = (x: number, y: number, n: 1 | 2 | 3): string => g(x - 22, y - 66, tag(COLORS[n - 1]!).svg) + text(x, y - 41, String(n), 22, '#fff');
const train = (kind: Parcel, x: number, y: number, back = false): string =>
  [2, 1, 0].map((i) => parcel(kind, x - i * 50 * (back ? -1 : 1), y, 1, 0, back)).join('');
const indoors = rect(0, 0, 240, 300, '#ffe2b4');
const lookAt =
  lane(96, COLORS[0]) +
  lane(196, COLORS[2]) +
  train('melon', 150, 96) +
  numbered(150, 92, 3) +
  g(172, 146, door(2, 'happy').svg, 0, 0.72) +
  text(209, 151, '3', 17, '#fff');
const lay =
  lane(90, COLORS[0]) +
  lane(206, COLORS[2]) +
  g(0, 0, leaning(70, 90, 166, 206)) +
  parcel('melon', 82, 98, 1, 30) +
  parcel('melon', 120, 148, 1, 52) +
  parcel('melon', 40, 90) +
  numbered(120, 148, 3);
const crash =
  lane(146, COLORS[1]) +
  train('vase', 98, 146) +
  train('quilt', 146, 146, true) +
  path('M122 76l9 22l22-12l-8 24l24 6l-22 12l12 22l-24-6l-6 24l-14-20l-20 14l2-24l-24-2l20-14l-14-20l24 4Z', '#ffd23f') +
  feather(84, 92, 30) +
  feather(178, 84, -30) +
  feather(152, 66, 10);
const explain = drawn(
  752,
  300,
  lesson(1, '头上几号, 进几号门', indoors + lookAt) +
    lesson(2, '手指一划, 铺条弯道', indoors + lay) +
    lesson(3, '撞上要赔, 点一下停', indoors + crash),
);

/** The sorting hall, as `game/sorting/<name>`. */
export default {
  hall,
  ...doors,
  signal,
  ...track,
  arrow,
  tag1: tag(COLORS[0]),
  tag2: tag(COLORS[1]),
  tag3: tag(COLORS[2]),
  ...goods,
  crate,
  marshal: marshal('role'),
  marshal2: marshal('role2'),
  paddle,
  explain,
} satisfies Record<string, Drawing>;
