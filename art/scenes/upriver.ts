/*
 * Builds SVG fragments for a landscape after a flood: a backdrop made of sky and grassland, and
 * props to set on it. The props are mostly drawn round their own origin near the foot, so whoever
 * uses them has to move them into place. Sky and land overlap between y 178 and 210, so the sky
 * has to come first and the land over it. Whatever uses the warm glow, including the farmhouse,
 * also needs the shared gradient definition in the same picture.
 */
import { birdParts, birds } from '../animals/birds';
import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { furniture } from './furniture';
import { treeArt } from './trees';

/** Shared parts of pictures of the hills around 栖云乡 after the flood. */

export const WIDTH = 1440;
/**
 * The paths of the hills and the land have 1440 and 576 written into them, so changing WIDTH or
 * HEIGHT alone doesn't resize them.
 */
export const HEIGHT = 576;
/**
 * With `ry` left out the glow is round. The fill points to the gradient `warm`, which only `defs`
 * supplies.
 */
export const glow = (x: number, y: number, rx: number, ry = rx, opacity = 1): string => oval(x, y, rx, ry, 'url(#warm)', `opacity="${opacity}"`);
/**
 * The gradient has no units of its own, so it stretches with the oval it fills: the farmhouse's
 * glow of 120 by 90 fades out evenly to its edge.
 */
export const defs =
  '<radialGradient id="warm"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".95"/><stop offset=".35" stop-color="#ffc46b" stop-opacity=".45"/>' +
  '<stop offset="1" stop-color="#ff9a6b" stop-opacity="0"/></radialGradient>';

/** Draws the sky. `late`: 0 for the afternoon, up to 1 for a red evening. */
export function sky(late: number): string {
  // The colours don't blend: 0.49 still gives the whole afternoon set, 0.5 the whole evening set.
  // Only the sun moves gradually.
  const [top, bottom, far, near] = late < 0.5 ? ['#8fcdf0', '#fff0cf', '#a8bcae', '#98b08e'] : ['#ff9f7a', '#ffe3b4', '#c8907e', '#a98a76'];
  // The sun sinks from y 60 to y 150. It is drawn before both rows of hills, so a late sun goes
  // down behind them.
  const sun = 60 + late * 90;
  return (
    `<linearGradient id="eve" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
    rect(0, 0, WIDTH, 200, 'url(#eve)') +
    oval(420, sun, 74, 74, '#fff3c4', 'opacity=".45"') +
    oval(420, sun, 48, 48, '#fff0b0') +
    path('M0 170C120 90 220 96 330 150C430 74 590 62 730 140C870 70 1010 84 1120 136C1220 90 1340 96 1440 130V210H0Z', far!) +
    path('M0 188C160 126 290 130 410 174C540 112 690 110 820 166C960 116 1110 122 1240 170C1320 140 1390 136 1440 150V210H0Z', near!) +
    [
      [170, 150, 1],
      [640, 138, 1.3],
      [1150, 150, 1],
    ]
      .map(([x, y, s]) => g(x!, y!, oval(0, 0, 96, 9, '#fff0dc', 'opacity=".7"') + oval(54, 9, 74, 7, '#fff0dc', 'opacity=".6"'), 0, s))
      .join('')
  );
}
/**
 * `wide` is half the width: 100 gives a patch 200 wide and 38 high. The lighter oval sits up and
 * to the left, which leaves a broader dark rim at the lower right.
 */
const mud = (x: number, y: number, wide: number): string =>
  oval(x, y, wide, wide * 0.19, '#c4a468') + oval(x - 6, y - 2, wide * 0.74, wide * 0.11, '#d8be88');
/**
 * Three bands of grass reach down to the lower edge, each covering part of the one before, so they
 * must stay in order from far to near. The tufts are scattered by remainders instead of chance, so
 * the picture is the same each time: i = 9 gives x 93 and y 253.
 */
export const land =
  path('M0 178C260 168 440 184 720 176S1220 166 1440 178V576H0Z', '#b4c860') +
  path('M0 260C300 236 580 268 890 250S1260 240 1440 256V576H0Z', '#a2bf56') +
  path('M0 400C330 372 640 410 980 392S1310 380 1440 396V576H0Z', '#92b44e') +
  [
    [130, 300, 90],
    [1130, 266, 70],
    [1040, 430, 100],
    [440, 524, 120],
    [1330, 460, 90],
    [60, 480, 80],
  ]
    .map(([x, y, wide]) => mud(x!, y!, wide!))
    .join('') +
  many(90, (i) => line(`M${(i * 167 + 30) % WIDTH} ${196 + ((i * 89) % 372)}l-4-9m4 9l1-12m-1 12l6-9`, '#7f9e42', 2.6));

/** A farmhouse with a light on. */
export const farmhouse =
  glow(0, -22, 120, 90, 0.95) +
  rect(-38, -40, 76, 40, '#d8b48a', 3) +
  path('M-48-36L-32-66H32L48-36Z', '#7a4a44') +
  rect(-12, -31, 25, 21, '#fff0a8', 2) +
  line('M0-31V-10M-12-20H13', '#b5774a', 2.6) +
  path('M20-64V-80H30V-64Z', '#6b4038') +
  line('M25-84Q17-94 26-104T24-124', '#fff0dc', 5, 'opacity=".75"');

/**
 * The origin lies near the upper tip, so the drop hangs from the given point and `turn` swings it
 * there.
 */
const drop = (x: number, y: number, turn: number): string =>
  g(
    x,
    y,
    path('M0-4C10 8 12 22 0 25C-12 22-10 8 0-4Z', '#2fa6b8') +
      path('M0-4C4 8 4 22-2 25C-12 22-10 8 0-4Z', '#6fd8de') +
      oval(0, 22, 5, 3.6, '#fff6d8'),
    turn,
  );
/** Draws the flower that grows where 雨烟 comes from: three drops of rain hang on each stem. */
export const rainFlower = (x: number, y: number, size: number): string =>
  g(
    x,
    y,
    line('M0 0C-4-24-2-44 12-54M-1-30C-8-40-16-44-22-42', '#5f9a3f', 4) +
      path('M0-4C-18-8-24-24-22-30C-8-26-1-16 0-4Z', '#7cc05a') +
      path('M0-6C16-10 20-22 19-27C8-24 1-16 0-6Z', '#96d46e') +
      drop(14, -54, -12) +
      drop(-23, -42, 10) +
      drop(0, -62, 0),
    0,
    size,
  );
/** Returns a function that draws another flower, in these colours. */
export const bloom =
  (color: string, heart: string) =>
  (x: number, y: number, size: number): string =>
    g(
      x,
      y,
      line('M0 0Q-2-14 0-26', '#5f9a3f', 3.6) +
        path('M0-8C-14-10-17-20-16-23C-6-22 0-16 0-8Z', '#7cc05a') +
        [0, 60, 120, 180, 240, 300].map((turn) => oval(0, -9, 6, 8, color, `transform="translate(0 -32) rotate(${turn})"`)).join('') +
        oval(0, -32, 6, 6, heart),
      0,
      size,
    );
/**
 * Takes `rainFlower` or any function that `bloom` returns, as they share a signature. Later
 * flowers overlap earlier ones.
 */
export const bed = (x: number, y: number, flower: typeof rainFlower): string =>
  oval(x, y + 4, 66, 13, C.shade, 'opacity=".14"') +
  [
    [-46, 0, 1],
    [-22, 8, 1.2],
    [2, -4, 1.25],
    [26, 8, 1.15],
    [48, 0, 0.95],
  ]
    .map(([dx, dy, size]) => flower(x + dx!, y + dy!, size!))
    .join('');

/**
 * The origin is where the board crosses the post, so a turn tilts board and words together about
 * the post. A negative turn lifts the tip on the right. The darker copy shows below the lighter
 * one as the board's thickness.
 */
const arm = (y: number, turn: number): string =>
  g(0, y, path('M-30-15H56L72 0L56 15H-30Z', '#b98a5c') + path('M-30-17H56L72-2L56 12H-30Z', '#e3b681') + text(16, 5, '这边', 22, '#5b3a24'), turn);
/** A signpost whose boards point in different directions. */
export const signpost =
  oval(4, 0, 26, 6, C.shade, 'opacity=".2"') +
  rect(-6, -172, 12, 172, '#8a5a3c', 4) +
  arm(-146, -14) +
  arm(-108, 4) +
  arm(-70, 16) +
  path('M-6-26H6V0H-6Z', '#a08050');
/**
 * The boat comes after the tree so that it lies over the crown, and the tree's scale of 1.5
 * doesn't apply to it.
 */
export const boatTree =
  g(0, 0, treeArt(7), 0, 1.5) +
  g(
    6,
    -128,
    path('M-66-18C-40 2 40 2 66-18L50 14H-50Z', '#2f74c0') +
      path('M20-4C40-6 54-10 66-18L50 14H14Z', '#235a9a') +
      rect(-68, -24, 136, 9, '#fff6e0', 4) +
      line('M30-24L54-58', '#b98a5c', 5),
    -13,
  );
/**
 * Put together once, when the module loads. The head comes last, so it covers the joint with the
 * trunk.
 */
const duck = (() => {
  const { trunk, head } = birdParts(birds.duck!);
  return trunk + g(26, -20, head);
})();
/** A sofa in the mud, with a duck on it. */
export const sofaWithDuck = g(0, 0, furniture.sofa!('#d8705a', ''), -7, 0.62) + mud(0, 9, 90) + g(18, -70, duck, 0, 0.72);

/** Draws a shelter for people who lost their house: boards, a tin roof, and a washing line. */
export const shed = (color: string): string =>
  oval(6, 4, 150, 16, C.shade, 'opacity=".18"') +
  rect(-130, -150, 260, 154, color, 6) +
  many(9, (i) => rect(-118 + i * 28, -146, 3, 146, dark(color, 0.1))) +
  path('M-150-142L-116-194H116L150-142Z', '#8a98b8') +
  many(9, (i) => line(`M${-104 + i * 26}-192L${-130 + i * 32}-144`, light('#8a98b8', 0.3), 4)) +
  rect(-34, -104, 68, 108, dark(color, 0.45), 5) +
  rect(52, -106, 56, 44, '#fff0a8', 4) +
  line('M80-106V-62M52-84H108', '#fff', 4);
