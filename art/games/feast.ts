/*
 * Draws what stands at an outdoor feast: two rows of tables, a string of lamps and two cooking
 * places. Doors and tables share their size, the ground shadow, the function top and the dishes in
 * supper, so either row can stand in the same place. Small functions return SVG fragments relative
 * to a given point, and the drawings join them from back to front. Everything is computed once,
 * when the module loads.
 */
import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

const [WIDTH, HEIGHT] = [720, 132] as const;
/** `TOP`: height of the visible table top. `PART`: width of each of the four tables, which stand side by side. */
const TOP = 40;
/**
 * Comes to 180. The function top puts table i at i times this width, and the five scallops of 36
 * on a cloth fill it exactly, so their number must change with it.
 */
const PART = WIDTH / 4;

/**
 * The origin lies just below the rim. The T in the path mirrors the last curve, so the control
 * point 15, 10 becomes -15, 10 and both sides are equal. In supper, the bowls at 262 and 452 leave
 * about 281 to 433 empty.
 */
const bowl = (x: number, y: number, soup: string): string =>
  g(
    x,
    y,
    oval(0, 8, 19, 4, C.shade, 'opacity=".2"') +
      path('M-17-2H17Q15 10 0 10T-17-2Z', '#ffffff') +
      oval(0, -2, 17, 5, '#e9e4f2') +
      oval(0, -2, 13, 3.4, soup),
  );
/**
 * Two parallel strokes; the second starts 1 to the right and 4 lower.
 */
const sticks = (x: number, y: number): string => line(`M${x} ${y}l26-4M${x + 1} ${y + 4}l26-4`, '#a8583f', 2.6);
/** Dishes on the tables. The middle is free for the pot. */
const supper =
  [26, 104, 180, 262, 452, 534, 612, 690].map((x, i) => bowl(x, 20 + (i % 2) * 5, ['#ffb03a', '#d8432f', '#ffd98a'][i % 3]!)).join('') +
  [48, 204, 476, 634].map((x) => sticks(x, 30)).join('') +
  thing('dumpling', 142, 12, 34) +
  thing('leafy-green', 226, 14, 30) +
  thing('bread', 496, 12, 32) +
  thing('cooked-rice', 574, 12, 32) +
  thing('tofu', 654, 14, 28);

/** Draws a table's top, and its front, which hides the legs of the guests behind it. */
const top = (i: number, color: string, low = 0): string =>
  g(
    i * PART,
    low,
    path(`M${i ? 0 : 14} 0H${i < 3 ? PART : PART - 14}V${TOP}H0Z`, light(color, 0.3)) +
      rect(0, TOP, PART, 13, color) +
      rect(0, TOP + 10, PART, 4, dark(color)) +
      line(`M10 14H${PART - 12}M22 27H${PART - 30}`, color, 2.4, 'opacity=".5"'),
  );
/**
 * Reaches 352.8 to both sides of the middle, which leaves 7.2 at the ends. It must be painted
 * first, under the furniture.
 */
const shadow = oval(WIDTH / 2, HEIGHT - 6, WIDTH * 0.49, 11, C.shade, 'opacity=".25"');

/** Four doors on trestles: they serve as tables after the flood, because the real ones lie in the mud. */
const leaves = ['#c8583f', '#7fa8b8', '#c98d5c', '#6fa06a'] as const;
/**
 * The offsets 0, 3, -2 and 1 make the doors lie unevenly. The planks start at 52 and are painted
 * before the doors, so even the front of the raised door, which ends at 52, still meets them. The
 * last plank ends at 704, as does the board behind it. The sign is turned by 180 degrees and hangs
 * upside down, and supper comes last, to lie on top.
 */
const doors = drawn(
  WIDTH,
  HEIGHT,
  shadow +
    rect(16, TOP + 10, WIDTH - 32, HEIGHT - TOP - 26, '#6b5a52', 4) +
    many(13, (i) => rect(22 + i * 53, TOP + 12, 46, HEIGHT - TOP - 24, i % 2 ? '#a87a52' : '#b98a5c', 3)) +
    leaves.map((color, i) => top(i, color, [0, 3, -2, 1][i]!)).join('') +
    oval(PART - 22, 20, 5, 3.4, '#ffd76a') +
    oval(3 * PART - 20, 18, 5, 3.4, '#ffd76a') +
    g(66, TOP + 52, rect(-15, -15, 30, 30, '#e8492f', 2, 'transform="rotate(45)"') + text(0, 8, '福', 22, '#ffd45e'), 180) +
    supper,
  [4, 14, 4, 4],
);

const cloths = ['#e8604a', '#fff0d2', '#e8604a', '#fff0d2'] as const;
/**
 * A cloth is 12 narrower than its table, which leaves a gap of 12 between neighbours. The scallops
 * follow their table top, so that they hang over the front edge.
 */
const tables = drawn(
  WIDTH,
  HEIGHT,
  shadow +
    cloths.map((color, i) => rect(i * PART + 6, TOP, PART - 12, HEIGHT - TOP - 14, dark(color, 0.1), 5)).join('') +
    cloths.map((color, i) => top(i, color) + many(5, (n) => path(`M${i * PART + n * 36} ${TOP + 12}h36q-18 22-36 0Z`, light(color, 0.2)))).join('') +
    supper,
  [4, 14, 4, 4],
);

/** Draws a rope of lamps above the guests. */
const rope = (x: number): string =>
  line(`M${x} 12Q${x + 260} 96 ${x + 520} 12`, '#4a4268', 3) +
  many(9, (i) => {
    // The half puts a lamp in the middle of its ninth of the rope, so none hangs at the ends,
    // where two ropes meet.
    const t = (i + 0.5) / 9;
    // This is the curve of the rope written out: ends at 12 and a control point at 96 give 12 +
    // 168t(1 - t). For the middle lamp t is 0.5, so it hangs at x + 260 and y 54. Change the
    // numbers here together with those in the path.
    const [at, y] = [x + 520 * t, 12 + 168 * t * (1 - t)];
    return (
      oval(at, y + 11, 25, 25, '#ffd98a', 'opacity=".22"') +
      oval(at, y + 11, 14, 14, '#ffd98a', 'opacity=".35"') +
      oval(at, y + 9, 6, 8, ['#ffe9a8', '#ffc46b', '#ff9f8a'][i % 3]!)
    );
  });
/**
 * The second rope starts at 520, where the first ends. The glow of a middle lamp reaches down to
 * 54 + 11 + 25 = 90, the full height.
 */
const lamps = drawn(1040, 90, rope(0) + rope(520), [30, 4, 30, 4]);

// ——— cooking places outside houses full of mud

const board = (x: number, words: string): string =>
  g(
    x,
    84,
    line('M-12 0L-6-34M12 0L6-34', '#8a5a3c', 4) +
      rect(-27, -58, 54, 30, '#c98d5c', 3) +
      rect(-27, -58, 54, 5, '#e0a875', 3) +
      text(0, -36, words, 19, '#5c3026'),
  );
/**
 * The logs cross between 76 and 84. The yellow flame must follow the larger orange one.
 */
const logs = (x: number): string =>
  line(`M${x - 24} 84l48-8M${x - 24} 76l48 8`, '#8a5a3c', 8) +
  path(`M${x - 18} 78Q${x - 14} 58 ${x - 4} 66Q${x} 46 ${x + 8} 64Q${x + 18} 60 ${x + 18} 78Z`, '#ff8a2b') +
  path(`M${x - 8} 78Q${x - 4} 64 ${x + 2} 68Q${x + 8} 66 ${x + 9} 78Z`, '#ffd45e');
/**
 * The T mirrors the first bend, which gives an S shape. The middle plume ends at -14, above the
 * picture's upper edge, so a drawing with steam needs extra room there.
 */
const steam = (x: number): string =>
  [-16, 0, 16]
    .map((dx, i) => line(`M${x + dx} 26Q${x + dx - 7} 17 ${x + dx} 9T${x + dx} ${-6 - (i % 2) * 8}`, '#ffffff', 4, 'opacity=".75"'))
    .join('');
const outdoorPot = drawn(
  170,
  92,
  oval(76, 85, 74, 7, C.shade, 'opacity=".2"') +
    logs(60) +
    line('M22 84L34 40M98 84L86 40', '#5a474e', 5) +
    path('M20 34H100Q98 66 60 66T20 34Z', '#c8842a') +
    path('M76 34H100Q98 64 66 66Q80 54 76 34Z', '#9a5f1c') +
    oval(60, 34, 41, 9, '#ffd98a') +
    oval(60, 34, 35, 6.5, '#d8432f') +
    steam(60) +
    board(138, '开锅'),
  [4, 18, 4, 4],
);
/**
 * Has the size and margins of outdoorPot. The board stands at 142 instead of 138, because the
 * counter reaches 116 while the rim of the pot ends at 101.
 */
const outdoorGrill = drawn(
  170,
  92,
  oval(76, 85, 74, 7, C.shade, 'opacity=".2"') +
    rect(20, 44, 8, 40, '#8a5a3c', 2) +
    rect(94, 44, 8, 40, '#8a5a3c', 2) +
    rect(6, 42, 110, 9, '#c8583f', 3) +
    rect(14, 26, 94, 17, '#4a4660', 5) +
    rect(18, 24, 86, 7, '#ff8a4a', 3) +
    many(
      6,
      (i) => line(`M${28 + i * 13} 34l5-24`, '#f0dcc0', 2.6) + oval(30 + i * 13, 24, 5, 4, '#8f4428') + oval(32 + i * 13, 16, 5, 4, '#d2603a'),
    ) +
    board(142, '照烤'),
  [4, 18, 4, 4],
);

export default { doors, tables, lamps, outdoorPot, outdoorGrill } satisfies Record<string, Drawing>;
