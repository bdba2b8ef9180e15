/*
 * Draws what a battle on the sand table needs: the table itself, fields, castles, soldiers,
 * obstacles, signs for fights and orders, and moods. A camp's number is the link between the
 * pieces: it picks the colours from the lists below and also ends the exported name, so `f3`, `c3`
 * and `n3` belong together. All drawings are made once when the module loads.
 */
import { beasts, drawBeast } from '../animals/beasts';
import { type Mug, mug } from '../gen/mug';
import { dark, g, light, line, many, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

/** Colours of the camps, by number: 0 for fields without an owner, 1 for the player, 2 to 6 for opponents. */
export const CAMP = ['#d8b878', '#4a8fdc', '#e8604a', '#4aa860', '#9a6cd0', '#e08a2c', '#2f9c94'] as const;
const FIELD = ['#f0d59a', '#86b8ec', '#f28e6c', '#92cd8c', '#c3a2e6', '#f3bd6e', '#7fccc4'] as const;
/**
 * `CAMP`, `FIELD` and this list share one index and need the same length and order. Castle 3 takes
 * its walls from here and its flag from `CAMP[3]`, and the `!` at the lookups would hide a missing
 * entry from the type checker.
 */
const WALL = ['#ecd3a0', '#b9d6f4', '#f7b592', '#c2e6b8', '#dcc8f2', '#f8dca4', '#b4e4de'] as const;
const INK = '#4a2f3a';

// ——— the table, in the light of the arcade

const [WIDE, HIGH] = [1440, 576];
/**
 * Width of the sand. It lies around the middle of the picture at 720, so it runs from 389 to 1051.
 */
const BED = 662;
/**
 * Used for the grains of the table alone. The fields have generators of their own, so a change in
 * the number of grains leaves them as they are.
 */
const chance = rng(6);
/**
 * Only the centre of a grain is kept inside the rectangle, so a grain at the border can stick out
 * by its radius, up to 2.4.
 */
const grains = (x: number, y: number, w: number, h: number, n: number): string =>
  many(n, () => oval(x + chance() * w, y + chance() * h, 1.4 + chance(), 1.1, dark('#e4c384', chance() < 0.5 ? 0.14 : -0.1)));
/**
 * The two wooden frames run from y -12 to 598, so their rounded corners fall outside the picture's
 * 0 to 576 and the table seems to go on above and below.
 */
const table =
  rect(0, 0, WIDE, HIGH, '#4b3f86') +
  (
    [
      [120, 110, '#ff7fa0'],
      [1330, 250, '#47bfe6'],
      [230, 500, '#ffc53a'],
      [1240, 40, '#4fc07a'],
    ] as const
  )
    .map(([x, y, c]) => oval(x, y, 150, 100, c, 'opacity=".2"'))
    .join('') +
  g(
    WIDE / 2,
    0,
    rect(-BED / 2 - 16, -12, BED + 32, 610, '#6b4630', 12) +
      rect(-BED / 2 - 10, -12, BED + 20, 610, '#b07a4c', 10) +
      rect(-BED / 2, 0, BED, HIGH, '#e4c384') +
      grains(-BED / 2, 0, BED, HIGH, 260),
  );

// ——— fields, castles and soldiers

const field = (color: string, seed: number): Drawing => {
  // A generator for each field makes its specks depend on its seed alone. Camps use the seeds 3 to
  // 9 and the free grounds 20 to 26, so no two fields share a pattern by sharing a seed.
  const r = rng(seed);
  // The dark square ends at y 29 and the bright one at 26. The strip of 3 between them looks like
  // the thickness of the field.
  return centred(
    56,
    58,
    rect(-27, -25, 54, 54, dark(color, 0.24), 10) +
      rect(-27, -27, 54, 53, color, 10) +
      rect(-22, -24, 44, 4, '#fff', 2, 'opacity=".35"') +
      many(3, () => oval(-18 + r() * 36, -14 + r() * 32, 1.7, 1.3, dark(color, 0.2))),
  );
};
/** Colours of the ground around each castle, for fields that nobody owns. They differ a little. */
const GROUNDS = ['#f0d59a', '#f6e0ae', '#e9c98a', '#efd9b4', '#e4cf9c', '#f3cfa0', '#ead5a0'] as const;

/** Draws a sandcastle, with its middle in the middle of its field. */
const castle = (camp: number): Drawing => {
  const c = WALL[camp]!;
  const flag = CAMP[camp]!;
  // The group's origin is on the axis of the towers, left of the picture's middle, because the
  // flag needs room on the right: its tip at 44 comes to 42 + 44 = 86 of 92.
  return drawn(
    92,
    118,
    g(
      42,
      92,
      oval(5, 12, 42, 11, C.shade, 'opacity=".26"') +
        path('M-38 12L-32-26H32L38 12Z', c) +
        path('M12-26H32L38 12H18Z', dark(c, 0.14)) +
        [-32, -15, 2, 19].map((x) => rect(x, -37, 13, 15, c, 3) + rect(x, -37, 13, 4, light(c, 0.5), 2)).join('') +
        path('M-21-35L-17-60H17L21-35Z', c) +
        path('M7-35H21L17-60H8Z', dark(c, 0.14)) +
        [-18, -5, 8].map((x) => rect(x, -69, 10, 12, c, 3)).join('') +
        line('M0-67V-90', '#8a5a3c', 3.4) +
        path('M2-91L44-84L36-74L44-64L2-68Z', flag) +
        oval(18, -78, 11, 10, '#fffaf0', 'opacity=".9"'),
    ),
  );
};
/**
 * `large` adds a golden band at the hat and nothing else. Both kinds measure 18 × 30, so one can
 * take the other's place without a new layout.
 */
const man = (camp: number, large: boolean): Drawing => {
  const c = dark(CAMP[camp]!, 0.14);
  return drawn(
    18,
    30,
    g(
      9,
      27,
      oval(1, 1, 8, 2.6, C.shade, 'opacity=".3"') +
        line('M-3-4L-1 0M3-4L1 0', dark(c, 0.35), 3) +
        path('M-6-4C-7-14 7-14 6-4Z', c) +
        oval(0, -17, 7, 6.6, '#ffe3bd') +
        path('M-8-18C-8-28 8-28 8-18Z', dark(c, 0.15)) +
        (large ? line('M-8-18H8', '#ffc53a', 3) : '') +
        oval(-1, -15.6, 1.2, 1.6, INK) +
        oval(4, -15.6, 1.2, 1.6, INK),
    ),
  );
};
/**
 * Camp 0 means no owner and gets no soldiers. Its empty list vanishes in `flatMap`, while the
 * other camps keep their numbers.
 */
const soldiers = Object.fromEntries(
  CAMP.flatMap((_, camp) =>
    camp === 0
      ? []
      : [
          [`n${camp}`, man(camp, false)],
          [`s${camp}`, man(camp, true)],
        ],
  ),
);

// ——— obstacles

const { headShut } = drawBeast(beasts.catBlack!);
/**
 * A beast without a second colour gets paws in the colour of its fur. The default can use `fur`
 * because that name is bound earlier in the same pattern.
 */
const { color: fur, other: paws = fur } = beasts.catBlack!;
/** A cat that lies on the board and covers two fields. */
const cat = centred(
  124,
  76,
  g(
    -4,
    32,
    oval(4, 0, 56, 8, C.shade, 'opacity=".22"') +
      oval(0, -24, 52, 24, dark(fur, 0.16)) +
      oval(0, -26, 51, 24, fur) +
      g(28, -18, headShut, 10, 0.78) +
      line('M-44-12C-30 3 4 3 24-4', fur, 12) +
      line('M12-1L24-4', paws, 11),
  ),
);
const stone = centred(
  58,
  58,
  oval(2, 18, 25, 7, C.shade, 'opacity=".22"') +
    path('M-23 17C-27 0-17-13-7-13C1-25 19-19 20-7C27-2 26 13 22 18Z', '#b9a892') +
    path('M-20 11C-22 0-14-9-6-9C1-19 14-15 16-7C6-10-2-4-8-3C-15-2-19 4-20 11Z', light('#b9a892', 0.4)) +
    line('M4 3L9 8L7 14', dark('#b9a892', 0.25), 2.4),
);

// ——— fights, tricks, orders

const puff = (k: number, c = '#fff6dc'): string =>
  [
    [-24, 4, 17],
    [-6, -10, 20],
    [16, -4, 18],
    [26, 10, 13],
    [0, 10, 20],
  ]
    .map(([x, y, r]) => oval(x! * k, y! * k, r! * k, r! * k * 0.82, c))
    .join('');
const clash = centred(76, 60, puff(0.62) + path('M2-15Q4-2 16 0Q4 2 2 15Q0 2-12 0Q0-2 2-15Z', '#ffc53a'));
/**
 * The golden cloud has to come first, since the smaller pale one lies on it and leaves a golden
 * border. At 1.7 the left puff reaches (24 + 17) * 1.7 = 69.7, inside the half width of 75.
 */
const boom = centred(150, 130, puff(1.7, '#ffd98a') + puff(1.15) + thing('collision', 4, 0, 62));
/**
 * Points up when it is not turned, with the origin near its middle, so a turn about the centre
 * keeps it in place.
 */
const arrowHead = centred(46, 46, path('M-17 15L0-17L17 15L0 7Z', '#ffc53a', 'stroke="#fff" stroke-width="5" stroke-linejoin="round"'));
/**
 * The radius of 9 is half the width, which makes both ends half circles. The spread keeps what
 * `drawn` returns and adds `slice` to it.
 */
const shaft: Drawing = { ...drawn(18, 30, rect(0, 0, 18, 30, '#fff', 9) + rect(4, 4, 10, 22, '#ffc53a', 5)), slice: [9, 10, 9, 10] };
/**
 * Half of the stroke lies outside the rectangle, so the frame reaches 28 + 2.5 = 30.5 and just
 * fits the half width of 31.
 */
const mark = centred(
  62,
  62,
  rect(-28, -28, 56, 56, 'none', 12, 'stroke="#ffc53a" stroke-width="5"') + rect(-25, -25, 50, 50, '#fff6dc', 9, 'opacity=".35"'),
);

/** Draws a mood for quarrels with words. Each mood beats another one. */
const mood = (color: string, face: Mug): Drawing =>
  centred(48, 48, oval(0, 2, 22, 22, dark(color, 0.3)) + oval(0, 0, 22, 22, color) + mug(0, 0, 1.15, face));

/** A battle in sand, as `game/sandtable/<name>`: fields `f0`–`f6`, castles `c0`–`c6`, soldiers `n1`–`n6`, large ones `s1`–`s6`. */
export default {
  table: { width: WIDE, height: HIGH, svg: table },
  ...Object.fromEntries(FIELD.map((color, camp) => [`f${camp}`, field(color, camp + 3)])),
  ...Object.fromEntries(GROUNDS.map((color, i) => [`ground${i}`, field(color, i + 20)])),
  ...Object.fromEntries(CAMP.map((_, camp) => [`c${camp}`, castle(camp)])),
  ...soldiers,
  ...Object.fromEntries((['joy', 'cross', 'worried', 'scared', 'sleep'] as const).map((face) => [face, centred(40, 34, mug(0, -2, 1.02, face))])),
  cat,
  stone,
  clash,
  boom,
  arrowHead,
  shaft,
  mark,
  dot: centred(18, 18, oval(0, 0, 8, 8, '#fff') + oval(0, 0, 5.5, 5.5, '#ffc53a')),
  home: centred(
    96,
    96,
    oval(0, 0, 40, 40, 'none', 'stroke="#fff" stroke-width="9"') + oval(0, 0, 40, 40, 'none', 'stroke="#ffc53a" stroke-width="5"'),
  ),
  mood1: mood('#ffd25a', 'joy'),
  mood2: mood('#f28e6c', 'cross'),
  mood3: mood('#9cc3ee', 'worried'),
} satisfies Record<string, Drawing>;
