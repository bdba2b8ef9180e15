/*
 * Draws a bulletin board and what hangs on it, each as a separate picture that is finished when
 * the module loads. Functions serve the shapes that come in several sizes or colours, and one-off
 * pictures are constants. `pin` returns a bare SVG fragment instead of a picture, so it can be set
 * into every sheet and also be exported alone. Within a picture the order of the string is the
 * order of painting, with shadows first.
 */
import { dark, g, light, line, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

/**
 * Base colours of frame and cork; the shaded and lit parts are derived from them with `dark` and
 * `light`, so a change here carries through the board.
 */
const wood = '#a9714a';
const cork = '#dfae78';

/** Draws the board: cork in a wooden frame under a little roof, with the holes of earlier notices. */
function board(width: number, height: number): Drawing {
  // Both loops below draw from this one generator, started with a constant. An extra call in the
  // first loop would also move the holes of the second.
  const random = rng(7);
  const edge = 16;
  // Height kept free for the roof; everything else on the board is measured downwards from it.
  const roof = 26;
  // At 960 by 520 the dark shape runs from 34 to 520 and the wood over it from 26 to 514, so a
  // dark strip of 6 remains below.
  let s = rect(6, roof + 8, width - 12, height - roof - 8, dark(wood, 0.3), 12) + rect(6, roof, width - 12, height - roof - 6, wood, 12);
  s += rect(10, roof + 4, width - 20, 4, light(wood, 0.4), 2);
  // The cork is inset by `edge` on each side of the wood: x from 22 to 938 inside a frame from 6
  // to 954.
  s += rect(6 + edge, roof + edge, width - 2 * edge - 12, height - roof - 2 * edge - 6, cork, 6);
  s += rect(6 + edge, roof + edge, width - 2 * edge - 12, 9, dark(cork, 0.2), 4, 'opacity=".55"');
  // Specks of the cork, lighter or darker at even odds. Their centres keep at least 30 from the
  // sides, so even the widest, 3.6, stays off the frame.
  for (let i = 0; i < 260; i++) {
    const x = 30 + random() * (width - 60);
    const y = roof + 28 + random() * (height - roof - 60);
    s += oval(x, y, 1 + random() * 2.6, 1 + random() * 1.6, random() > 0.5 ? dark(cork, 0.14) : light(cork, 0.3), 'opacity=".6"');
  }
  for (let i = 0; i < 22; i++) s += oval(40 + random() * (width - 80), roof + 34 + random() * (height - roof - 76), 2, 2, dark(cork, 0.42));
  s +=
    path(`M0 ${roof + 4}L${width * 0.04} 4H${width * 0.96}L${width} ${roof + 4}Z`, '#c8422f') +
    path(`M${width * 0.04} 4H${width * 0.96}l6 7H${width * 0.04 - 6}Z`, '#e26a52');
  // The grooves lean outwards to follow the slanting roof: near the middle they are almost
  // upright, while at width 960 the one from x 34 ends near 27.5 and the one from 918 near 924.4.
  for (let x = 34; x < width - 20; x += 34) s += line(`M${x} 8L${x - (x / width - 0.5) * -14} ${roof}`, '#a83522', 2, 'opacity=".6"');
  return drawn(width, height, s);
}

const pin = (x: number, y: number, color: string): string =>
  oval(x + 3, y + 6, 8, 4, C.shade, 'opacity=".25"') +
  oval(x, y, 8, 8, dark(color, 0.2)) +
  oval(x, y - 1.5, 7, 6.5, color) +
  oval(x - 2, y - 4, 2.4, 1.8, light(color, 0.7));

/** Draws a large sheet with one curled corner. */
function sheet(width: number, height: number, color: string): Drawing {
  // The margins of 8 and 12 leave room for the shadow, which is shifted by 4 and 5: on a sheet 640
  // wide the paper ends at 632 and its shadow at 636.
  const right = width - 8;
  const low = height - 12;
  // Size of the missing corner. The outline cuts it off, and a darker triangle folded back over
  // the paper uses the same two end points, so both must change together.
  const curl = 26;
  return drawn(
    width,
    height,
    path(`M8 16H${right}V${low - curl}L${right - curl} ${low + 3}H8Z`, C.shade, 'opacity=".2" transform="translate(4 5)"') +
      path(`M8 12H${right}V${low - curl}L${right - curl} ${low}H8Z`, color) +
      path(`M${right} ${low - curl}L${right - curl} ${low}L${right - curl + 3} ${low - curl + 4}Z`, dark(color, 0.16)) +
      pin(width / 2, 14, C.tomato),
  );
}

/** Draws a small note. Each topic on the board has one in its own colour. */
const note = (color: string, turn: number): Drawing =>
  drawn(
    150,
    72,
    g(
      75,
      38,
      rect(-66, -27, 132, 58, C.shade, 3, 'opacity=".2"') + rect(-68, -31, 132, 58, color, 3) + rect(-24, -37, 48, 13, '#ffffff', 2, 'opacity=".55"'),
      turn,
    ),
  );

/**
 * The string replacement touches only the first `<g `, the outer group, so the stamp fades as a
 * whole and crossing shapes don't show through each other. It depends on how `g` writes its tag:
 * without that exact text the opacity is silently left out.
 */
const stamp = drawn(
  92,
  92,
  g(
    46,
    46,
    oval(0, 0, 40, 40, 'none', 'stroke="#d9402f" stroke-width="4"') +
      oval(0, 0, 33, 33, 'none', 'stroke="#d9402f" stroke-width="1.5"') +
      path('M0 -13L4 -3H14L6 4L9 14L0 8L-9 14L-6 4L-14 -3H-4Z', '#d9402f') +
      text(0, -18, '永兴镇', 13, '#d9402f') +
      text(0, 27, '居委会', 13, '#d9402f'),
    -14,
    0.94,
  ).replace('<g ', '<g opacity=".72" '),
);

/** A coupon of the barber 剪刀手, half torn off. */
const coupon = drawn(
  150,
  86,
  rect(4, 8, 142, 74, C.shade, 4, 'opacity=".18"') +
    path('M2 4H146V78H96L88 70L80 79L70 71L62 78H2Z', '#ffe08a') +
    line('M72 10V72', '#d9a23a', 2, 'stroke-dasharray="5 5"') +
    text(38, 36, '剪刀手', 17, C.ink) +
    text(38, 60, '理发', 17, C.ink) +
    text(110, 36, '剪一半', 17, C.tomatoDark) +
    text(110, 58, '不要钱', 17, C.tomatoDark),
);

/** Draws the plan of the new district. */
function plan(): Drawing {
  // Towers grow upwards from a common base at 134, just where the ground line is painted. Each
  // floor takes 13: five floors put the top at 63, eight at 24.
  const tower = (x: number, floors: number, color: string): string => {
    let s = rect(x, 128 - floors * 13, 44, floors * 13 + 6, color, 3) + rect(x + 38, 128 - floors * 13, 6, floors * 13 + 6, dark(color, 0.2), 2);
    // Floor 0 is the lowest, with windows from 120 to 127. The last window column ends at 32,
    // clear of the shaded side that begins at 38.
    for (let floor = 0; floor < floors; floor++)
      for (const at of [6, 16, 26]) s += rect(x + at, 133 - (floor + 1) * 13, 6, 7, '#ffffff', 1, 'opacity=".75"');
    return s;
  };
  return drawn(
    230,
    160,
    rect(0, 0, 230, 160, '#2f74c0', 8) +
      rect(7, 7, 216, 146, 'none', 5, 'stroke="#dcecfb" stroke-width="1.5" stroke-dasharray="6 5"') +
      tower(22, 5, '#8fc0ea') +
      tower(72, 8, '#a9d0f0') +
      tower(124, 6, '#8fc0ea') +
      tower(170, 3, '#a9d0f0') +
      line('M14 135H216', '#dcecfb', 3) +
      text(186, 34, '永兴新区', 16, '#ffffff'),
  );
}

/** Two rings in a heart, for the notice about weddings. */
const rings = drawn(
  120,
  84,
  path('M60 76C10 44 18 10 42 10C52 10 58 18 60 24C62 18 68 10 78 10C102 10 110 44 60 76Z', '#ff9db2') +
    oval(46, 44, 17, 17, 'none', 'stroke="#ffc53a" stroke-width="6"') +
    oval(72, 44, 17, 17, 'none', 'stroke="#ffe08a" stroke-width="6"'),
);

/** The bulletin board seen from near, as `game/board/<name>`. */
export default {
  board: board(960, 520),
  sheet: sheet(640, 386, '#fffaf0'),
  advice: sheet(500, 420, '#f3f7ff'),
  note1: note('#ffe08a', -2),
  note2: note('#ffc2b4', 1.5),
  note3: note('#bfe8c9', -1),
  note4: note('#c4d4f4', 2),
  stamp,
  coupon,
  plan: plan(),
  rings,
  pin: drawn(24, 24, pin(11, 10, C.plate)),
} satisfies Record<string, Drawing>;
