/*
 * Builds the SVG pictures of a game of salvage from a river once, when the module loads: the bank,
 * a tarpaulin, a bag with its pocket, a tub, and the finds. Most finds are emoji enlarged by
 * `found` and hung with weed, while the chest and the tyre are drawn by hand. The bank scatters
 * its waves and nails with a seeded generator, so it looks the same each time as long as the order
 * of the calls stays the same.
 */
import * as city from '../gen/city';
import { g, line, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';

// ——— the river bank, around the middle of the screen

const [WIDTH, HEIGHT] = [1640, 672] as const;
/**
 * Height at which the river begins; the far bank and the skyline are placed relative to it.
 */
const WATER = 168;
/**
 * Upper edge of the quay. The river is what lies between, 254 - 168 = 86 high.
 */
const QUAY = 254;
const planks = ['#d9a86c', '#d3a064', '#dfb078'] as const;
/**
 * Wrapped in a function that runs at once, so that the generator and its lists stay out of the
 * rest of the module.
 */
const quay = (() => {
  // Waves and nails draw from this one sequence, and the waves come first. Adding a wave, or
  // another call before the nails, would therefore move all nails as well.
  const next = rng(7);
  const waves = Array.from({ length: 40 }, (_, i) => {
    // The height lies between 182 and 246, so the waves stay inside the river, which ends at 254.
    const [x, y] = [next() * WIDTH, WATER + 14 + next() * 64];
    return line(`M${x} ${y}q9-6 18 0t18 0`, i % 2 ? '#a8def0' : '#4fa2cc', 3.5);
  });
  const nails = Array.from({ length: 34 }, () => {
    // Rounding down gives rows 0 to 8, and 46 is the step of the planks, so a joint always begins
    // 4 below the upper edge of a plank. Row 8 gives 254 + 4 + 368 = 626, and the joint of 36 ends
    // at 662, still inside the picture.
    const [x, y] = [next() * WIDTH, QUAY + 4 + Math.floor(next() * 9) * 46];
    return rect(x, y, 3, 36, '#b98a5c') + oval(x - 6, y + 6, 2, 2, '#8a5a3c');
  });
  // Planks have to come before the nails, which they would otherwise cover. The dark beam comes
  // last and hides the line where water and wood meet.
  return drawn(
    WIDTH,
    HEIGHT,
    rect(0, 0, WIDTH, HEIGHT, '#a9def3') +
      g(0, WATER - 10, city.skyline(WIDTH, 12, '#a8d4e4', '#e8f6f8', 96)) +
      rect(0, WATER - 16, WIDTH, 14, '#8fcf7a') +
      rect(0, WATER - 4, WIDTH, 5, '#6fae5a') +
      rect(0, WATER, WIDTH, QUAY - WATER, '#68b8dc') +
      waves.join('') +
      rect(0, QUAY, WIDTH, HEIGHT - QUAY, '#b98a5c') +
      Array.from(
        { length: 10 },
        (_, i) => rect(0, QUAY + i * 46, WIDTH, 42, planks[i % 3]!, 2) + rect(0, QUAY + i * 46, WIDTH, 4, '#eac48e', 2),
      ).join('') +
      nails.join('') +
      rect(0, QUAY - 6, WIDTH, 10, '#8a5a3c', 3),
  );
})();

/**
 * One outline serves the shadow, the dark hem and the lighter cloth, so a change of shape reaches
 * all three.
 */
const edge = 'M14 62Q40 8 130 12L500 0Q590-2 608 62L630 262Q632 318 560 318L70 324Q0 322 2 262Z';
/**
 * The cloth is the outline made smaller and moved by 12: its right edge comes to about 630 * 0.962
 * + 12 = 618 and its lower edge to 324 * 0.93 + 12 = 313, which leaves a hem of some 12 all round.
 * Highlights are given by middle and half width, and are a fifth as high as they are wide.
 */
const tarp = drawn(
  632,
  326,
  path(edge, C.shade, 'opacity=".2" transform="translate(4 9)"') +
    path(edge, '#3f8f9a') +
    g(12, 12, path(edge, '#58b0b8'), 0, '.962 .93') +
    Array.from({ length: 13 }, (_, i) => line(`M${50 + i * 44} 24L${24 + i * 46} 302`, '#4aa0aa', 2)).join('') +
    Array.from({ length: 6 }, (_, i) => line(`M24 ${62 + i * 42}H606`, '#4aa0aa', 2)).join('') +
    [
      [100, 282, 60],
      [330, 292, 90],
      [540, 262, 50],
      [210, 52, 50],
    ]
      .map(([x, y, w]) => oval(x!, y!, w!, w! * 0.2, '#a8e0ea', 'opacity=".7"'))
      .join(''),
  [4, 4, 8, 14],
);

const sack = 'M0 76Q0 26 60 22H246Q306 26 306 76V294Q306 322 278 322H28Q0 322 0 294Z';
/**
 * The handle is painted before the sack, whose upper edge at 22 hides the ends of the handle at
 * 30. The dark inside and the front flap from 270 on follow, and the straps come last, over the
 * seam.
 */
const bag = drawn(
  306,
  336,
  path(sack, C.shade, 'opacity=".24" transform="translate(4 9)"') +
    path('M100 30Q100 0 153 0T206 30', 'none', 'stroke="#8a4a2a" stroke-width="12"') +
    path(sack, '#c8603a') +
    path('M10 78Q10 38 62 34H244Q296 38 296 78V270H10Z', '#7a3a2a') +
    path('M0 270H306V306Q306 334 278 334H28Q0 334 0 306Z', '#e07a4a') +
    rect(0, 268, 306, 6, '#f0a070', 3) +
    [32, 274].map((x) => rect(x - 8, 260, 16, 40, '#f0c890', 4) + rect(x - 11, 284, 22, 16, C.sun, 4)).join(''),
  [4, 8, 8, 12],
);
/**
 * The dashed line is moved in by 3, so that its full width stays inside the square.
 */
const pocket = drawn(
  84,
  84,
  rect(0, 0, 84, 84, '#fff3dc', 14, 'opacity=".24"') + rect(3, 3, 78, 78, 'none', 12, 'stroke="#ffe2b8" stroke-width="3.5" stroke-dasharray="10 8"'),
);

/**
 * The dark opening lies over the front of the tub, and the things sticking out are painted after
 * it, so that they seem to rise from inside.
 */
const tub = drawn(
  124,
  112,
  oval(62, 106, 58, 9, '#3b2a6b', 'opacity=".22"') +
    path('M2 30H122L110 104H14Z', '#3f8052') +
    path('M2 30H24L32 104H14Z', '#6fb583') +
    oval(62, 30, 62, 13, '#2a4a38') +
    rect(32, 52, 60, 30, '#e8f4e0', 6) +
    path('M28 22L50 0L68 24Z', '#d9a060') +
    oval(86, 20, 14, 12, '#8a98b0'),
  [2, 2, 2, 6],
);

// ——— finds

const weed = (x: number, y: number, size = 1): string =>
  g(
    x,
    y,
    line('M0-6Q8 10 0 22T4 44M10-6Q4 8 12 18', '#4f9a4a', 6) + path('M-2 8q-12 0-12 10q10 2 12-6M4 26q12-2 14 8q-10 4-14-4', '#6fbf4f'),
    0,
    size,
  );
/**
 * Drawn around its own middle, then enlarged by 1.45 and moved to 100, 90. The widest part, from
 * -66 to 66, comes to lie between about 4 and 196, which just fits the picture of 200.
 */
const chest = g(
  100,
  90,
  path('M-62-18V40Q-62 46-56 46H56Q62 46 62 40V-18Z', '#6a6078') +
    path('M-62-18V-28Q-60-56-30-56H30Q60-56 62-28V-18Z', '#8a8098') +
    path('M-54-26Q-52-48-28-50H0Q-30-44-38-22Z', '#b0a8bc') +
    rect(-66, -22, 132, 12, '#544a62', 4) +
    [-42, 42].map((x) => rect(x - 8, -54, 16, 100, '#c8703a', 3) + rect(x - 8, -54, 5, 100, '#e8a060', 2)).join('') +
    rect(-17, -28, 34, 36, C.sun, 7) +
    rect(-17, -28, 34, 7, '#ffe9a0', 4) +
    oval(0, -10, 5, 5, '#7a4a10') +
    rect(-2.5, -8, 5, 11, '#7a4a10', 2) +
    oval(-26, 26, 9, 5, '#b0603a', 'opacity=".6"') +
    oval(22, 34, 12, 5, '#b0603a', 'opacity=".6"'),
  0,
  1.45,
);
/**
 * The centre is fixed at 80, 80, the middle of a picture of 160. Without dashes the empty string
 * itself is inserted, so the attribute is left out and the line is solid.
 */
const ring = (r: number, color: string, width: number, dashes = ''): string =>
  `<circle cx="80" cy="80" r="${r}" fill="none" stroke="${color}" stroke-width="${width}" ${dashes && `stroke-dasharray="${dashes}"`}/>`;
/**
 * The rubber covers 56 ± 17, from 39 to 73. The broken ring at 66 makes the tread, and the one at
 * 39 marks the inner edge.
 */
const tyre = ring(56, '#3d3a50', 34) + ring(66, '#57506f', 6, '16 9') + ring(39, '#57506f', 5);

/** Draws a thing that the player has pulled out of the river: wet, with weed on it. */
const found = (name: string, size: number, green: readonly (readonly [x: number, y: number, size: number])[] = []): Drawing =>
  drawn(size, size, g(0, 0, emoji(name)!, 0, size / 32) + green.map(([x, y, k]) => weed(x * size, y * size, k)).join(''), [6, 6, 6, 10]);

/**
 * The first argument of `found` is the name of an emoji and often differs from the key, as with
 * `pan` and `cooking`; it must exist, since the result is used unchecked. Emoji are scaled by size
 * / 32. Weed is placed in fractions of the size, so it keeps its place when a find is resized: on
 * the bicycle, 0.2 and 0.3 of 190 give 38 and 57. A find without a list stays bare.
 */
export default {
  quay,
  tarp,
  bag,
  pocket,
  tub,
  drop: drawn(10, 14, path('M5 0q6 9 0 13q-7-3 0-13Z', '#8fd4f5')),
  chest: drawn(200, 164, chest + weed(14, 34, 1.1) + weed(182, 70, 0.9), [4, 4, 4, 4]),
  tyre: drawn(160, 160, tyre + weed(30, 20, 1), [4, 4, 4, 4]),
  bicycle: found('bicycle', 190, [[0.2, 0.3, 1.1]]),
  television: found('television', 170, [[0.05, 0.4, 1]]),
  cabinet: found('file-cabinet', 170, [[0.78, 0.2, 1]]),
  anchor: found('anchor', 160, [[0.4, 0.3, 0.9]]),
  cart: found('shopping-cart', 170, [[0.6, 0.4, 0.9]]),
  stop: found('stop-sign', 140),
  guitar: found('guitar', 160, [[0.2, 0.5, 0.8]]),
  fax: found('fax-machine', 140, [[0.7, 0.2, 0.8]]),
  pan: found('cooking', 130),
  telephone: found('telephone', 116),
  trumpet: found('trumpet', 130, [[0.5, 0.4, 0.7]]),
  teapot: found('teapot', 112),
  trophy: found('trophy', 110),
  clock: found('alarm-clock', 104),
  boot: found('hiking-boot', 108, [[0.4, 0.1, 0.7]]),
  shoe: found('high-heeled-shoe', 100),
  radio: found('radio', 116),
  umbrella: found('umbrella', 130),
  fish: found('tropical-fish', 100),
  medal: found('sports-medal', 92),
} satisfies Record<string, Drawing>;
