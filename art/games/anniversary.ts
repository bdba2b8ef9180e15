/*
 * Draws the pictures for a board game on a festival table and for the scenes around it: fields,
 * die, television, dinner table and egg. Everything is put together once at load, and small
 * builders keep related pictures equal in size, so that one can take the place of another. Fields
 * are built around the middle of their face, while television screens count from their upper left
 * corner. Only the meadow draws on the random sequence `r`.
 */
import * as city from '../gen/city';
import { outlineText } from '../gen/outline';
import { dark, g, light, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

/**
 * The only place here that calls `text`, so the lettering on fields, studio and egg passes through
 * `outlineText`. The cardboard houses are given to the same function as a whole. Here, y is the
 * line on which the signs stand, not their middle.
 */
const words = (x: number, y: number, says: string, size: number, fill: string): string => outlineText(text(x, y, says, size, fill));

// ——— the table on the grass, with a town of cardboard
const r = rng(8);
/**
 * The meadow uses both numbers. The table has the same height but is only 1024 wide, so the grass
 * can go on to its left and right.
 */
const [WIDE, HIGH] = [1440, 576];
/** Draws a house cut out of cardboard, which stands on the festival's board game. */
const cut = (kind: string, x: number, y: number, turn = 0, seed = 4): string =>
  g(
    x,
    y,
    oval(14, 4, 130, 16, C.shade, 'opacity=".25"') + rect(-122, -6, 244, 16, '#fff6e4', 6) + g(-106, 0, outlineText(city.building(kind, seed))),
    turn,
    0.31,
  );
/**
 * Takes two numbers from `r` for each of the 120 blades, first x and then y. Another call of `r`
 * before this one would move them all. Rounding to whole units keeps the string short.
 */
const meadow = drawn(
  WIDE,
  HIGH,
  rect(0, 0, WIDE, HIGH, '#7fc25a') + many(120, () => line(`M${(r() * WIDE).toFixed(0)} ${(r() * HIGH).toFixed(0)}q2-7 6-9`, '#9cd873', 3)),
);
/**
 * Thickness comes from painting the same shape twice: the dark side ends at 502 and the lighter
 * top at 494, so a rim of 8 remains below. The houses come last, on each half from the back to the
 * front (252, 290, 380 on the left), so that a nearer one covers those behind it.
 */
const table = drawn(
  1024,
  HIGH,
  rect(86, 74, 852, 440, C.shade, 30, 'opacity=".25"') +
    rect(86, 62, 852, 440, '#b5713e', 30) +
    rect(86, 58, 852, 436, '#d99a5b', 30) +
    many(6, (i) => line(`M96 ${106 + i * 70}H928`, '#c98848', 3)) +
    rect(148, 84, 728, 386, dark('#e8492f', 0.2), 22) +
    rect(148, 80, 728, 386, '#e8492f', 22) +
    rect(158, 90, 708, 366, 'none', 16, 'stroke="#ffd35c" stroke-width="3" stroke-dasharray="10 8"') +
    cut('store', 340, 252, 0, 8) +
    cut('noodles', 264, 290) +
    cut('phones', 290, 380, 0, 5) +
    cut('flats', 760, 300, 0, 2) +
    cut('express', 706, 372, 0, 3),
);

// ——— fields of the board
const [W, H] = [66, 73];
/**
 * `inner` is drawn around the middle of the square face, not of the whole picture. The face is 66
 * high, and its dark side is the same square 7 lower, ending at 33 + 40 = 73, which is the height
 * H. If one of these numbers changes, the others must follow.
 */
const grid = (face: string, inner: string): Drawing =>
  drawn(
    W,
    H,
    g(
      W / 2,
      W / 2,
      rect(-W / 2, -W / 2 + 7, W, W, dark(face, 0.28), 14) +
        rect(-W / 2, -W / 2, W, W, face, 14) +
        rect(-W / 2 + 7, -W / 2 + 4, W - 14, 4, '#fff', 2, 'opacity=".6"') +
        inner,
    ),
  );
/**
 * One petal, 10 above the middle, is repeated in steps of 72 degrees, and 5 × 72 closes the
 * circle. The centre comes last and covers the inner ends of the petals.
 */
const petals = many(5, (i) => g(0, 0, oval(0, -10, 5.5, 8.5, '#f6cdb8'), i * 72)) + oval(0, 0, 4, 4, '#fff6e4');
/** Fields of the board whose picture changes during a game. */
export const blankGrid = grid('#fff2e0', petals);
export const giftGrid = grid('#ffe9a8', '');
/**
 * The two angles differ by 180 degrees, so the broom points the opposite way on the field that
 * sends a player back.
 */
const sweep = (back: boolean): Drawing => grid('#bfe6f7', thing('broom', -4, -6, 42, back ? 190 : 10));

// ——— the die and its faces
const spots: Record<number, readonly (readonly [x: number, y: number])[]> = {
  1: [[2, -33]],
  2: [
    [-26, -32],
    [30, -35],
  ],
  3: [
    [-26, -32],
    [2, -33],
    [30, -35],
  ],
  4: [
    [-26, -32],
    [30, -35],
    [2, -49],
    [3, -18],
  ],
  5: [
    [-26, -32],
    [30, -35],
    [2, -49],
    [3, -18],
    [2, -33],
  ],
  6: [
    [-32, -30],
    [-14, -40],
    [4, -51],
    [0, -14],
    [18, -24],
    [36, -34],
  ],
};
/**
 * The three visible faces meet at 2, -2. Only the top one depends on `n`; the sides show two and
 * four dark spots whatever was thrown. Six spots lie closer together than five, so they are drawn
 * smaller, 7 by 6 instead of 9 by 7.6. `n` must be from 1 to 6: for another number there is no
 * list, and `map` would throw while the module loads.
 */
const die = (n: number): Drawing =>
  centred(
    150,
    172,
    oval(8, 74, 70, 12, C.shade, 'opacity=".3"') +
      path('M-62-30L4-66L66-34L64 36L0 70L-58 36Z', '#e9d5b4') +
      path('M-62-30L4-66L66-34L2-2Z', '#fffdf4') +
      path('M-62-30L2-2L0 70L-58 36Z', '#fff3dc') +
      path('M66-34L2-2L0 70L64 36Z', '#ead7b8') +
      spots[n]!.map(([x, y]) => oval(x, y, n === 6 ? 7 : 9, n === 6 ? 6 : 7.6, C.tomato)).join('') +
      oval(-42, 0, 7, 9, C.ink) +
      oval(-18, 42, 7, 9, C.ink) +
      [
        [48, -8],
        [18, 12],
        [48, 26],
        [18, 44],
      ]
        .map(([x, y]) => oval(x!, y!, 6, 8.5, C.ink))
        .join(''),
  );

// ——— the television of 便民中心, its studio and a wrong studio
const [TV_W, TV_H] = [680, 430];
/**
 * Cuts everything to a screen with round corners, so `inner` may reach beyond the edge. The colour
 * inside the clip path is never seen. Both screens use the id `tv` for the same shape, so they
 * agree even if they stand in one document.
 */
const screen = (inner: string, sky: string): Drawing =>
  drawn(600, 340, `<clipPath id="tv">${rect(0, 0, 600, 340, '#000', 26)}</clipPath><g clip-path="url(#tv)">${rect(0, 0, 600, 340, sky)}${inner}</g>`);
/**
 * The dark opening is 616 by 356 and starts at 32, 46. A screen of 600 by 340 laid at 40, 54
 * therefore has a border of 8 on every side. Change the opening and `screen` together.
 */
const television = drawn(
  TV_W,
  TV_H,
  line(`M${TV_W / 2 - 10} 34L${TV_W / 2 - 90} 4M${TV_W / 2 + 10} 34L${TV_W / 2 + 80} 8`, '#5b6c9c', 7) +
    rect(8, 40, TV_W - 16, TV_H - 52, C.shade, 44, 'opacity=".3"') +
    rect(8, 30, TV_W - 16, TV_H - 52, '#b5713e', 44) +
    rect(14, 34, TV_W - 28, TV_H - 64, '#d99a5b', 40) +
    rect(32, 46, 616, 356, '#4a3346', 32) +
    rect(110, TV_H - 24, 40, 20, '#8a5a3c', 6) +
    rect(TV_W - 150, TV_H - 24, 40, 20, '#8a5a3c', 6),
);
/**
 * The panels stop at 30 + 6 × 82 + 60 = 582, inside the screen. The desk is a drawing of its own,
 * because the hosts belong between the back wall and the desk.
 */
const studio = screen(
  rect(0, 0, 600, 250, '#7fb8e8') +
    many(7, (i) => rect(30 + i * 82, 24, 60, 190, i % 2 ? '#9ccbf0' : '#8ec1ec', 8)) +
    rect(150, 18, 300, 56, C.tomatoDark, 14) +
    rect(150, 14, 300, 56, C.tomato, 14) +
    words(300, 54, '永兴节特别节目', 34, '#fff') +
    rect(0, 250, 600, 90, '#b98454'),
  '#7fb8e8',
);
/** The desk in front of the hosts. */
const desk = drawn(540, 116, rect(10, 24, 520, 92, '#c98d52', 8) + rect(0, 0, 540, 38, '#e8b878', 12) + rect(0, 32, 540, 6, '#d8a868'));
/**
 * The 17 dark stripes, 10 high and 20 apart, cover the full height of 340 and look like a
 * disturbed picture behind the cloud and its rain.
 */
const wrongStudio = screen(
  many(17, (i) => rect(0, i * 20, 600, 10, '#2b2f5e', 0, 'opacity=".5"')) +
    path('M110 120Q150 70 210 96Q240 40 310 70Q370 30 410 84Q480 76 476 130Q470 160 420 156H150Q106 154 110 120Z', '#5a6296') +
    line('M180 180l-10 26M240 182l-10 26M300 180l-10 26M360 182l-10 26M420 178l-10 26', '#7f8bd0', 5),
  '#232750',
);

// ——— the long dinner table
const food = ['steaming-bowl', 'baozi', 'watermelon', 'roasted-sweet-potato', 'pot-of-food', 'fish-cake-with-swirl', 'dumpling', 'shortcake'];
/**
 * The border has 27 points of 40, exactly the width of 1080, and they start 2 above the lower edge
 * of the cloth so that no gap shows. Fifteen dishes go through the eight kinds of food in turn, so
 * the ninth is a bowl again. Every second one stands 8 higher, and the small plates lie halfway
 * between two dishes, 34 from each.
 */
const feast = drawn(
  1080,
  150,
  rect(30, 70, 18, 76, '#8a5a3c', 4) +
    rect(1032, 70, 18, 76, '#8a5a3c', 4) +
    path('M20 26H1060L1080 66H0Z', '#fff6e4') +
    rect(0, 64, 1080, 46, '#e8492f', 6) +
    many(27, (i) => path(`M${i * 40} 108h40l-20 16Z`, i % 2 ? '#e8492f' : '#c8322f')) +
    many(27, (i) => oval(20 + i * 40, 84, 4, 4, '#ffd35c')) +
    many(15, (i) => thing(food[i % food.length]!, 62 + i * 68, 34 - (i % 2) * 8, 40)) +
    many(14, (i) => oval(96 + i * 68, 52, 9, 4, '#f1e1c6')),
);
/**
 * Both states have the same canvas and shadow, so the egg stays in place when one picture replaces
 * the other. The jagged edge appears in two paths with the same points, for the shell and for its
 * dark inside; change both or a gap opens. The seven rays fan out from -75 to 75 degrees in steps
 * of 25.
 */
const egg = (broken: boolean): Drawing =>
  centred(
    150,
    180,
    oval(0, 76, 54, 10, C.shade, 'opacity=".3"') +
      (broken
        ? path('M-50 10L-34-6L-18 12L0-8L18 12L34-6L50 10Q54 74 0 76Q-54 74-50 10Z', '#ffc53a') +
          path('M-50 10L-34-6L-18 12L0-8L18 12L34-6L50 10Q40 26 0 26Q-40 26-50 10Z', '#a8642a') +
          thing('red-notebook-with-decorative-cover', 0, -34, 62, -8) +
          many(7, (i) => g(0, 0, path('M-6-74L6-74L0-58Z', '#ffe08a'), -75 + i * 25))
        : path('M0-76Q50-60 52 14Q52 74 0 76Q-52 74-52 14Q-50-60 0-76Z', '#ffc53a') +
          path('M0-76Q50-60 52 14Q52 74 0 76Q40 50 32 0Q24-56 0-76Z', dark('#ffc53a', 0.16)) +
          oval(-22, -24, 8, 18, light('#ffc53a', 0.7), 'transform="rotate(20 -22 -24)"') +
          words(0, 22, '兴', 42, '#b5651e')),
  );

/**
 * The keys are the names by which the pictures are found. `blankGrid` and `giftGrid` are not among
 * them, as they are exported by themselves.
 */
export default {
  meadow,
  table,
  start: grid('#ffc53a', words(0, 8, '起点', 21, '#5c3510')),
  door: grid(
    light('#4f9fd8', 0.55),
    rect(-17, -24, 34, 48, dark('#4f9fd8', 0.25), 6) +
      rect(-14, -21, 28, 45, '#4f9fd8', 4) +
      oval(8, 3, 3, 3, '#fff6d8') +
      words(0, -4, '一元', 13, '#fff'),
  ),
  broomOn: sweep(false),
  broomBack: sweep(true),
  die1: die(1),
  die2: die(2),
  die3: die(3),
  die4: die(4),
  die5: die(5),
  die6: die(6),
  television,
  studio,
  desk,
  wrongStudio,
  feast,
  egg: egg(false),
  eggOpen: egg(true),
} satisfies Record<string, Drawing>;
