/*
 * Builds the SVG pictures of several robot scenes once, when the module loads: opened robots that
 * serve as bags, a block of flats, a washing machine with balls, and backgrounds. Strings of SVG
 * are joined in painting order, so the order of the parts decides what covers what. Faces are
 * pictures apart from the opened bodies, so one body can show different moods. Small pieces go
 * into the default record, and the large backgrounds and bodies into `apart`, grouped by use.
 * Variation, as in the bricks and stars, is calculated from the index, so the pictures come out
 * the same each time.
 */
import { dark, g, light, line, many, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { type RobotMood, type RobotName, robotFace } from '../robots/bodies';

/**
 * Shared by the full backgrounds; the stairs take only the height.
 */
const [WIDE, HIGH] = [1440, 576];
/**
 * Each stripe is 46 wide and they follow at steps of 92, so both colours get equal room. A stripe
 * moves 360 to the right on its way up, which is why the first starts at -340. Twenty are needed
 * because of the lower right corner: the last one stands at 19 * 92 - 340 = 1408 there.
 */
const stripes = (below: string, above: string): string =>
  rect(0, 0, WIDE, HIGH, below) + many(20, (i) => path(`M${i * 92 - 340} ${HIGH}L${i * 92 + 20} 0H${i * 92 + 66}L${i * 92 - 294} ${HIGH}Z`, above));

// ——— the bag: opened robots, all with the same cells

interface Belly {
  /**
   * Colour of the body. The side in shade and the hollow of the belly are darkened from it, so a
   * new robot needs no further tones.
   */
  color: string;
  /**
   * Radius of the corners of the body, which is 380 wide.
   */
  round: number;
  /**
   * Colour of the two feet, which are painted before the body, so that it hides their upper part.
   */
  shoe: string;
  /** Doors and lids of the robot that can open, above the face and beside the body. */
  more: string;
}
/**
 * Only robots listed here get a picture of an opened belly. Coordinates in `more` count from the
 * upper left corner of the body, which `bellyOf` moves 50 right and 30 down; the door of the
 * fridge can therefore reach out to -46 and still lie inside the picture. These parts are painted
 * behind the body, which hides where they join it. The cooker is the exception, chosen by its
 * name: its lid goes over the body, and another robot with such a lid must be added to both tests
 * in `bellyOf`.
 */
const bellies: Partial<Record<RobotName, Belly>> = {
  fridge: {
    color: '#86d3bd',
    round: 46,
    shoe: '#e8705a',
    more:
      path('M14 140L-46 160V498L14 494Z', dark('#86d3bd', 0.3)) +
      path('M10 148L-38 166V488L10 482Z', '#eef8f6') +
      many(3, (i) => oval(-14, 200 + i * 28, 10, 12, '#fff0dc')) +
      rect(-36, 300, 44, 7, '#b9dcd6', 3),
  },
  cooker: {
    color: '#f6e2c8',
    round: 120,
    shoe: '#5b6c9c',
    more:
      path('M6 66C20-40 360-40 374 66Z', '#ef6a5a') +
      path('M40 40C70 0 150-8 190-8Q90 6 60 50Z', '#fff', 'opacity=".4"') +
      rect(0, 60, 380, 16, '#d5dce8', 8),
  },
  speaker: { color: '#5a5288', round: 30, shoe: '#ffc53a', more: line('M90 6V-22H290V6', '#8a94aa', 14) },
  set: {
    color: '#c98a54',
    round: 34,
    shoe: '#4fae7a',
    more: line('M180 4L110-40M200 4L280-36', '#8a94aa', 9) + oval(106, -42, 11, 11, C.tomato) + oval(284, -38, 11, 11, C.tomato),
  },
  till: { color: '#b78ad8', round: 30, shoe: '#9a6a4c', more: rect(110, -30, 160, 40, '#33304a', 10) + rect(120, -22, 140, 24, '#2f6b50', 5) },
};
/** Draws the body of a robot, whose belly serves as a bag: 380 wide, its face 62 below the upper edge, its belly from 130 on. */
const bellyOf = (name: string, { color, round, shoe, more }: Belly): [string, Drawing] => [
  `belly-${name}`,
  drawn(
    480,
    576,
    g(
      50,
      30,
      oval(190, 536, 210, 12, C.shade, 'opacity=".25"') +
        [104, 290].map((x) => path(`M${x - 34} 540C${x - 34} 506 ${x + 18} 504 ${x + 26} 522Q${x + 42} 526 ${x + 42} 540Z`, shoe)).join('') +
        (name === 'cooker' ? '' : more) +
        rect(0, 0, 380, 524, dark(color, 0.26), round) +
        rect(0, 0, 372, 518, color, round) +
        (name === 'cooker' ? more : '') +
        rect(60, 14, 190, 11, '#fff', 5, 'opacity=".45"') +
        rect(14, 126, 350, 372, dark(color, 0.42), 20),
    ),
    [0, 24, 0, 3],
  ),
];
/** Faces by which a robot tells how full it is. */
const faces = (['smile', 'happy', 'full', 'wow', 'unsure'] as RobotMood[]).map((mood): [string, Drawing] => [
  `face-${mood}`,
  drawn(150, 96, g(75, 48, robotFace(mood), 0, 1.5)),
]);

/**
 * The sign on the tile comes last, so that the shine never crosses it. Open and shut tiles share
 * this base and differ in colour and sign only.
 */
const ice = (color: string, more: string): Drawing =>
  drawn(50, 50, rect(0, 0, 50, 50, color, 10) + path('M4 22L22 4H34L4 34Z', '#fff', 'opacity=".45"') + more);

// ——— 小光's back yard, and the corridor behind the ring

const brick = (x: number, y: number, color: string): string => rect(x, y, 56, 22, color, 4);
/**
 * Odd rows of bricks move 30 to the left, half of the step of 60, so that the joints are
 * staggered. Twenty-six bricks span 1560, enough to fill 1440 even in a moved row. A brick gets
 * the darker colour where i + row is divisible by 5, which makes slanting lines of dark bricks:
 * the first in row 0, the fifth in row 1. The lawn and the things on it are painted over the wall.
 */
const yard = drawn(
  WIDE,
  HIGH,
  rect(0, 0, WIDE, 330, '#bfe6f7') +
    [
      [200, 70],
      [640, 46],
      [1120, 84],
    ]
      .map(([x, y]) => oval(x!, y!, 70, 22, '#fff', 'opacity=".8"') + oval(x! + 40, y! - 14, 44, 22, '#fff', 'opacity=".8"'))
      .join('') +
    rect(0, 150, WIDE, 180, '#d98f6c') +
    many(8, (row) => many(26, (i) => brick(i * 60 - (row % 2) * 30, 152 + row * 26 - (row > 6 ? 0 : 0), (i + row) % 5 ? '#e0a07e' : '#d08462'))) +
    rect(0, 140, WIDE, 16, '#b8704e', 4) +
    rect(0, 330, WIDE, 246, '#a9d08a') +
    rect(0, 330, WIDE, 10, '#8dbb70') +
    oval(720, 470, 470, 92, '#c9dfae') +
    oval(720, 470, 400, 74, '#d9ecc0') +
    // A washing machine that its owner hasn't fetched yet
    g(
      150,
      350,
      rect(-44, -110, 88, 108, '#8fb4e8', 12) + oval(0, -52, 30, 30, '#dcecfb') + oval(0, -52, 20, 20, '#5f86c0') + rect(-34, -102, 24, 8, '#fff', 4),
    ) +
    g(
      1290,
      352,
      rect(-56, -70, 112, 68, '#e8c07a', 10) + rect(-44, -60, 66, 46, '#8a7f9c', 8) + oval(40, -50, 6, 6, '#fff') + oval(40, -32, 6, 6, '#fff'),
    ) +
    g(1180, 356, line('M0 0V-120M-26-120H26', '#8a94aa', 9) + oval(0, -126, 20, 10, '#ffe07a')),
);
/**
 * Doors are drawn upwards from their foot at 400, so a door reaches from 100 to 400 and its
 * coloured sign starts at 62. The middle one, with index 1, is darker and has no handle. Lamps
 * hang between the doors, such as at (290 + 720) / 2 = 505, and near the two ends; their light is
 * painted last and falls over the door frames.
 */
const corridor = drawn(
  WIDE,
  HIGH,
  rect(0, 0, WIDE, HIGH, '#453d78') +
    rect(0, 0, WIDE, 60, '#38315f') +
    rect(0, 410, WIDE, 166, '#6f64a8') +
    rect(0, 400, WIDE, 14, '#8f84c4') +
    many(12, (i) => rect(i * 130, 60, 4, 340, '#38315f', 0, 'opacity=".5"')) +
    [290, 720, 1150]
      .map((x, i) =>
        g(
          x,
          400,
          rect(-118, -300, 236, 300, '#2b2550', 10) +
            rect(-106, -288, 212, 288, i === 1 ? '#332c60' : '#57508c', 6) +
            rect(-118, -338, 236, 30, ['#5f9fe8', '#e8492f', '#ffc53a'][i]!, 8) +
            (i === 1 ? '' : rect(70, -150, 14, 30, '#ffc53a', 6)),
        ),
      )
      .join('') +
    [80, 505, 935, 1360]
      .map((x) => path(`M${x - 14} 60L${x - 90} 400H${x + 90}L${x + 14} 60Z`, '#ffe9b0', 'opacity=".08"') + oval(x, 62, 24, 8, '#fff3c4'))
      .join(''),
);

// ——— 筒子楼: an old block of flats

const [ROOM, FLOOR] = [390, 166];
/**
 * One flat, 390 × 166. The pictures `roomShut` and `roomOn` have the same size and can be laid
 * exactly over it, so take sizes from ROOM and FLOOR in all three. The furniture stands at 140,
 * where the wall meets the floor.
 */
const room = drawn(
  ROOM,
  FLOOR,
  rect(0, 0, ROOM, FLOOR, '#f3d9a6', 6) +
    many(9, (i) => rect(8 + i * 44, 0, 20, FLOOR, '#f8e4bc', 0, 'opacity=".7"')) +
    rect(0, FLOOR - 26, ROOM, 26, '#c99a6c') +
    rect(0, FLOOR - 26, ROOM, 5, '#dbb48a') +
    rect(310, 24, 56, 50, '#8fc8e8', 4) +
    line('M338 24V74M310 49H366', '#fff', 4) +
    g(330, 140, rect(-30, -36, 60, 34, '#b5764a', 4) + rect(-24, -30, 48, 11, '#c98a5c', 2)),
);
/**
 * The step of 166 from landing to landing equals FLOOR, the height of a flat, but is written as a
 * number: change both together. Flights start 40 above the picture, so the first landing lies at
 * 162 - 40 = 122. Each of the six steps is 18 shorter than the one above, from 106 down to 16, and
 * so follows the slant of the flight.
 */
const stairs = drawn(
  170,
  HIGH,
  rect(0, 0, 170, HIGH, '#dfe8dc') +
    many(4, (floor) =>
      g(
        0,
        floor * 166 - 40,
        rect(0, 104, 170, 62, '#8dbf9a') +
          rect(0, 102, 170, 4, '#6fa57f') +
          path('M0 0H106L0 86Z', '#b9c4c0') +
          many(6, (i) => rect(0, i * 14, 106 - i * 18, 5, '#98a6a4')) +
          rect(0, 162, 170, 8, '#8a7f9c'),
      ),
    ),
);
/**
 * Stars and roofs are scattered by multiplying the index and taking the remainder, which looks
 * irregular but never changes. Star 7 stands at 1477 % 1440 = 37 across and 469 % 240 = 229 down.
 * The windows subtract the same (i * 47) % 90 as the roof of their house, so the upper pair stays
 * 30 below it: for house 2 the roof is at 330 - 4 = 326 and the windows are at 356. Keep both
 * terms equal.
 */
const night = drawn(
  WIDE,
  HIGH,
  rect(0, 0, WIDE, HIGH, '#5a63a8') +
    rect(0, 300, WIDE, 276, '#6f78bc') +
    many(26, (i) => oval((i * 211) % WIDE, (i * 67) % 240, 2, 2, '#fff')) +
    many(14, (i) =>
      g(
        i * 110,
        0,
        rect(0, 330 - ((i * 47) % 90), 84, 300, '#4a5296') +
          many(4, (k) => rect(14 + (k % 2) * 34, 360 - ((i * 47) % 90) + Math.floor(k / 2) * 40, 12, 16, (i + k) % 3 ? '#ffdf7e' : '#3d4580', 2)),
      ),
    ),
);

// ——— 扭蛋机: a washing machine

const machine = drawn(
  420,
  500,
  oval(210, 486, 200, 14, C.shade, 'opacity=".25"') +
    rect(10, 10, 400, 470, dark('#8fb4e8', 0.26), 40) +
    rect(10, 10, 392, 464, '#8fb4e8', 40) +
    rect(40, 30, 330, 54, '#dcecfb', 14) +
    oval(84, 57, 17, 17, '#ffc53a') +
    line('M84 57L92 48', '#8a5a20', 5) +
    rect(126, 42, 130, 30, '#33304a', 8) +
    oval(210, 240, 168, 160, '#dcecfb') +
    oval(210, 240, 150, 142, '#35507c') +
    rect(120, 424, 180, 40, '#33304a', 12),
);
/**
 * The coloured half follows the pale ball underneath: with control points at -6 the curve peaks at
 * 0.25 * 28 - 0.75 * 6 = 2.5, close to the top of the ball at 2. The face lies on the lower half,
 * where the colour can't cover it.
 */
const ball = (color: string): Drawing =>
  drawn(
    56,
    56,
    oval(28, 30, 27, 26, dark(color, 0.2)) +
      oval(28, 28, 27, 26, '#fff6e4') +
      path('M1 28C1-6 55-6 55 28Z', color) +
      oval(18, 15, 6, 4, '#fff', 'opacity=".8"') +
      oval(20, 36, 2.6, 3, '#3a2a40') +
      oval(36, 36, 2.6, 3, '#3a2a40') +
      line('M25 41Q28 44 31 41', '#3a2a40', 2),
  );

/**
 * The frame of `roomOn` is moved in by 3, half of its line of 6, so that its outer edge meets the
 * edge of the flat and isn't cut off. `roomShut` is slightly transparent and lets a flat below it
 * shine through.
 */
export default {
  room,
  roomShut: drawn(
    ROOM,
    FLOOR,
    rect(0, 0, ROOM, FLOOR, '#3b3468', 6, 'opacity=".82"') +
      rect(170, 34, 74, 106, '#5d558c', 6) +
      oval(232, 92, 4, 4, '#ffc53a') +
      line('M182 146h22M212 146h22', '#ff9fb4', 12),
  ),
  roomOn: drawn(ROOM, FLOOR, rect(3, 3, ROOM - 6, FLOOR - 6, 'none', 6, 'stroke="#ffc53a" stroke-width="6"')),
  ball1: ball('#8fd4f8'),
  ball2: ball('#c9a0e8'),
  ball3: ball('#ffc53a'),
  glass: drawn(
    300,
    284,
    oval(150, 142, 150, 142, '#ffffff', 'opacity=".14"') + path('M40 120C50 60 90 26 140 20C100 46 70 80 62 130Z', '#fff', 'opacity=".4"'),
  ),
  ground: drawn(50, 50, rect(0, 0, 50, 50, '#f7fcfa', 10) + rect(0, 0, 50, 6, '#cfe6e4', 4)),
  iceOpen: ice('#a9dcf0', line('M25 16V34M16 25H34', '#fff', 6)),
  iceShut: ice('#7fb8da', rect(17, 23, 16, 13, '#ffc53a', 3) + line('M20 23V19A5 5 0 0 1 30 19V23', '#fff3c4', 3)),
  ...Object.fromEntries(faces),
  shadow: drawn(
    150,
    200,
    path('M20 200C10 120 20 60 40 40C60 10 100 10 116 44C136 70 140 130 130 200Z', '#1f1a3d', 'opacity=".85"') +
      line('M30 120Q-4 90 14 60M126 120Q156 96 140 60', '#1f1a3d', 14),
  ),
  bulb: drawn(44, 52, oval(22, 22, 19, 19, '#5d558c') + rect(14, 36, 16, 13, '#8a94aa', 4)),
  bulbOn: drawn(
    64,
    64,
    oval(32, 27, 30, 27, '#ffe07a', 'opacity=".35"') +
      oval(32, 27, 19, 19, '#ffd76a') +
      oval(26, 20, 6, 6, '#fff') +
      rect(24, 41, 16, 13, '#8a94aa', 4),
  ),
  bench: drawn(230, 60, oval(115, 30, 112, 26, C.shade, 'opacity=".16"') + oval(115, 26, 108, 24, light('#a9d08a', 0.4))),
} satisfies Record<string, Drawing>;
/**
 * The type of `bellies` allows a robot without an entry, but Object.entries yields only keys that
 * are present, and each of them has a value here; the exclamation mark relies on that.
 */
export const apart = {
  places: {
    night,
    stairs,
    machine,
    kitchen: drawn(WIDE, HIGH, stripes('#ffe9bd', '#fff3d6')),
    yard,
    corridor,
  },
  bellies: Object.fromEntries(Object.entries(bellies).map(([name, belly]) => bellyOf(name, belly!))),
};
