/*
 * Builds the pictures for scenes at a dinner table as SVG strings, once, when the module loads.
 * Small helpers return fragments of SVG, and larger drawings join these in painting order, so
 * whatever comes later in a sum covers what came before. `drawn` then turns a joined string into a
 * picture with a width and a height. There are three settings, a room with a window, a room with
 * lanterns and a market at night, and beside them the table tops, the things that stand on them
 * and the food. Constants are evaluated from top to bottom, so a fragment has to be declared above
 * the drawing that uses it.
 */
import * as city from '../gen/city';
import { dark, g, light, line, many, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { who } from '../people/closeUp';
import { type Drawing, drawn } from '../picture';
import { icon } from '../things/emoji';

/**
 * Size shared by the three backgrounds. Stripes, floor panels and lamps repeat a fixed number of
 * times with a fixed step, chosen to fill 1440, so a larger WIDTH needs larger counts too. The 15
 * lamps of `market`, for example, end at x = 50 + 14 * 96 = 1394.
 */
const [WIDTH, HEIGHT] = [1440, 576] as const;
/** x of the room's middle. The room is wider than the narrowest screen. */
const MIDDLE = WIDTH / 2;
/**
 * Gradients and the blur that fragments refer to by id. A drawing that uses `glow`, `url(#edge)`
 * or `url(#far)` must include this string itself, as `west`, `flame`, `china` and `market` do, or
 * the reference finds nothing. The ids recur in those four drawings with identical content, so it
 * doesn't matter which copy a reference reaches.
 */
const defs =
  '<radialGradient id="warm"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".95"/><stop offset=".35" stop-color="#ffc46b" stop-opacity=".45"/>' +
  '<stop offset="1" stop-color="#ff9a6b" stop-opacity="0"/></radialGradient>' +
  '<radialGradient id="edge" cx=".5" cy=".46" r=".72"><stop offset=".45" stop-color="#3b2a6b" stop-opacity="0"/>' +
  '<stop offset="1" stop-color="#2b1a5b" stop-opacity=".55"/></radialGradient>' +
  '<filter id="far" x="-5%" y="-5%" width="110%" height="110%"><feGaussianBlur stdDeviation="2.4"/></filter>';
/**
 * A patch of warm light that fades to nothing at its rim. It works only in a drawing that contains
 * `defs`. The opacity multiplies that of the gradient: with 0.8 the centre has 0.8 * 0.95 = 0.76.
 */
const glow = (x: number, y: number, rx: number, ry = rx, opacity = 1): string => oval(x, y, rx, ry, 'url(#warm)', `opacity="${opacity}"`);

// ——— knives and forks, and a window

const [PANE_X, PANE_Y, PANE_W, PANE_H] = [MIDDLE - 228, 56, 456, 236] as const;
/**
 * Scatters the strokes by multiplying and taking remainders, so they look random but are the same
 * at each load. For i = 5, x is 492 + 485 % 456 = 521 and y is 56 + 305 % 236 = 125. Strokes near
 * the border run out of the pane, and `pane` clips them. `pane` also compares its argument with
 * this string.
 */
const rain =
  many(46, (i) => line(`M${PANE_X + ((i * 97) % PANE_W)} ${PANE_Y + ((i * 61) % PANE_H)}l-5 17`, '#c8dcf4', 2, 'opacity=".5"')) +
  many(16, (i) => {
    // A drop that has run down the glass and left a streak. `run` is 0 to 25 and lengthens both.
    // For i = 4 the streak starts at (590, 206) and is 12 + 2 = 14 long, and the drop's centre is
    // at 206 + 18 = 224, just below its end.
    const [x, y, run] = [PANE_X + ((i * 131 + 30) % PANE_W), PANE_Y + ((i * 83 + 14) % (PANE_H - 40)), (i * 7) % 26];
    return line(`M${x} ${y}v${12 + run}`, '#dcecfb', 3, 'opacity=".34"') + oval(x, y + 16 + run, 3.4, 4.6, '#eef8ff', 'opacity=".7"');
  });
/**
 * The moon becomes a crescent because a second disc, 12 to the right and 7 higher, covers part of
 * it. That disc has the colour of the night sky in `pane`; change both together, or the disc
 * becomes visible.
 */
const stars =
  oval(PANE_X + 370, PANE_Y + 52, 26, 26, '#fff3c4') +
  oval(PANE_X + 382, PANE_Y + 45, 22, 22, '#39407e') +
  many(26, (i) => oval(PANE_X + ((i * 89 + 12) % PANE_W), PANE_Y + 10 + ((i * 47) % 96), 1.4 + (i % 3) * 0.7, 1.4 + (i % 3) * 0.7, '#fff6d8'));
/**
 * Three buildings at x offsets 60, 230 and 400, standing 10 above the lower edge of the pane.
 * `pane` may still push them down.
 */
const houses = (bLit: boolean): string =>
  ['noodles', 'store', 'express']
    .map((kind, i) => g(PANE_X + 60 + i * 170, PANE_Y + PANE_H - 10, city.building(kind, 3 + i * 3, bLit), 0, 0.82))
    .join('');
/**
 * The view in the dark, used for rain and for stars alike: lit houses with coloured lights over
 * them. The lights step through three heights, 30 apart, so for i = 4 the centre is at (864, 218).
 */
const town =
  houses(true) +
  many(6, (i) => oval(PANE_X + 60 + i * 78, PANE_Y + PANE_H - 44 - (i % 3) * 30, 16, 16, ['#ffd98a', '#ff9f7a', '#fff0b0'][i % 3]!, 'opacity=".75"'));
/** The view at noon: two clouds. */
const noon = [
  [90, 50, 1],
  [310, 84, 0.7],
]
  .map(([x, y, s]) =>
    g(PANE_X + x!, PANE_Y + y!, oval(0, 0, 46, 16, '#ffffff') + oval(-12, -12, 24, 16, '#ffffff') + oval(16, -8, 20, 13, '#ffffff'), 0, s!),
  )
  .join('');
/**
 * Recognizes the weather by comparing the string with `noon` and `rain`, so pass one of those
 * constants or `stars`; any other string gets the night sky and the lowered town. Without rain the
 * town moves down by 66, which leaves more sky for the moon or the clouds. The clip holds back
 * town, weather and the streak of reflected light, while the middle bar comes after the clipped
 * group and lies over them.
 */
const pane = (weather: string): string =>
  `<clipPath id="pane">${rect(PANE_X, PANE_Y, PANE_W, PANE_H, '#000', 6)}</clipPath>` +
  rect(PANE_X - 14, PANE_Y - 14, PANE_W + 28, PANE_H + 34, '#5c3026', 10) +
  rect(PANE_X - 9, PANE_Y - 9, PANE_W + 18, PANE_H + 18, '#a8683a', 8) +
  `<g clip-path="url(#pane)">${rect(PANE_X, PANE_Y, PANE_W, PANE_H, weather === noon ? '#a9dcf5' : '#39407e')}` +
  `<g filter="url(#far)"${weather === rain ? '' : ' transform="translate(0 66)"'}>${weather === noon ? houses(false) : town}</g>${weather}` +
  `${path(`M${PANE_X + 40} ${PANE_Y + PANE_H}L${PANE_X + 190} ${PANE_Y}h60L${PANE_X + 100} ${PANE_Y + PANE_H}Z`, '#fff', 'opacity=".07"')}</g>` +
  rect(MIDDLE - 5, PANE_Y, 10, PANE_H, '#a8683a') +
  rect(PANE_X - 20, PANE_Y + PANE_H + 8, PANE_W + 40, 14, '#c98d5c', 5);
/**
 * Drawn from `x` to the right, 74 wide at the top. A `turn` of -1 mirrors it, so that it extends
 * to the left of `x` instead. In `west` the two hang at 466 and 974 and cover the pane, which runs
 * from 492 to 948, by 48 on either side at the top.
 */
const curtain = (x: number, turn: 1 | -1): string =>
  g(
    x,
    40,
    path('M0 0H74C70 90 56 180 20 268C26 280 20 296 8 300H0Z', '#b5374a') +
      path('M24 0H44C42 90 34 170 10 262H0C16 170 24 90 24 0Z', '#8f2a3f') +
      path('M58 0H74C70 90 58 176 24 258C46 170 56 90 58 0Z', '#d2506a') +
      rect(-2, 262, 30, 12, '#ffc53a', 6),
    0,
    `${turn} 1`,
  );
/**
 * Contains a `glow`, so its drawing needs `defs`.
 */
const sconce = (x: number): string =>
  glow(x, 150, 74, 84, 0.8) + rect(x - 5, 152, 10, 30, '#c8842a', 4) + path(`M${x - 20} 156L${x - 13} 122H${x + 13}L${x + 20} 156Z`, '#fff0b8');
/** A guest at the next table, who watches the player and the girlfriend. */
const guest =
  g(MIDDLE + 440, 440, who(cast.Fugui!, { armF: [40, 60], head: 2 }, 'wow'), 0, '-0.66 0.66') +
  rect(MIDDLE + 356, 382, 190, 12, '#f4ead4', 5) +
  path(`M${MIDDLE + 364} 392h174l10 90h-194Z`, '#d8c8bc') +
  icon('wine-glass', MIDDLE + 374, 350, 36) +
  icon('spaghetti', MIDDLE + 428, 356, 34);
/**
 * The order matters here. The rod comes after the curtains and hides their upper ends. The dark
 * `edge` lies over the room and the guest, but the wall lamps and the light over the table follow
 * it, so it doesn't dim them. The stripes are mixed from `wall`, so a new wall colour needs no
 * other change.
 */
const west = (wall: string, weather: string): Drawing =>
  drawn(
    WIDTH,
    HEIGHT,
    defs +
      rect(0, 0, WIDTH, HEIGHT, wall) +
      many(17, (i) => rect(i * 92 - 20, 0, 40, 330, light(wall, 0.1), 0, 'opacity=".5"')) +
      rect(0, 330, WIDTH, 250, '#6b3330') +
      rect(0, 322, WIDTH, 12, '#a8683a') +
      many(13, (i) => rect(i * 124 - 60, 350, 100, 130, '#7d3f38', 8) + rect(i * 124 - 52, 358, 84, 114, '#6b3330', 6)) +
      pane(weather) +
      curtain(MIDDLE - 254, 1) +
      curtain(MIDDLE + 254, -1) +
      rect(MIDDLE - 272, 32, 544, 14, '#c8842a', 7) +
      `<g opacity=".82">${guest}</g>` +
      rect(0, 0, WIDTH, HEIGHT, 'url(#edge)') +
      sconce(MIDDLE - 326) +
      sconce(MIDDLE + 326) +
      glow(MIDDLE, 320, 420, 250, 0.5),
  );
/** Height of the tablecloth. It reaches down to the screen's edge, and hides the knees of the people behind the table. */
const CLOTH = 188;
/**
 * The six folds fan out, because the index moves their lower ends to the right. The first, at x =
 * 158, ends between 118 and 148; the last, at 908, ends between 948 and 978. The paths contain the
 * height 188 as a plain number, so they must change along with `CLOTH`.
 */
const cloth = drawn(
  1040,
  CLOTH,
  path('M68 20C208 0 832 0 972 20L1036 188H4Z', '#f6e6d2') +
    path('M68 20C208 0 832 0 972 20L982 46C812 24 228 24 58 46Z', '#fffaf0') +
    [158, 308, 458, 618, 778, 908]
      .map((x, i) =>
        path(
          `M${x} 34C${x + 10} 82 ${x - 26 + i * 8} 142 ${x - 40 + i * 16} 188H${x - 10 + i * 16}C${x + 10 + i * 4} 142 ${x + 24} 82 ${x} 34Z`,
          '#e4cdbb',
          'opacity=".7"',
        ),
      )
      .join(''),
);
/**
 * Has no flame of its own. The wick ends at (40, 6) of this picture, and `flame` has its foot at
 * (80, 126) of its own picture; the fire sits on the wick where these two points meet.
 */
const candle = drawn(
  80,
  100,
  g(
    40,
    88,
    oval(0, 0, 36, 10, C.shade, 'opacity=".25"') +
      oval(0, -4, 32, 9, '#c8842a') +
      oval(0, -7, 32, 9, '#ffc53a') +
      rect(-10, -74, 20, 68, '#fff6e0', 5) +
      rect(3, -74, 7, 68, '#ecd8c0', 3) +
      path('M-10-72C-14-52-6-56-6-44C-4-54 0-66 2-72Z', '#ffffff') +
      line('M0-74V-82', '#5a3a30', 3),
  ),
);
/**
 * Most of the area is for the light: with radii of 78 and 50 around (80, 80) it just fits into 160
 * by 130.
 */
const flame = drawn(
  160,
  130,
  defs +
    glow(80, 80, 78, 50, 0.62) +
    g(80, 126, path('M0-42C14-22 13-2 0 0C-13-2-14-22 0-42Z', '#ff9a3d') + path('M0-28C8-16 7-4 0-2C-7-4-8-16 0-28Z', '#fff3b0')),
);

// ——— the restaurant with the shared hot pot

const lantern = (x: number, y: number, s = 1): string =>
  glow(x, y, 90 * s, 90 * s, 0.6) +
  g(
    x,
    y,
    line('M0-90V-30', '#8a5a3c', 3) +
      oval(0, 0, 34, 30, '#d8322f') +
      oval(-12, 0, 15, 28, '#ff7a4a', 'opacity=".8"') +
      oval(14, 0, 12, 28, '#b3242c', 'opacity=".7"') +
      rect(-14, -34, 28, 8, '#ffc53a', 3) +
      rect(-14, 26, 28, 8, '#ffc53a', 3) +
      line('M-6 34V52M0 34V56M6 34V52', '#ffc53a', 3),
    0,
    s,
  );
/**
 * Takes its colours by position: sky, sun or moon, roofs. Inside this function `light` is such a
 * colour and hides the imported function of that name. The bars come last, so they cross the disc
 * as well as the roofs.
 */
const lattice = (x: number, [sky, light, roofs]: readonly string[], bLight: boolean): string =>
  rect(x, 70, 150, 180, '#8a4a30', 8) +
  rect(x + 10, 80, 130, 160, sky!, 4) +
  (bLight ? oval(x + 96, 116, 15, 15, light!) : '') +
  path(`M${x + 10} 240V200h22v-18h24v26h20v-40h26v34h20v-14h18v52Z`, roofs!) +
  [43, 75, 107].map((dx) => rect(x + dx - 2, 80, 5, 160, '#a8683a')).join('') +
  [120, 160, 200].map((y) => rect(x + 10, y - 2, 130, 5, '#a8683a')).join('');
/**
 * The lanterns hang in the gaps between the windows; the one at x = 628, for instance, is between
 * 572 and 884. A cord starts 90 * s above its lantern, so y must stay below 90 * s for the cord to
 * come from beyond the top edge: 74 is less than 81 for the first.
 */
const china = (outside: readonly string[]): Drawing =>
  drawn(
    WIDTH,
    HEIGHT,
    defs +
      rect(0, 0, WIDTH, HEIGHT, '#f4b98a') +
      many(19, (i) => rect(i * 78 - 14, 0, 34, 300, '#f8c89e')) +
      rect(0, 0, WIDTH, 26, '#8a4a30') +
      rect(0, 262, WIDTH, 314, '#b5603a') +
      rect(0, 256, WIDTH, 10, '#8a4a30') +
      many(25, (i) => rect(i * 60 - 12, 276, 46, 90, '#c8744a', 5)) +
      // Only one window shows the sun or the moon, because there is only one of each.
      [-612, -298, 164, 462].map((x, i) => lattice(MIDDLE + x, outside, i === 1)).join('') +
      lantern(MIDDLE - 92, 74, 0.9) +
      lantern(MIDDLE + 112, 60, 0.7) +
      lantern(MIDDLE - 430, 66, 0.8) +
      lantern(MIDDLE + 424, 78, 0.9),
  );
/**
 * The big ellipses reach below the height of 190, so only the far part of the table shows. The
 * three smaller ones form a raised disc in its middle.
 */
const round = drawn(
  1300,
  190,
  oval(650, 136, 640, 124, '#7a3a24') +
    oval(650, 126, 640, 122, '#c8743f') +
    oval(650, 120, 624, 112, '#dc8d52') +
    oval(650, 98, 330, 58, '#b5603a') +
    oval(650, 91, 330, 58, '#f0b078') +
    oval(650, 88, 312, 51, '#f8c493'),
);
/**
 * The red broth fills the whole opening first, then the pale broth is laid over the right part
 * with a curved border. Of the morsels, those with a negative x float in the red and the others in
 * the pale. `as const` keeps them as tuples, so that `x` and `y` are numbers and `c` is a string.
 */
const pot = drawn(
  232,
  90,
  g(
    116,
    40,
    oval(0, 26, 104, 18, C.shade, 'opacity=".22"') +
      path('M-92-10H92C90 26 50 34 0 34S-90 26-92-10Z', '#c8842a') +
      path('M40-10H92C90 26 50 34 14 34C44 22 46 4 40-10Z', '#9a5f1c') +
      oval(0, -12, 94, 22, '#ffd98a') +
      oval(0, -12, 84, 17, '#d8432f') +
      path('M-4-29C-30-20 24-6 0 5C40 4 84-2 84-12C84-24 40-29-4-29Z', '#fff0d2') +
      (
        [
          [-50, -14, '#8f2a20'],
          [-30, -4, '#ffb03a'],
          [-62, -6, '#6fbf4f'],
          [40, -16, '#ffffff'],
          [58, -8, '#ffb9a0'],
          [26, -4, '#6fbf4f'],
        ] as const
      )
        .map(([x, y, c]) => oval(x, y, 8, 4, c))
        .join('') +
      line('M-94-4C-112-4-112 14-90 12M94-4C112-4 112 14 90 12', '#9a5f1c', 7),
  ),
);
/**
 * `T` mirrors the control point of the `Q` before it, which bends each wisp into an S. Every
 * second wisp rises to y = 14 instead of 26.
 */
const steam = drawn(
  130,
  84,
  [26, 52, 78, 104].map((x, i) => line(`M${x} 80Q${x - 9} 66 ${x} 52T${x} ${26 - (i % 2) * 12}`, '#ffffff', 6, 'opacity=".6"')).join(''),
);

// ——— smoke and skewers

const market = drawn(
  WIDTH,
  HEIGHT,
  defs +
    rect(0, 0, WIDTH, HEIGHT, '#39407e') +
    many(34, (i) => oval((i * 211) % WIDTH, 14 + ((i * 53) % 110), 1.6 + (i % 3) * 0.6, 1.6 + (i % 3) * 0.6, '#fff6d8', 'opacity=".8"')) +
    `<g filter="url(#far)">${['noodles', 'store', 'express', 'noodles', 'store', 'express', 'noodles'].map((kind, i) => g(110 + i * 206, 372, city.building(kind, i + 2, true))).join('')}</g>` +
    rect(0, 366, WIDTH, 210, '#5a5488') +
    rect(0, 366, WIDTH, 8, '#7a72a8') +
    path(`M0 40Q${MIDDLE / 2} 130 ${MIDDLE} 54T${WIDTH} 40`, 'none', 'stroke="#2a3060" stroke-width="4"') +
    many(15, (i) => {
      // Lamps sink and rise again in a cycle of seven: y is 62, 74, 86, 98, 98, 86, 74 and then 62
      // again.
      const [x, y] = [50 + i * 96, 62 + (i % 7 < 4 ? (i % 7) * 12 : (7 - (i % 7)) * 12)];
      return glow(x, y + 16, 56, 56, 0.7) + oval(x, y + 16, 11, 13, ['#ffe08a', '#ff9f7a', '#fff3c4'][i % 3]!);
    }) +
    rect(0, 0, WIDTH, HEIGHT, 'url(#edge)') +
    glow(MIDDLE, 380, 460, 220, 0.55),
);
/**
 * Has the same size as `cloth`. The grooves grow by 18 at both ends per step, to follow the
 * slanting sides: the first runs from 70 to 970, the last from 16 to 1024.
 */
const board = drawn(
  1040,
  188,
  path('M74 14H966L1036 188H4Z', '#a8683a') +
    path('M74 14H966L976 38H64Z', '#d99a62') +
    [0, 1, 2, 3].map((i) => line(`M${70 - i * 18} ${62 + i * 36}H${970 + i * 18}`, '#8a5030', 3.4, 'opacity=".6"')).join(''),
);
/**
 * The morsels climb by 13 and shift by 5 each time, which keeps them on the slanting stick. For x
 * = 34 the stick goes from (34, 58) to (52, 8), and they sit at (39, 44), (44, 31) and (49, 18).
 */
const grill = drawn(
  190,
  82,
  oval(95, 72, 88, 9, C.shade, 'opacity=".25"') +
    rect(10, 32, 170, 38, '#4a4660', 9) +
    rect(16, 28, 158, 14, '#ff8a4a', 6) +
    many(9, (i) => oval(28 + i * 17, 36, 8, 5, i % 2 ? '#ffd98a' : '#e0503a')) +
    [34, 68, 102, 136]
      .map(
        (x) =>
          line(`M${x} 58L${x + 18} 8`, '#f0dcc0', 3.4) +
          [0, 1, 2].map((k) => oval(x + 5 + k * 5, 44 - k * 13, 8, 6, k === 1 ? '#d2603a' : '#8f4428')).join(''),
      )
      .join(''),
);

const plate = drawn(
  58,
  18,
  oval(29, 11, 28, 7, C.shade, 'opacity=".25"') + oval(29, 9, 28, 7.4, '#c9c3dc') + oval(29, 7, 28, 7, '#ffffff') + oval(29, 7, 19, 4.4, '#ece8f4'),
);
/** The cover of a dish on which nothing lies. */
const dome = drawn(
  92,
  60,
  g(
    46,
    50,
    oval(0, 4, 44, 7, '#5f5a78') +
      path('M-38 2C-38-46 38-46 38 2Z', '#d4d8e8') +
      path('M12-32C38-30 38-10 38 2H20C24-8 22-24 12-32Z', '#a4a8c4') +
      oval(0, -36, 6, 5, '#ffc53a') +
      line('M-24-10Q-20-24 -8-28', '#fff', 5),
  ),
);

// ——— food that the mother brings

const dough = (c = '#fff2d8'): string =>
  path('M-30 12C-32-16-16-24 0-24S32-16 30 12C26 18-26 18-30 12Z', dark(c, 0.15)) +
  path('M-30 10C-32-16-16-24 0-24C16-24 26-16 27 0C20 12 8 12-4 12S-28 14-30 10Z', c) +
  oval(-10, -12, 9, 4.5, '#ffffff', 'opacity=".9"');
/**
 * Lines only, to be laid over `dough` with the same origin.
 */
const pleats = line('M0-18Q-6-8-16-4M0-18Q-2-6-4 2M0-18Q6-8 16-6', '#dfc5a8', 2.4);
/**
 * Common frame for the single pieces of food, with the origin at (34, 28). Content has to stay
 * within -34 to 34 across and -28 to 20 down. Because they share it, one piece can replace another
 * without a shift.
 */
const piece = (svg: string): Drawing => drawn(68, 48, g(34, 28, svg));
const egg = piece(oval(0, 0, 17, 14, '#b87a4a') + oval(-3, -3, 13, 10, '#cf9460') + line('M-10-2L-4 2L-6 8M-4 2L4-4L10 2', '#8a5a34', 2.2));
const guestBowl = drawn(
  112,
  56,
  g(
    56,
    34,
    oval(4, 16, 52, 6, C.shade, 'opacity=".2"') +
      path('M-42-26H42C40 4 20 12 0 12S-40 4-42-26Z', '#4a86d0') +
      path('M18-26H42C40 4 20 12 4 12C20 2 22-12 18-26Z', '#356cae') +
      rect(-46, -30, 92, 8, '#dcecfb', 4) +
      rect(-18, 10, 36, 6, '#2f5a94', 3),
  ),
);
/**
 * The origin is left of the middle, because the chopsticks reach out to x = 58 on the right, which
 * is 90 of the 96. The bowl is painted after the rice and hides its lower part.
 */
const rice = drawn(
  96,
  44,
  g(
    32,
    24,
    oval(2, 12, 30, 5, C.shade, 'opacity=".18"') +
      oval(0, -10, 22, 9, '#ffffff') +
      path('M-25-9H25C24 6 12 11 0 11S-24 6-25-9Z', '#e8f0fb') +
      path('M12-9H25C24 6 12 11 4 11C12 4 13-2 12-9Z', '#b9cdf0') +
      line('M34-6L56-16M36-2L58-11', '#8a4a30', 3.4),
  ),
);
/**
 * The buns follow the cloth and overlap its upper edge, and the top one comes last, so it rests on
 * the other two.
 */
const bundle = drawn(
  128,
  90,
  g(
    64,
    66,
    oval(0, 12, 54, 9, C.shade, 'opacity=".2"') +
      path('M-50-16C-30-30 30-30 50-16L58 10C30 18-30 18-58 10Z', '#e0566a') +
      (
        [
          [-30, -6],
          [-4, 4],
          [24, -6],
          [40, 6],
        ] as const
      )
        .map(([x, y]) => oval(x, y, 5, 4, '#ffd9c2'))
        .join('') +
      g(-18, -26, dough(), -6, 0.66) +
      g(14, -28, dough() + pleats, 5, 0.66) +
      g(0, -44, dough(), 0, 0.6),
  ),
);

/**
 * The keys are the names of the pictures. `satisfies` checks that each value is a `Drawing` but
 * keeps the exact keys in the type. The variants of a room differ only in their arguments, so a
 * change in `west` or `china` reaches all of its variants.
 */
export default {
  bun: piece(dough()),
  pleated: piece(dough('#ffe6c4') + pleats),
  roll: piece(dough() + line('M-22 4Q-12-12 0 0T24-4', '#6fae4a', 3)),
  egg,
  leg: piece(icon('poultry-leg', -19, -19, 38)),
  guestBowl,
  rice,
  bundle,
  west: west('#8f4456', rain),
  westStars: west('#54457e', stars),
  westDay: west('#b86a72', noon),
  china: china(['#3f4a8a', '#fff3c4', '#2a3060']),
  chinaDay: china(['#a9dcf5', '#ffe08a', '#7fa8c8']),
  market,
  cloth,
  round,
  board,
  candle,
  flame,
  pot,
  steam,
  grill,
  plate,
  dome,
} satisfies Record<string, Drawing>;
