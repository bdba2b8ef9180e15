/*
 * Builds the SVG pictures of a fight between robots once, when the module loads. Small helpers
 * return strings of SVG that are joined in painting order, so a later string covers an earlier
 * one, and `drawn` or `centred` makes a picture of a given size from the result. Heads and name
 * signs are computed from the lists of robots and props, so their keys follow those lists, while
 * the remaining pictures are written out by hand. The hall and the ring, both 1440 wide, stay out
 * of the default record and are exported separately.
 */
import { robotProps } from '#content/goods/robotProps';
import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { type RobotBody, robotBodies, robotFace } from '../robots/bodies';

/** Draws words with a rim, so that they can be read on any background. */
const lettering = (x: number, y: number, words: string, size: number, color: string, rim: string, width = 8): string =>
  text(x, y, words, size, rim, `stroke="${rim}" stroke-width="${width}" stroke-linejoin="round"`) + text(x, y, words, size, color);

// ——— heads of the robots

const head = (name: string, { art, face: [x, y, size] }: RobotBody): Drawing =>
  drawn(
    96,
    96,
    `<clipPath id="head${name}">${oval(48, 48, 47, 47, '#000')}</clipPath><g clip-path="url(#head${name})">` +
      rect(0, 0, 96, 96, '#bfe6f7') +
      g(48 - x * 0.74, 50 + y * 0.74, art + g(x, -y, robotFace('smile'), 0, size), 0, 0.74) +
      '</g>',
  );
/**
 * The shift in `head` cancels the place of the face, which always lands at 48, 50 of the 96 × 96
 * picture: across, 48 - 0.74x + 0.74x = 48. The height of a face is counted upwards from the
 * origin of the body, hence the minus before y. The name of the robot is part of the clip's id,
 * because several heads can stand in one document, where equal ids would clash.
 */
const heads = Object.fromEntries(Object.entries(robotBodies).map(([name, body]) => [`head-${name}`, head(name, body)]));

// ——— names of the props

const inks = ['#fff6e4', '#ffe07a', '#ffb3c6'] as const;
/**
 * Keyed by the icon and not by the name that is drawn, so icons must be unique: of two props with
 * one icon, only the later would keep its sign. Grades count from 1, so grade 1 takes the first of
 * the three inks; a further grade needs a further ink.
 */
const names = Object.fromEntries(
  robotProps.map(({ name, icon, grade }) => {
    // Allows 40 for a character, the size of the letters, and 12 at either end, which leaves room
    // for the half of the 10 wide rim that sticks out. A name of four characters gives 4 * 40 + 24
    // = 184, with its middle at 92. Spreading the string counts code points, so a character stored
    // as a surrogate pair counts once.
    const width = [...name].length * 40 + 24;
    return [`name-${icon}`, drawn(width, 58, lettering(width / 2, 44, name, 40, inks[grade - 1]!, '#3b2a5f', 10))];
  }),
);

// ——— 机甲格斗馆 in the evening, with the ring

const [WIDE, HIGH] = [1440, 576];
/**
 * Signs, ropes and the circles on the floor are all laid out around this line, at 720.
 */
const MIDDLE = WIDE / 2;
/**
 * The board grows with its words and stays centred on the hall. Its shade is the same board 4
 * lower, painted first so that only a lower edge of it shows.
 */
const plank = (y: number, words: string, size: number, color: string, ink: string): string => {
  // Four characters of size 38 give 4 * 38 + 34 = 186, so that board starts at 720 - 93 = 627.
  // This fits full-width characters, which are as wide as they are high; Latin words would leave
  // the board too wide.
  const w = [...words].length * size + 34;
  return g(
    MIDDLE - w / 2,
    y,
    rect(0, 4, w, size + 20, dark(color, 0.4), 9) +
      rect(0, 0, w, size + 20, color, 9) +
      rect(4, 4, w - 8, size + 12, 'none', 6, 'stroke="#fff" stroke-width="2" opacity=".6"') +
      text(w / 2, size + 7, words, size, ink),
  );
};
/**
 * The beam comes first, so that the cord, the shade and the bright opening lie over its upper end.
 * It widens from 32 below the lamp to 240 at a height of 420.
 */
const lamp = (x: number): string =>
  path(`M${x - 16} 62L${x - 120} 420H${x + 120}L${x + 16} 62Z`, '#ffe9b0', 'opacity=".1"') +
  line(`M${x} 0V42`, '#4a4374', 4) +
  path(`M${x - 26} 64C${x - 22} 38 ${x + 22} 38 ${x + 26} 64Z`, '#e8705a') +
  oval(x, 64, 18, 5, '#fff3c4');
/**
 * Eighteen strips at steps of 84 reach past the right edge, and each is only 80 wide, so that the
 * ground shows as a thin joint. The large sign ends at 112 + 58 = 170, where the small one begins;
 * the small one is painted later and covers the shade of the large one there. The lamps come last,
 * so that their beams also tint the wall and the signs.
 */
const hall = drawn(
  WIDE,
  HIGH,
  rect(0, 0, WIDE, HIGH, '#3a3468') +
    many(18, (i) => rect(i * 84, 0, 80, 330, i % 2 ? '#443d78' : '#403a72')) +
    rect(0, 250, WIDE, 130, '#352f60') +
    rect(0, 380, WIDE, 196, '#2c2752') +
    plank(112, '钢铁无情', 38, '#e8492f', '#fff') +
    plank(170, '儿童半价', 18, '#ffc53a', '#5c3510') +
    [120, 358, 1082, 1320].map(lamp).join(''),
);

/**
 * Height of the picture of the ring; the floor fills what is left of it below 112.
 */
const ROPES = 270;
/**
 * The control point of the curve lies 12 below the ends, and a quadratic curve goes half of that
 * way, so a rope sags by 6 in the middle. The lighter line is thinner and 2 higher, which leaves
 * the dark one visible as a shaded lower edge.
 */
const rope = (y: number, color: string): string =>
  line(`M0 ${y}Q${MIDDLE} ${y + 12} ${WIDE} ${y}`, dark(color, 0.3), 11) + line(`M0 ${y - 2}Q${MIDDLE} ${y + 10} ${WIDE} ${y - 2}`, color, 8);
/**
 * Posts are painted before the ropes, which therefore run across them, and before the floor, which
 * starts at 112 and hides the foot that ends at 122. The two posts stand 482 to either side of the
 * middle.
 */
const post = (x: number): string =>
  rect(x - 11, 0, 22, 122, '#8a94aa', 8) +
  rect(x - 11, 0, 14, 122, '#c4cede', 7) +
  rect(x - 17, 12, 34, 92, '#b93422', 10) +
  rect(x - 17, 10, 30, 90, '#e8492f', 10);
/** The ropes and the floor of the ring, in front of the audience. */
const ring = drawn(
  WIDE,
  ROPES,
  post(238) +
    post(1202) +
    rope(34, '#f4ecff') +
    rope(66, '#e8492f') +
    rope(98, '#5f9fe8') +
    rect(0, 112, WIDE, ROPES - 112, '#dcd0ee') +
    rect(0, 112, WIDE, 12, '#c3b4de') +
    oval(MIDDLE, 194, 230, 50, '#cfc0e6') +
    oval(MIDDLE, 194, 198, 40, '#dcd0ee') +
    rect(0, 246, WIDE, 24, '#5a4f90') +
    rect(0, 246, WIDE, 5, '#7a6fb4'),
);

// ——— things and effects in the ring

const bed = drawn(
  240,
  130,
  oval(122, 122, 116, 8, C.shade, 'opacity=".22"') +
    rect(4, 18, 18, 104, dark('#b5764a', 0.26), 7) +
    rect(2, 16, 18, 103, '#b5764a', 7) +
    rect(222, 56, 14, 64, dark('#b5764a', 0.2), 6) +
    rect(12, 86, 218, 20, '#b5764a', 5) +
    rect(12, 102, 218, 5, dark('#b5764a', 0.3), 3) +
    rect(16, 70, 210, 22, '#fffaf0', 9) +
    path('M20 72C14 40 42 30 62 36C82 44 82 70 72 76C54 82 28 82 20 72Z', '#fff'),
);
/** The quilt, which covers a sleeper up to the chin. */
const quilt = drawn(
  160,
  96,
  path('M8 90C0 54 12 22 34 8C66 6 92 34 146 42C154 58 154 74 150 90Z', dark('#ef7f8e', 0.16)) +
    path('M8 86C0 52 12 20 34 6C66 4 92 32 144 40C152 56 152 72 148 86Z', '#ef7f8e') +
    path('M8 86C0 52 12 20 34 6C42 5 50 7 56 10C38 26 32 60 38 86Z', '#fff3e0') +
    [
      [70, 40],
      [96, 62],
      [62, 72],
      [124, 58],
      [120, 78],
    ]
      .map(([x, y]) => g(x!, y!, path('M0-7C2-2 7-2 7 0C7 2 2 2 0 7C-2 2-7 2-7 0C-7-2-2-2 0-7Z', '#ffd1d6')))
      .join(''),
);
const parcel = drawn(
  76,
  70,
  rect(4, 10, 68, 56, dark('#d9a566', 0.24), 6) +
    rect(4, 8, 68, 54, '#d9a566', 6) +
    rect(30, 8, 16, 54, light('#d9a566', 0.5)) +
    rect(10, 40, 18, 14, '#fff', 2) +
    line('M13 45h12M13 49h8', '#b8a8b8', 2),
);
/**
 * Each cloud paints its own shade just before itself, so a later cloud also covers the shade of an
 * earlier one. The largest comes last, in the middle, as a ground for the word.
 */
const dust = centred(
  220,
  190,
  [
    [-60, 30, 44],
    [54, 34, 46],
    [-30, -30, 50],
    [40, -34, 44],
    [0, 10, 58],
  ]
    .map(([x, y, r]) => oval(x!, y! + 4, r!, r! * 0.9, '#cdbfe0') + oval(x!, y!, r!, r! * 0.9, '#f6f0ff'))
    .join('') + lettering(0, 14, '哐当', 40, '#ffd76a', '#3b2a5f', 9),
);
/**
 * Steps are 30 degrees, so i from 0 to 11 makes a full circle. Since y grows downwards, i = 0
 * points right and i = 3 points down. The ray leaves the inside free up to `from`.
 */
const ray = (i: number, from: number, to: number): string => {
  const [c, s] = [Math.cos((i * Math.PI) / 6), Math.sin((i * Math.PI) / 6)];
  return line(`M${c * from} ${s * from}L${c * to} ${s * to}`, '#fff3b0', 6);
};
/**
 * Lies flat around the origin. Each colour is used again for the matching arrows of `rising`, so
 * the back and front pictures of one effect should change colour together.
 */
const glow = (color: string): Drawing =>
  centred(150, 60, oval(0, 0, 70, 20, color, 'opacity=".35"') + oval(0, 0, 58, 15, 'none', `stroke="${color}" stroke-width="5" opacity=".9"`));
/** Draws arrows beside a robot whose strength or another value rises or falls. */
const rising = (color: string, up: boolean): Drawing =>
  centred(
    150,
    300,
    g(
      56,
      -104,
      [0, 14]
        .map(
          (y) =>
            line(up ? `M-9 ${y + 5}L0 ${y - 5}L9 ${y + 5}` : `M-9 ${y - 5}L0 ${y + 5}L9 ${y - 5}`, '#3b2a5f', 9) +
            line(up ? `M-9 ${y + 5}L0 ${y - 5}L9 ${y + 5}` : `M-9 ${y - 5}L0 ${y + 5}L9 ${y - 5}`, color, 5),
        )
        .join(''),
    ),
  );

/** Draws the underside of a bottle cap with a result on it, such as one more. */
const lid = (words: string, color: string, size: number): Drawing =>
  centred(
    230,
    230,
    many(12, (i) => ray(i, 74, 100 + (i % 2) * 10)) +
      oval(0, 4, 70, 70, dark(color, 0.3)) +
      many(20, (i) => g(0, 0, rect(-7, -74, 14, 12, color, 4), i * 18)) +
      oval(0, 0, 68, 68, color) +
      oval(0, 0, 56, 56, '#fffaf0') +
      text(0, size * 0.36, words, size, '#4a3357'),
  );

/**
 * The prefixes `head-` and `name-` keep the computed keys apart from the fixed ones; otherwise a
 * later key would silently replace an equal earlier one. The sizes on the lids suit the number of
 * characters: 4 * 25 = 100 and 3 * 33 = 99 both fit into the pale disc, which is 112 across. A
 * longer result needs a smaller size.
 */
export default {
  cell: drawn(36, 36, rect(0, 0, 36, 36, '#ffffff', 10)),
  headBack: drawn(82, 82, oval(41, 43, 39, 39, '#4a3357', 'opacity=".25"') + oval(41, 40, 40, 40, '#fff')),
  doorMat: centred(
    190,
    44,
    oval(0, 2, 92, 18, '#a8784a') + oval(0, 0, 92, 18, '#c99a6c') + oval(0, 0, 76, 13, 'none', 'stroke="#a8784a" stroke-width="3"'),
  ),
  used: drawn(36, 36, line('M11 25L25 11', '#fff', 4)),
  lidThanks: lid('谢谢惠顾', '#9aa6c0', 25),
  lidAgain: lid('再来一瓶', '#5fb8ee', 25),
  lidFirst: lid('一等奖', '#ffc53a', 33),
  ...heads,
  ...names,
  bed,
  quilt,
  parcel,
  dust,
  burst: centred(
    120,
    120,
    many(12, (i) => ray(i, 24 + (i % 2) * 8, 54)) + path('M0-26C4-6 6-4 26 0C6 4 4 6 0 26C-4 6-6 4-26 0C-6-4-4-6 0-26Z', '#ffd76a'),
  ),
  dodge: centred(90, 62, lettering(0, 14, '躲开', 34, '#bdf0ff', '#3b2a5f', 8)),
  armour: centred(
    150,
    150,
    oval(0, 0, 62, 66, '#ffd76a', 'opacity=".3"') +
      oval(0, 0, 62, 66, 'none', 'stroke="#ffc53a" stroke-width="7"') +
      lettering(0, 12, '硬', 40, '#fff6e4', '#3b2a5f', 8),
  ),
  money: centred(
    150,
    190,
    [
      [-56, 60],
      [50, 64],
      [-40, 10],
      [58, 0],
      [-54, -50],
      [36, -64],
    ]
      .map(([x, y]) => g(x!, y!, oval(0, 2, 13, 13, '#c8842a') + oval(0, 0, 13, 13, '#ffd76a') + rect(-4, -4, 8, 8, '#c8842a', 1)))
      .join(''),
  ),
  buffBack: glow('#8ee06a'),
  debuffBack: glow('#b58af0'),
  buffFront: rising('#8ee06a', true),
  debuffFront: rising('#b58af0', false),
} satisfies Record<string, Drawing>;
/** The wall of the hall, and the ring in front of the audience. They have a sheet of their own. */
export const apart = { hall: { hall, ring } };
