/*
 * Builds a set of SVG pictures by joining strings of shapes; whatever is joined later lies on top,
 * so the order of each sum is the order of its layers. The hall must be finished before the foyer,
 * which takes over its markup, moves it and sets a desk in front. Everything is drawn once when
 * the module loads, and the default export hands the results out by name.
 */
import { g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { handTools } from '../people/handTools';
import { centred, type Drawing, drawn } from '../picture';

// ——— the hall; the screen of 1024 × 576 is in its middle
const [WIDTH, HEIGHT, MIDDLE, FLOOR] = [1640, 672, 820, 366];
/**
 * The screen's upper edge within the hall: (672 - 576) / 2 = 48. The foyer moves the hall up by
 * the same amount, written there as a plain number, so change both together.
 */
const TOP = 48;
const velvet = ['#8f3a56', '#6b2742'] as const;
const hall = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, FLOOR + 14, '#7a2f4a') +
    many(29, (i) => {
      // The folds run from x = -46 to 1634, so the curtain is cut off at both sides and shows no
      // end. Their hems reach below FLOOR, where the floor painted later covers them.
      const x = i * 60 - 46;
      return path(`M${x} 0Q${x + 26} 190 ${x + 6} ${FLOOR + 12}H${x + 40}Q${x + 50} 190 ${x + 36} 0Z`, velvet[i % 2]!);
    }) +
    many(15, (i) => {
      // Fifteen swags of 118 make 1770, centred on MIDDLE: they start at 820 - 885 = -65 and end
      // at 1705, past both sides. Each draws only its left knob; the next swag supplies the right
      // one.
      const x = MIDDLE - 7.5 * 118 + i * 118;
      return (
        path(`M${x} 0V${TOP}Q${x + 59} ${TOP + 58} ${x + 118} ${TOP}V0Z`, '#a8485e') +
        line(`M${x} ${TOP}Q${x + 59} ${TOP + 58} ${x + 118} ${TOP}`, C.sun, 5) +
        oval(x, TOP + 2, 6, 8, C.sun)
      );
    }) +
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, '#b9774e') +
    rect(0, FLOOR - 6, WIDTH, 12, '#e2a873') +
    many(20, (i) => line(`M${MIDDLE + (i - 9.5) * 86} ${FLOOR + 6}L${MIDDLE + (i - 9.5) * 156} ${HEIGHT}`, '#a3653f', 4)) +
    g(
      MIDDLE,
      TOP + 466,
      oval(0, 4, 452, 94, '#8f3a56') + oval(0, 0, 436, 84, '#b0506a') + oval(0, 0, 404, 71, 'none', `stroke="${C.sun}" stroke-width="4"`),
    ),
);

/** The foyer of the auction house, with the desk where things are handed in for sale. */
const foyer = drawn(
  1440,
  576,
  g(-100, -48, hall.svg) +
    g(
      980,
      366,
      oval(130, 206, 250, 14, C.shade, 'opacity=".25"') +
        rect(-110, 4, 480, 200, '#8a4a3a', 12) +
        many(6, (i) => rect(-92 + i * 76, 34, 58, 150, '#a05a44', 8)) +
        rect(-124, -12, 508, 30, '#e2a873', 9) +
        rect(-124, -12, 508, 9, '#f4cf9a', 5),
    ),
);
/**
 * Twelve wedges, 30 degrees apart, fill the full turn. The gradient uses user space so that it
 * fades with the distance from the common centre; by default it would be fitted to the box of each
 * wedge.
 */
const rays = centred(
  520,
  520,
  '<radialGradient id="raysOut" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="250"><stop offset="0" stop-color="#fff0b8" stop-opacity=".55"/><stop offset="1" stop-color="#ffe9a0" stop-opacity="0"/></radialGradient>' +
    many(12, (i) => g(0, 0, path('M-10 0L-34-250H34L10 0Z', 'url(#raysOut)'), i * 30)),
);
/**
 * Without gradientUnits the gradient stretches to the oval's box, so the light fades out exactly
 * at its edge.
 */
const glow = centred(
  420,
  340,
  '<radialGradient id="lotLight"><stop offset="0" stop-color="#fff3c8" stop-opacity=".8"/><stop offset="1" stop-color="#fff0c0" stop-opacity="0"/></radialGradient>' +
    oval(0, 0, 205, 165, 'url(#lotLight)'),
);
const chair = drawn(
  124,
  172,
  g(
    62,
    164,
    oval(0, 0, 58, 8, C.shade, 'opacity=".22"') +
      rect(-46, -158, 92, 112, '#5a2f3a', 20) +
      rect(-38, -150, 76, 96, '#c9506a', 15) +
      rect(-38, -150, 76, 14, '#de7a8e', 10) +
      rect(-50, -60, 100, 20, '#5a2f3a', 9) +
      rect(-40, -42, 11, 42, '#5a2f3a', 3) +
      rect(29, -42, 11, 42, '#5a2f3a', 3),
  ),
);
/** The plinth for the thing that is being sold. */
const plinth = drawn(
  190,
  116,
  g(
    95,
    18,
    oval(0, 88, 88, 9, C.shade, 'opacity=".28"') +
      path('M-58 0H58L44 88H-44Z', '#f0dfc0') +
      path('M-58 0H-20L-14 88H-44Z', '#fffaf0') +
      rect(-72, -12, 144, 17, '#dd9322', 6) +
      rect(-72, -14, 144, 14, C.sun, 6) +
      rect(-66, -13, 132, 4, '#ffe08a', 2),
  ),
);

/** A fly in the hall. `wings`: degrees by which they are turned apart. */
const fly = (wings: number): Drawing =>
  centred(
    52,
    44,
    g(
      0,
      4,
      oval(-8, -11, 12, 6.5, '#dff4fb', `opacity=".95" transform="rotate(${-30 - wings} -8 -11)"`) +
        oval(7, -11, 12, 6.5, '#dff4fb', `opacity=".95" transform="rotate(${26 + wings} 7 -11)"`) +
        oval(0, 0, 11, 8, '#33304a') +
        oval(11, -1, 6, 6, '#4a4268') +
        oval(14, -4, 2.6, 2.6, '#e8492f') +
        line('M-5 6l-4 4M1 7v6M7 7l4 4', '#33304a', 2),
    ),
  );

const tag = drawn(
  156,
  46,
  g(
    78,
    21,
    path('M-70-19H52L74 0L52 19H-70Z', '#e2cda2', 'transform="translate(0 4)"') +
      path('M-70-19H52L74 0L52 19H-70Z', '#fff3d6') +
      oval(52, 0, 5, 5, '#c98d5c'),
  ),
);
/**
 * The outer frame's stroke of 8 reaches 4 beyond its rectangle, which brings it to the paper's 244
 * × 108. Turned by 9 degrees, that needs about 258 × 145, so longer words or a steeper turn must
 * still fit in 280 × 160.
 */
const stamp = (words: string, ink: string): Drawing =>
  centred(
    280,
    160,
    g(
      0,
      0,
      rect(-122, -54, 244, 108, '#fffaf0', 20, 'opacity=".9"') +
        rect(-118, -50, 236, 100, 'none', 18, `stroke="${ink}" stroke-width="8"`) +
        rect(-106, -38, 212, 76, 'none', 12, `stroke="${light(ink, 0.3)}" stroke-width="3"`) +
        text(0, 24, words, 68, ink),
      -9,
    ),
  );

/**
 * `satisfies` checks that every entry is a Drawing and still keeps the exact names for importers.
 * The two flies differ only in their wings, so showing them in turn looks like fluttering.
 */
export default {
  /** The player's own paddle, on the button for bids. */
  paddle: centred(64, 84, g(-5, 30, handTools.bidPaddle, 10, 0.52)),
  hall,
  foyer,
  rays,
  glow,
  chair,
  plinth,
  fly1: fly(0),
  fly2: fly(26),
  tag,
  sold: stamp('成交', C.tomatoDark),
} satisfies Record<string, Drawing>;
