/*
 * Draws a Chinese chess board, its pieces and marks, and a park scene with spectators in which the
 * board has its place. All lines and marks of the board come from `at`, which turns a column or
 * row into a coordinate. The park is laid out from `MIDDLE`, and `LEFT` and `TOP` say where the
 * board's corner falls. The board is 8 × 54 + 54 = 486 wide, and the 243 in `LEFT` is half of
 * that, so a new `STEP` or `EDGE` must change it too.
 */
import * as city from '../gen/city';
import { type Face, type Pose, person } from '../gen/person';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import type { Drawing } from '../picture';

/** `STEP`: distance between two lines. `EDGE`: from the outer lines to the edge of the board. */
const STEP = 54;
/**
 * Half of `STEP`, so that a piece on an outer line, with a radius of 23.5, still lies wholly on
 * the board.
 */
const EDGE = 27;
const ink = '#7a4f34';
/**
 * Serves columns and rows alike, and takes halves: `at(4.5)` is 270, the middle of the river.
 */
const at = (line: number): number => EDGE + line * STEP;

/** Draws the cross of a palace: the square of 3 × 3 points that general and advisors never leave. */
const palace = (top: number): string => line(`M${at(3)} ${at(top)}L${at(5)} ${at(top + 2)}M${at(5)} ${at(top)}L${at(3)} ${at(top + 2)}`, ink, 1.6);
/** Draws the corner marks at the first places of cannons and pawns. */
const corners = (column: number, row: number): string => {
  const [x, y] = [at(column), at(row)];
  // Draws one angle in the quarter that `dx` and `dy` choose. With 1 and -1 it starts 4 right of
  // the point and 13 above it, comes down to 4 above, then runs right to 13.
  const one = (dx: number, dy: number) => `M${x + 4 * dx} ${y + 13 * dy}V${y + 4 * dy}H${x + 13 * dx}`;
  // On the outer columns the marks on the far side would fall off the grid: column 0 keeps only
  // the right ones, column 8 only the left ones.
  const sides = [-1, 1].filter((dx) => (column > 0 || dx > 0) && (column < 8 || dx < 0));
  return line(sides.flatMap((dx) => [one(dx, -1), one(dx, 1)]).join(''), ink, 1.4);
};

function board(): Drawing {
  const [width, height] = [8 * STEP + 2 * EDGE, 9 * STEP + 2 * EDGE];
  const wood = '#f0cf97';
  let s =
    rect(0, 0, width, height, dark('#a9714a', 0.25), 14) +
    rect(0, 0, width, height - 5, '#b98354', 14) +
    rect(7, 7, width - 14, height - 19, wood, 8);
  // The grain of the wood comes before the grid, so that the lines of play stay clear on top of
  // it.
  for (let y = 22; y < height - 20; y += 17)
    s += line(`M12 ${y}C${width / 3} ${y - 5} ${width / 2} ${y + 6} ${width - 12} ${y - 1}`, dark(wood, 0.1), 1.2);
  for (let row = 0; row < 10; row++) s += line(`M${at(0)} ${at(row)}H${at(8)}`, ink, 1.6);
  for (let column = 0; column < 9; column++) {
    const whole = column === 0 || column === 8;
    // Inner lines stop between rows 4 and 5, which leaves the river open; only the two outer lines
    // cross it.
    s += line(whole ? `M${at(column)} ${at(0)}V${at(9)}` : `M${at(column)} ${at(0)}V${at(4)}M${at(column)} ${at(5)}V${at(9)}`, ink, 1.6);
  }
  // The argument is the upper row, so the palaces cover rows 0 to 2 and 7 to 9, in columns 3 to 5.
  s += palace(0) + palace(7);
  // The cannons start here; the next line marks the places of the pawns.
  for (const row of [2, 7]) for (const column of [1, 7]) s += corners(column, row);
  for (const row of [3, 6]) for (const column of [0, 2, 4, 6, 8]) s += corners(column, row);
  // Text is placed by its baseline, so 11 is added to bring characters of size 30 to the middle of
  // the river.
  s += text(at(1.5), at(4.5) + 11, '楚 河', 30, ink, 'opacity=".75"') + text(at(6.5), at(4.5) + 11, '汉 界', 30, ink, 'opacity=".75"');
  return { width, height, svg: s };
}

/** Draws a piece: a disc of light wood with its character in the colour of its side. */
const piece = (word: string, color: string): Drawing => ({
  width: 50,
  height: 54,
  svg:
    oval(26, 31, 23, 22, C.shade, 'opacity=".28"') +
    oval(25, 28, 23.5, 23.5, dark('#d9a86c', 0.25)) +
    oval(25, 25, 23.5, 23.5, '#f7e3bd') +
    oval(25, 24, 20, 20, light('#f7e3bd', 0.5)) +
    oval(25, 24.5, 18.5, 18.5, 'none', `stroke="${color}" stroke-width="2"`) +
    text(25, 34, word, 27, color),
});
const red = '#c8392b';
const black = '#33304a';

// ——— the park, with people around the great board

const WIDE = 1440;
const HIGH = 576;
const MIDDLE = WIDE / 2;
/** Upper left corner of the board. */
const [LEFT, TOP] = [MIDDLE - 243, 18];

/**
 * `x` counts from the middle of the park, negative to the left, while `y` counts from the top.
 * `left` turns the figure to face left.
 */
interface Watching {
  x: number;
  y: number;
  size: number;
  face: Face;
  left?: boolean;
  pose?: Pose;
}
/**
 * The mirror is applied inside the group that sets the place, so it flips the figure but not its
 * `x`. The name must be a key of `cast`.
 */
const watching = (who: string, { x, y, size, face, left, pose = {} }: Watching): string => {
  const drawn = person(cast[who]!, pose, face);
  return g(MIDDLE + x, y, left ? `<g transform="scale(-1 1)">${drawn}</g>` : drawn, 0, size);
};
const hush: Pose = { armF: [118, 62], armB: [20, 20] };
/** Spectators around the board, who can't help commenting on the game. */
const crowd =
  watching('NPCChessCommunicationPart', { x: -470, y: 388, size: 0.78, face: 'angry', pose: { armF: [-10, 20], armB: [150, 20], head: 4 } }) +
  watching('NPCGoBangGenius', { x: -384, y: 386, size: 0.9, face: 'shy', pose: { armF: [128, 72], armB: [10, 10], head: 3 } }) +
  watching('NPCGodizhulaotou', { x: -292, y: 394, size: 0.84, face: 'happy', pose: { head: 8, torso: 6 } }) +
  watching('Toilet', { x: 300, y: 376, size: 0.78, face: 'wow', left: true, pose: { head: 8, torso: 4 } }) +
  watching('ChessOldMan', { x: 372, y: 368, size: 0.76, face: 'tired', left: true, pose: hush }) +
  watching('p2', { x: 478, y: 372, size: 0.76, face: 'happy', left: true, pose: { armF: [150, 10], armB: [160, -10] } }) +
  // People at both sides, seen only on wide screens
  watching('NPCSinger', { x: -596, y: 392, size: 0.8, face: 'smile' }) +
  watching('NPCBaozi', { x: 600, y: 390, size: 0.8, face: 'smile', left: true });
/**
 * Painted from the sky forward, and it must stay under the crowd, the roof and the sign. The trees
 * and bushes stand in pairs on both sides of the board.
 */
const park =
  `<linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="#8fd3f0"/><stop offset="1" stop-color="#e4f6f4"/></linearGradient>` +
  rect(0, 0, WIDE, HIGH, 'url(#sky)') +
  g(0, 300, city.skyline(WIDE, 9, '#b4dce8', '#e0f2f6', 190)) +
  path(`M0 300Q220 262 420 290T980 280T${WIDE} 292V420H0Z`, '#8fcf7a') +
  rect(0, 330, WIDE, 250, '#a4d86e') +
  path(`M0 412Q${MIDDLE} 362 ${WIDE} 412V${HIGH}H0Z`, '#f1e1c6') +
  [-484, 484, -660, 660].map((x, i) => g(MIDDLE + x, 350, city.tree(i + 3), 0, 1.9)).join('') +
  [-286, 288].map((x) => g(MIDDLE + x, 350, city.bush(), 0, 1.3)).join('');
/** The roof over the board in the park. */
const roof =
  line(`M${LEFT + 6} 570V12M${LEFT + 480} 570V12`, '#7a4a2e', 22) +
  path(`M${LEFT - 46} 12Q${MIDDLE} -38 ${LEFT + 532} 12L${LEFT + 512} 26H${LEFT - 26}Z`, '#c8422f') +
  path(`M${LEFT - 46} 12Q${MIDDLE} -38 ${LEFT + 532} 12L${LEFT + 528} 16Q${MIDDLE} -30 ${LEFT - 42} 16Z`, '#e8604a') +
  rect(LEFT - 7, TOP - 4, 500, 560, dark('#8f5f45', 0.2), 16);
/**
 * Only the board tilts by 3 degrees; the cords stay upright. Its right side comes to about x 464,
 * just short of the panel behind the chessboard, which begins at 470. The saying asks those who
 * watch a game to keep silent.
 */
const sign = g(
  MIDDLE - 322,
  106,
  line('M-44 0V-62M44 0V-66', '#8f5f45', 3) +
    g(
      0,
      0,
      rect(-66, -4, 132, 42, dark('#8f5f45', 0.2), 8) +
        rect(-66, -8, 132, 42, '#f0cf97', 8) +
        rect(-61, -3, 122, 32, 'none', 5, 'stroke="#a9714a" stroke-width="2"') +
        text(0, 22, '观棋不语', 24, '#a8342a'),
      3,
    ),
);

/** Chinese chess, as `game/chess/<name>`. */
export default {
  board: board(),
  park: { width: WIDE, height: HIGH, svg: park + crowd + roof + sign },
  r_c: piece('车', red),
  r_m: piece('马', red),
  r_x: piece('相', red),
  r_s: piece('仕', red),
  r_j: piece('帅', red),
  r_p: piece('炮', red),
  r_z: piece('兵', red),
  b_c: piece('车', black),
  b_m: piece('马', black),
  b_x: piece('象', black),
  b_s: piece('士', black),
  b_j: piece('将', black),
  b_p: piece('炮', black),
  b_z: piece('卒', black),
  chosen: { width: 60, height: 60, svg: oval(30, 30, 27, 27, 'none', `stroke="${C.sun}" stroke-width="5"`) },
  target: { width: 22, height: 22, svg: oval(11, 11, 9, 9, C.leaf, 'opacity=".85"') + oval(11, 11, 4, 4, '#ffffff', 'opacity=".8"') },
  came: { width: 54, height: 54, svg: oval(27, 27, 23, 23, 'none', `stroke="${C.plate}" stroke-width="3" stroke-dasharray="7 7" opacity=".8"`) },
} satisfies Record<string, Drawing>;
