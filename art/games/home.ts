import * as city from '../gen/city';
import { dark, g, line, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { furniture } from '../scenes/furniture';
import { coverings, photoOfFour } from '../scenes/homePieces';

/** Draws a piece that hangs on a wall, half as large as in a room seen from the front. */
const hung = (name: string, width: number, height: number, top: number, color = '', scale = 0.5): Drawing =>
  drawn(width, height, g(width / 2, -top * scale, furniture[name]!(color, ''), 0, scale), [0, 0, 11, 0]);

// Floors and wallpapers. Pieces follow each other without a seam. They are nearly white, because each room gives them its own colour.
const ink = '#c9bfd0';
const planks = drawn(
  240,
  80,
  rect(0, 0, 240, 80, '#ffffff') +
    [0, 20, 40, 60]
      .map((y, i) => rect(0, y, 240, 1.6, ink) + rect((i * 74 + 30) % 240, y, 1.6, 20, ink) + rect((i * 74 + 150) % 240, y, 1.6, 20, ink))
      .join(''),
);
const tiles = drawn(40, 40, rect(0, 0, 40, 40, '#ece8f0') + rect(1.4, 1.4, 37.2, 37.2, '#ffffff', 2));
const stripes = drawn(44, 20, rect(0, 0, 44, 20, '#ece8ee') + rect(0, 0, 20, 20, '#ffffff'));
const lawn = drawn(
  160,
  120,
  rect(0, 0, 160, 120, '#8fc86a') +
    [
      [20, 30],
      [88, 18],
      [130, 62],
      [52, 84],
      [104, 106],
    ]
      .map(([x, y]) => line(`M${x} ${y}l-3-6m3 6l1-8m-1 8l5-5`, dark('#8fc86a', 0.16), 2))
      .join('') +
    oval(32, 62, 2, 2, '#ffffff') +
    oval(142, 26, 2, 2, '#ff9fb0'),
);

/** Terrazzo, the floor of landings in old flats. */
const grain = rng(5);
const terrazzo = drawn(
  160,
  160,
  rect(0, 0, 160, 160, '#c9d2c0') +
    Array.from({ length: 120 }, (_, i) =>
      oval(
        5 + grain() * 150,
        5 + grain() * 150,
        1 + grain() * 2.6,
        1 + grain() * 1.6,
        ['#a9b59e', '#e6ebdc', '#b99f8c', '#8fa08c'][i % 4]!,
        'opacity=".7"',
      ),
    ).join('') +
    rect(0, 0, 160, 2, '#b8945a') +
    rect(0, 0, 2, 160, '#b8945a'),
);
/** Scallions that the neighbours grow. */
const scallions = drawn(
  76,
  66,
  oval(42, 60, 36, 6, '#3b2a6b', 'opacity=".18"') +
    Array.from({ length: 9 }, (_, i) =>
      line(`M${12 + i * 6.5} 40q${(i % 3) * 4 - 5}-18 ${(i % 4) * 4 - 6}-${28 + ((i * 5) % 11)}`, i % 2 ? '#5cab4c' : '#48903c', 4),
    ).join('') +
    rect(4, 36, 66, 26, '#ffffff', 4) +
    rect(4, 52, 66, 10, '#e2e4ee', 4) +
    rect(8, 37, 58, 6, '#7a5a44', 3),
);
const slippers = drawn(
  52,
  26,
  oval(14, 15, 12, 7, '#3f7fc0') +
    oval(38, 13, 12, 7, '#3f7fc0') +
    oval(11, 14, 7, 5, dark('#3f7fc0', 0.25)) +
    oval(35, 12, 7, 5, dark('#3f7fc0', 0.25)) +
    line('M17 9q5 5 1 11M41 7q5 5 1 11', '#ffd36b', 4),
);

const steps = drawn(
  84,
  104,
  rect(2, 0, 80, 104, '#5b4468', 4) +
    Array.from(
      { length: 7 },
      (_, i) =>
        rect(6 + i * 3, 88 - i * 13, 72 - i * 6, 13, dark('#d9a672', i * 0.07)) +
        rect(6 + i * 3, 88 - i * 13, 72 - i * 6, 3, dark('#f0cfa0', i * 0.07)),
    ).join('') +
    line('M6 102L28 4M78 102L56 4', '#a8683a', 4),
);
/** A ring on the floor at the exit of a room. */
const ring = drawn(116, 46, oval(58, 23, 58, 23, '#fff3b0', 'opacity=".5"') + oval(58, 23, 46, 17, C.sun) + oval(58, 23, 39, 13, '#ffe9a0'));
const post = drawn(10, 54, rect(0, 0, 10, 54, '#a8683a', 3) + rect(7, 2, 3, 50, dark('#a8683a', 0.2), 1));
const light = drawn(
  240,
  200,
  `<radialGradient id="lamp"><stop offset="0" stop-color="#ffe08a" stop-opacity=".85"/><stop offset=".45" stop-color="#ffc46b" stop-opacity=".34"/><stop offset="1" stop-color="#ff9a6b" stop-opacity="0"/></radialGradient>` +
    oval(120, 100, 120, 100, 'url(#lamp)'),
);
const square = (color: string): Drawing =>
  drawn(40, 40, rect(2, 2, 36, 36, color, 7, 'opacity=".72"') + rect(2, 2, 36, 36, 'none', 7, 'stroke="#fff" stroke-width="2.4"'));

const dust = drawn(56, 34, oval(28, 22, 17, 11, '#fff8ea') + oval(40, 15, 11, 9, '#fff8ea') + oval(17, 17, 9, 7, '#fff8ea'));

/** Draws the view between the curtains of a `window`. */
const behindGlass = (what: string): Drawing =>
  drawn(
    164,
    126,
    g(
      82,
      348,
      `<clipPath id="glass"><path d="M-51-348C-55-300-66-262-82-229V-222H82V-229C66-262 55-300 51-348Z"/></clipPath><g clip-path="url(#glass)">` +
        what +
        '</g>',
    ),
  );
/** Draws the view under a sky that isn't that of a sunny day. */
const pane = (sky: string, what: string): Drawing => behindGlass(rect(-82, -348, 164, 126, sky) + what);
const hills = (color: string): string => oval(-30, -250, 40, 26, color) + oval(40, -244, 56, 30, dark(color, 0.06)) + rect(-82, -240, 164, 18, color);
const drops = rng(11);
const streaks = Array.from({ length: 26 }, () => {
  const [x, y] = [-80 + drops() * 160, -346 + drops() * 112];
  return line(`M${x} ${y}l-4 13`, '#e8f0fa', 2.4, 'opacity=".75"');
}).join('');
const flakes = Array.from({ length: 30 }, () => oval(-80 + drops() * 160, -346 + drops() * 116, 2.6, 2.6, '#ffffff')).join('');
const moon =
  oval(36, -314, 15, 15, '#fff3c4') +
  oval(43, -319, 12, 12, '#3f4a8a') +
  oval(-44, -330, 2.5, 2.5, '#ffffff') +
  oval(-30, -304, 2.5, 2.5, '#ffffff') +
  oval(-12, -334, 2.5, 2.5, '#ffffff') +
  path('M-82-222V-250H-56V-264H-30V-244H0V-258H28V-238H56V-252H82V-222Z', '#2a3060');

/** A folding bed for a person who has no bed of their own. */
const cot = drawn(
  320,
  84,
  oval(166, 78, 150, 6, C.shade, 'opacity=".2"') +
    line('M58 78L92 42M92 78L58 42M228 78L262 42M262 78L228 42', '#8a5a3a', 7) +
    rect(8, 34, 304, 12, '#a8683a', 6) +
    rect(14, 16, 292, 22, '#fffaf0', 11) +
    rect(14, 28, 292, 10, '#8fb4d8', 5) +
    rect(22, 2, 84, 24, '#ffffff', 12),
);

/** Quilts spread on the floor, the pillow at the right. */
const quilts = drawn(
  220,
  108,
  rect(2, 6, 216, 100, C.shade, 18, 'opacity=".2"') +
    rect(2, 2, 216, 98, '#8fb4d8', 18) +
    rect(8, 8, 204, 86, '#fffaf0', 14) +
    line('M52 8V94M96 8V94M20 36H130M20 66H130', '#e4dccf', 3) +
    rect(138, 14, 66, 74, '#ffffff', 18, 'stroke="#e4dccf" stroke-width="3"'),
);

/** A photograph of the sister and 小满, her little brother, with two friends: the dentist, and the woman who folds towel rabbits. */
const sistersPhoto = drawn(
  130,
  98,
  g(
    65,
    112,
    photoOfFour([
      [-19, -30, '#4a2f2a', '#ffffff'],
      [-5, -31, '#5a3326', '#f0563f'],
      [8, -26, '#3f9a5f', '#8fb4d8'],
      [21, -30, '#6b3b2a', '#4fae7a'],
    ]),
    0,
    1.8,
  ),
);

/** A table with a small mirror. */
const mirrorTable = drawn(
  128,
  128,
  oval(64, 120, 60, 7, C.shade, 'opacity=".2"') +
    rect(14, 66, 9, 54, '#8a5a3a', 3) +
    rect(105, 66, 9, 54, '#8a5a3a', 3) +
    rect(4, 56, 120, 14, '#c98f56', 6) +
    rect(4, 56, 120, 5, '#dcab75', 3) +
    line('M94 56L96 40', '#8a5a3a', 5) +
    oval(96, 28, 18, 24, '#e8705a') +
    oval(96, 28, 13, 19, '#cfe6f2') +
    line('M90 36L101 18', '#ffffff', 3),
);
/** A hairpin on a folded handkerchief: a leaf of green glass, with one tooth missing. */
const hairpin = drawn(
  70,
  34,
  path('M3 28L14 12H60L67 28Z', '#ffffff', 'stroke="#d9cfc2" stroke-width="2"') +
    line('M24 20l-2 9M32 20l-1 9M48 20l2 9', '#2f7d4a', 2.5) +
    path('M12 17Q32 -2 60 12Q40 30 12 17Z', '#3fae62') +
    line('M14 17Q36 10 58 12M30 13l4-6M42 11l4-5M32 14l7 6M44 12l5 5', '#c9f2d2', 1.8),
);

/** Draws a shoe from the side, its toes to the left. */
const shoe = (x: number, size: number): string =>
  g(
    x,
    36,
    path('M-13-15C-13-24 9-25 13-19C21-17 24-11 23-3H-13Z', '#fff3dc') + rect(-13, -5, 36, 5, '#c9bfae', 2.5) + oval(-3, -19, 8, 3, '#c9bfae'),
    0,
    `${-size} ${size}`,
  );
/** The shoes of the sister and of 小满 on the floor: a large pair and a small one. */
const shoesOff = drawn(150, 40, oval(75, 35, 72, 4, '#3b2a6b', 'opacity=".18"') + shoe(24, 0.9) + shoe(64, 0.9) + shoe(104, 0.66) + shoe(132, 0.66));

/** Pictures for homes, as `game/home/<name>`. */
export default {
  planks,
  shoesOff,
  sistersPhoto,
  mirrorTable,
  hairpin,
  tiles,
  stripes,
  terrazzo,
  scallions,
  slippers,
  lawn,
  window: hung('window', 114, 86, -376, '#e8705a'),
  paneRain: pane('#9dabc0', oval(-34, -330, 46, 16, '#8795ac') + oval(30, -338, 58, 18, '#8795ac') + hills('#7f9c8e') + streaks),
  paneSnow: pane('#c3cddd', hills('#f4f8ff') + flakes),
  // The bars of a window. They are no darker than its frame.
  paneBars: behindGlass(rect(-4, -348, 8, 126, '#fff6e4') + rect(-82, -290, 164, 7, '#fff6e4')),
  paneDusk: pane(
    '#f2b08a',
    oval(-30, -262, 17, 17, '#fff0b8') + oval(34, -318, 52, 7, '#f7cba4') + oval(-8, -300, 36, 5, '#e8926e') + hills('#8a6a86'),
  ),
  paneNight: pane('#3f4a8a', moon),
  frames: hung('frames', 88, 62, -342, '#e8604a'),
  // A clock without hands. The game draws them for the present hour.
  clock: drawn(
    36,
    36,
    oval(18, 18, 17, 17, '#5b6c9c') +
      oval(18, 18, 13.5, 13.5, '#fffaf0') +
      [0, 90, 180, 270].map((angle) => `<g transform="rotate(${angle} 18 18)">${rect(17, 5.5, 2, 3, '#8a7a86')}</g>`).join(''),
  ),
  // A clock as large as those in the painted rooms.
  wallClock: drawn(
    70,
    70,
    oval(35, 35, 34, 34, '#5b6c9c') +
      oval(35, 35, 27, 27, '#fffaf0') +
      Array.from(
        { length: 12 },
        (_, i) => `<g transform="rotate(${30 * i} 35 35)">${rect(i % 3 ? 34.2 : 33.5, 10, i % 3 ? 1.6 : 3, i % 3 ? 3.5 : 6, '#8a7a86')}</g>`,
      ).join(''),
  ),
  calendar: hung('calendar', 36, 44, -352),
  stairs: steps,
  ring,
  post,
  light,
  cot,
  quilts,
  tree: drawn(130, 170, g(60, 164, city.tree(4), 0, 1.1)),
  bush: drawn(80, 50, g(40, 44, city.bush())),
  lamp: drawn(60, 150, g(30, 146, city.lamp(false)), [0, 0, 13, 0]),
  dust,
  ...Object.fromEntries(Object.entries(coverings).map(([name, [width, height, tile]]) => [name, drawn(width, height, tile)])),
  green: square('#4fc05a'),
  red: square(C.tomato),
} satisfies Record<string, Drawing>;
