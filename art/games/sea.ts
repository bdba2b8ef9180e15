/*
 * Composes the seaside pictures as SVG strings, once, when the module loads. Helpers return bare
 * markup around a given point, and `drawn` turns the finished markup into a `Drawing` with its
 * size. The four shore strips share one width and one curve, which is what lets copies stand side
 * by side, and `ends` cuts a left and a right end out of each finished strip. Strips are built by
 * functions that run on the spot, so the constants they use have to stand above them. Within a
 * picture, later markup covers earlier markup.
 */
import { dark, g, light, line, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';
import { water as things } from '../things/water';

/**
 * The inner group moves a 32-unit icon by half its size and scales it, so its middle lies on (x,
 * y) and the outer group turns it around that middle. At size 64 the offset is -32 and the scale
 * 2. Icons of this game win over the general emoji. The `!` checks nothing at run time, so a name
 * has to exist in one of the two.
 */
const thing = (icon: string, x: number, y: number, size: number, turn = 0): string =>
  g(x, y, g((-size * 16) / 32, (-size * 16) / 32, things[icon as keyof typeof things] ?? emoji(icon)!, 0, size / 32), turn);

// ——— pieces that lie side by side along the whole shore: left and right edge fit together

const WIDE = 620;
/** Draws something that reaches over an edge a second time at the other edge, so that pieces can follow each other without a seam. */
const round = (x: number, reach: number, draw: (x: number) => string): string =>
  draw(x) + (x < reach ? draw(x + WIDE) : '') + (x > WIDE - reach ? draw(x - WIDE) : '');
/**
 * The curve starts and ends at the same height, at x 0 and x 620, and that makes neighbouring
 * strips meet. It stays open: fills add `V…H0Z` to close it along the bottom, while foam lines
 * stroke it as it is. Change both ends together or a step appears at each joint.
 */
const shoreLine = (y: number, high: number): string =>
  `M0 ${y}C60 ${y - high} 120 ${y - high} 170 ${y}S290 ${y + high} 350 ${y}S470 ${y - high} 520 ${y - high * 0.3}S590 ${y + high * 0.6} ${WIDE} ${y}`;

/** The sand at low tide: wet, ribbed, with the sky in its puddles. */
const tide = (() => {
  const next = rng(21);
  // A rib is at most 66 long, so it reaches 33 to each side of its x, well inside the 80 passed to
  // `round`. All ribs draw from one generator in a fixed order, so one more or one fewer call of
  // `next` changes every rib after it.
  const ribs = Array.from({ length: 34 }, () => {
    const [x, y, long] = [next() * WIDE, 74 + next() * 300, 26 + next() * 40];
    return round(x, 80, (at) => line(`M${at - long / 2} ${y}q${long / 4}-7 ${long / 2} 0t${long / 2} 0`, next() > 0.5 ? '#c99f66' : '#edd09a', 3.5));
  });
  // Each entry is x, y and half the width. The rim adds 5, so the widest reaches 67, still under
  // 80. As listed, no x is below 80 or above 540, so `round` draws each puddle once; it matters as
  // soon as one is moved nearer to an edge.
  const puddles = [
    [96, 150, 46],
    [330, 232, 62],
    [520, 128, 38],
    [210, 318, 54],
    [470, 344, 44],
  ].map(([x, y, w]) =>
    round(
      x!,
      80,
      (at) =>
        oval(at, y! + 3, w! + 5, w! * 0.3 + 4, '#c49a62') +
        oval(at, y!, w!, w! * 0.3, '#a9dcec') +
        oval(at - w! * 0.2, y! - w! * 0.07, w! * 0.5, w! * 0.1, '#e4f7fc'),
    ),
  );
  // These skip `round`, so they must stay clear of the edges: at size 30, even a turned icon
  // reaches only about 21 from its middle.
  const weed = [
    [40, 250, -20],
    [288, 120, 14],
    [566, 262, 30],
    [412, 170, -8],
  ].map(([x, y, turn]) => thing('seaweed', x!, y!, 30, 70 + turn!));
  return drawn(
    WIDE,
    420,
    path(`${shoreLine(34, 22)}V420H0Z`, '#e6c78c') +
      path(`${shoreLine(58, 20)}V420H0Z`, '#d9b477') +
      ribs.join('') +
      puddles.join('') +
      weed.join(''),
  );
})();

/** The wet sand that a small wave leaves for a moment. */
const wet = drawn(
  WIDE,
  620,
  `<linearGradient id="wet" x2="0" y2="1"><stop offset="0" stop-color="#a8794a" stop-opacity=".42"/><stop offset="1" stop-color="#a8794a" stop-opacity=".1"/></linearGradient>${path(`${shoreLine(22, 16)}V620H0Z`, 'url(#wet)')}`,
);

/** Shallow water that runs up the beach, with an edge of foam. */
const foam = (() => {
  const next = rng(9);
  // Multiplying two random numbers favours small results, so bubbles crowd near the front edge at
  // y 34 and thin out towards 184. Opacity falls along the same way, from about 0.71 to 0.08, and
  // stays above zero only while y is below 204.
  const bubbles = Array.from({ length: 46 }, () => {
    const [x, y, r] = [next() * WIDE, 34 + next() * next() * 150, 3 + next() * 9];
    return round(x, 16, (at) => oval(at, y, r, r * 0.7, '#ffffff', `opacity="${(0.85 - y / 240).toFixed(2)}"`));
  });
  const lace = [66, 112, 170].map((y, i) => line(shoreLine(y, 12 - i * 2), '#ffffff', 7 - i * 2, `opacity="${0.8 - i * 0.22}"`));
  // The two edge lines come last, because the broad one at 26 has to hide the border of the sheet
  // at 24 and the bubbles that touch it.
  return drawn(
    WIDE,
    700,
    `<linearGradient id="sheet" x2="0" y2="1"><stop offset="0" stop-color="#b9e9f5" stop-opacity=".72"/><stop offset=".6" stop-color="#8fd2ea" stop-opacity=".62"/><stop offset="1" stop-color="#8fd2ea" stop-opacity="0"/></linearGradient>` +
      path(`${shoreLine(24, 16)}V700H0Z`, 'url(#sheet)') +
      lace.join('') +
      bubbles.join('') +
      line(shoreLine(26, 16), '#ffffff', 15) +
      line(shoreLine(34, 16), '#dff4fb', 5),
  );
})();

const claw = (x: number, y: number, k: number, turn: number, white = '#ffffff', shade = '#cdeefa'): string =>
  g(
    x,
    y,
    path('M-60 50C-64 0-38-40 8-48C46-54 76-34 82-4C64-20 44-22 30-12C48-10 56 4 54 20C40 6 24 6 14 14C24 20 26 32 20 44C8 30-8 34-14 50Z', white) +
      path('M-46 50C-46 12-24-20 10-26C-6-10-14 10-14 30L-22 50Z', shade),
    turn,
    k,
  );
const surfer = (x: number, y: number, k: number, turn: number): string =>
  g(
    x,
    y,
    path('M-50 20Q0 36 52 10Q30 34-6 36Q-36 36-50 20Z', '#ffc53a') + line('M-34 26Q4 34 40 18', '#e8492f', 4) + thing('crab', 2, -6, 56),
    turn,
    k,
  );
/** The large wave: three rows of foam shaped like claws, and a surfer. */
const breaker = (() => {
  // Four claws 155 apart make exactly 620, so the rhythm carries on across the joint. Every second
  // claw sits 14 lower and is 0.12 larger. At the largest scale used, 1.17, the tip reaches about
  // 96 from x, just within the 100 given to `round`; larger claws need a larger reach.
  const row = (y: number, k: number, from: number, white?: string, shade?: string) =>
    [0, 1, 2, 3]
      .map((i) => round((from + i * 155) % WIDE, 100, (at) => claw(at, y + (i % 2) * 14, k + (i % 2) * 0.12, (i % 3) * 5 - 4, white, shade)))
      .join('');
  const body = (y: number, color: string) => path(`${shoreLine(y, 12)}V820H0Z`, color);
  // Multiplying and taking the remainder scatters the strokes without a generator. For i = 5, x is
  // 685 % 620 = 65 and y is 240 + 415 = 655; since 65 is under 70, a second stroke is drawn at
  // 685.
  const strokes = Array.from({ length: 18 }, (_, i) => {
    const [x, y] = [(i * 137) % WIDE, 240 + ((i * 83) % 420)];
    return round(x, 70, (at) => line(`M${at} ${y}q26-13 54 3`, '#cdeefa', 6, 'opacity=".7"'));
  });
  // Painted from back to front: each body of water covers the feet of the claws that hang into it
  // from the row above. The surfer, buoy and boot follow at the end so that no water hides them.
  return drawn(
    WIDE,
    820,
    body(84, '#8fd4ee') +
      row(72, 1, 70) +
      body(132, '#3f9ccc') +
      row(222, 1.05, 10, '#a6dcf0', '#7cc6e4') +
      body(282, '#58b4dc') +
      row(392, 0.95, 90, '#8fd4ee', '#6cc0e2') +
      body(440, '#4aa6d2') +
      strokes.join('') +
      surfer(330, 196, 1, 12) +
      thing('ring-buoy', 120, 350, 62, -14) +
      thing('hiking-boot', 500, 520, 52, 20),
  );
})();

// ——— rocks and the tub

const rock = (c: string): string =>
  oval(16, 4, 118, 16, C.shade, 'opacity=".2"') +
  path('M-104 6C-118-38-84-88-40-104C4-122 66-106 92-62C112-30 112-6 100 6Z', c) +
  path('M92-62C112-30 112-6 100 6H26C64-10 76-60 40-108C66-102 82-84 92-62Z', dark(c, 0.18)) +
  path('M-40-104C-10-116 20-114 40-108C10-100-30-90-62-60C-70-72-56-94-40-104Z', light(c, 0.3)) +
  line('M-70-30q18 8 30-4M10-64q16 10 30 2M40-20q14 6 26-2', dark(c, 0.26), 4) +
  path('M-104 6C-104-6-96-14-84-12C-70-20-56-12-44-10C-20-18 0-8 20-10C50-18 84-12 100 6Z', '#6fae7a');
/** An old zinc tub, upside down. The player hides in it from the large wave. */
const tub =
  oval(4, 0, 66, 11, C.shade, 'opacity=".26"') +
  path('M-60 0L-44-74Q0-88 44-74L60 0Q0 16-60 0Z', '#3f86d0') +
  path('M20-81Q34-79 44-74L60 0Q44 5 26 7Z', dark('#3f86d0', 0.2)) +
  path('M-44-74L-60 0Q-52 3-46 4L-32-78Z', light('#3f86d0', 0.35)) +
  oval(0, -76, 44, 9, light('#3f86d0', 0.18)) +
  line('M-62 0Q0 18 62 0', light('#3f86d0', 0.3), 8) +
  rect(-30, -44, 60, 17, '#2b2440', 8.5) +
  oval(-14, -35.5, 6.5, 6.5, '#ffffff') +
  oval(14, -35.5, 6.5, 6.5, '#ffffff') +
  oval(-12, -35, 3, 3.4, '#2b2440') +
  oval(16, -35, 3, 3.4, '#2b2440');

// ——— grounds for catching a single creature

const disc = (inner: string, name: string): Drawing =>
  drawn(
    400,
    400,
    `<clipPath id="${name}"><circle cx="200" cy="200" r="184"/></clipPath>` +
      oval(200, 208, 196, 196, C.shade, 'opacity=".3"') +
      oval(200, 200, 196, 196, '#ffffff') +
      `<g clip-path="url(#${name})">${inner}</g>`,
  );
/**
 * Grains fill a square, and the round clip of `disc` cuts off those in the corners. Two layers on
 * one ground need different seeds, or the second colour would land exactly on the first.
 */
const grains = (color: string, seed: number): string => {
  const next = rng(seed);
  return Array.from({ length: 60 }, () => oval(16 + next() * 368, 16 + next() * 368, 2 + next() * 5, 2 + next() * 2, color)).join('');
};
const sand = disc(
  rect(0, 0, 400, 400, '#eccf94') +
    path('M0 250Q120 210 220 262T400 270V400H0Z', '#dfbb7c') +
    grains('#cfa566', 3) +
    grains('#fff0c8', 5) +
    thing('seaweed', 66, 96, 54, 20) +
    thing('starfish', 330, 322, 44, 14),
  'onSand',
);
const water = disc(
  rect(0, 0, 400, 400, '#7cc8de') +
    oval(150, 130, 150, 66, '#a6dfee', 'opacity=".8"') +
    [90, 190, 290].map((y, i) => line(`M${60 + i * 30} ${y}q30-16 60 0t60 0t60 0`, '#ffffff', 5, 'opacity=".6"')).join('') +
    path('M0 330Q90 290 190 336T400 318V400H0Z', '#5cb0cc') +
    thing('seaweed', 330, 300, 74) +
    thing('seaweed', 60, 320, 60, -8),
  'inWater',
);
const rocky = disc(
  rect(0, 0, 400, 400, '#8f86a4') +
    path('M0 120Q80 70 170 116T400 84V0H0Z', '#a9a0bc') +
    path('M0 290Q130 240 230 296T400 280V400H0Z', '#776e90') +
    grains('#b8b0ca', 8) +
    path('M20 330Q70 290 130 334T250 340V400H20Z', '#6fae7a') +
    thing('seaweed', 330, 320, 66, 12),
  'onRock',
);

// ——— the right moment, from −60 to 60 degrees

const gaugeArc = (from: number, to: number, color: string, width: number): string => {
  const at = (degrees: number) => {
    // Zero degrees means straight up here, whereas in SVG it points right, hence the 90 taken off.
    // So `at(0)` gives 220.0 30.0 and `at(60)` gives 386.3 126.0.
    const angle = ((degrees - 90) * Math.PI) / 180;
    return `${(220 + 192 * Math.cos(angle)).toFixed(1)} ${(222 + 192 * Math.sin(angle)).toFixed(1)}`;
  };
  // The flags ask for the short way round, clockwise, so `from` has to be the smaller angle and
  // the span has to stay below 180.
  return line(`M${at(from)}A192 192 0 0 1 ${at(to)}`, color, width);
};
/**
 * Each narrower band covers the middle of the one before. That leaves green up to 19 degrees,
 * yellow from 19 to 34, coral from 34 to 60, and a white rim 5 wide.
 */
const gauge = (green: string): Drawing =>
  drawn(
    440,
    150,
    gaugeArc(-60, 60, '#ffffff', 42) + gaugeArc(-60, 60, '#f0a08a', 32) + gaugeArc(-34, 34, '#ffd873', 32) + gaugeArc(-19, 19, green, 32),
  );

/** Draws the left and the right end of a wave, where it bends back to the sea. */
function ends(name: string, { height, svg }: Drawing): Record<string, Drawing> {
  // The whole strip is kept and only clipped. The side that meets the next strip stays uncut from
  // top to bottom, so it still fits. The clip id joins name and end, as in `tideLeft`, because ids
  // must differ when several drawings share a document.
  const side = (end: string, bend: string): Drawing =>
    drawn(WIDE, height, `<clipPath id="${name}${end}"><path d="${bend}"/></clipPath><g clip-path="url(#${name}${end})">${svg}</g>`);
  return {
    [`${name}Left`]: side('Left', `M${WIDE} 0C330 10 70 ${height * 0.3} 0 ${height}H${WIDE}Z`),
    [`${name}Right`]: side('Right', `M0 0C290 10 550 ${height * 0.3} ${WIDE} ${height}H0Z`),
  };
}

export default {
  ...ends('tide', tide),
  ...ends('wet', wet),
  ...ends('foam', foam),
  ...ends('breaker', breaker),
  gauge: gauge('#6fc46a'),
  gaugeOn: gauge('#3fe07a'),
  needle: drawn(26, 56, path('M13 0L24 30Q13 56 2 30Z', C.ink) + path('M13 5L20 30Q13 46 13 46Z', '#7a6aa8')),
  tide,
  wet,
  foam,
  breaker,
  rock: drawn(236, 136, g(116, 118, rock('#9a90a8')), [4, 4, 4, 6]),
  tub: drawn(136, 108, g(68, 92, tub), [4, 4, 4, 4]),
  sand,
  water,
  rocky,
  /** A hole in the sand, and the water that spurts out of it. */
  hole: drawn(34, 16, oval(17, 8, 16, 7, '#b8905a') + oval(17, 7, 8, 3.6, '#6b4a34')),
  spout: drawn(
    44,
    64,
    line('M22 62Q21 40 12 26M22 62V16M22 62Q24 40 34 28', '#bfeaf8', 5) +
      [
        [8, 20],
        [37, 22],
        [22, 8],
      ]
        .map(([x, y]) => oval(x!, y!, 3.4, 4.4, '#e4f7fc'))
        .join(''),
  ),
  pool: drawn(130, 62, oval(65, 33, 64, 28, '#c49a62') + oval(65, 30, 57, 24, '#6fc0d8') + oval(52, 24, 30, 9, '#b8e6f2')),
  spark: drawn(40, 40, path('M20 2Q22 18 38 20Q22 22 20 38Q18 22 2 20Q18 18 20 2Z', '#ffffff')),
  sparks: drawn(
    120,
    90,
    ['M20 60L40 36L48 54L70 20', 'M60 74L78 52L84 66L106 40', 'M16 26L30 14L36 26']
      .map((d) => line(d, '#ffe45a', 7) + line(d, '#ffffff', 2.5))
      .join(''),
  ),
} as Record<string, Drawing>;
