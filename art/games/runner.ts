/*
 * Builds the SVG pictures of a flying game once, when the module loads: sky, town, basket
 * obstacles, the player's parts and a few extras. Obstacles come in pairs, one standing and one
 * hanging, and both pile up the same baskets, whose seed only shifts them a little sideways. The
 * player's face, the fan and the puff are separate pictures, so that they can be moved
 * independently.
 */
import * as city from '../gen/city';
import { type Mug, mug } from '../gen/mug';
import { dark, g, light, line, many, oval, path, rect } from '../gen/svg';
import { centred, type Drawing, drawn } from '../picture';

const [WIDE, HIGH] = [1440, 576];

/**
 * A plain string of SVG, which is why the export adds width and height by hand. The gradient has
 * to keep the id that the fill refers to.
 */
const sky =
  '<linearGradient id="air" x2="0" y2="1"><stop offset="0" stop-color="#6fc4f0"/><stop offset="1" stop-color="#e4f6fa"/></linearGradient>' +
  rect(0, 0, WIDE, HIGH, 'url(#air)') +
  [
    [330, 120, 1.5],
    [640, 330, 1.1],
    [900, 90, 1.3],
    [1160, 210, 1.6],
    [130, 260, 0.9],
    [1330, 380, 1],
  ]
    .map(([x, y, size]) => g(x!, y!, city.cloud(0, 0, size)))
    .join('');
/** Height of the town, which lies below the player in flight. Two pictures of it follow each other. */
const TOWN = 190;
/**
 * The right edge must continue at the left edge of the next copy. Bushes therefore stand at steps
 * of 72 from 0 to 1440, with halves of one colour at both edges, since 0 and 20 are both even.
 * Road marks leave 24 free at either end, which together make the usual gap of 48.
 */
const town = drawn(
  WIDE,
  TOWN,
  g(0, 124, city.skyline(WIDE, 14, '#9ccbe4', '#d8eef6', 116)) +
    rect(0, 108, WIDE, 44, '#7fb968') +
    many(21, (i) => oval(i * 72, 110, 46, 19, i % 2 ? '#6fa85a' : '#8cc773')) +
    rect(0, 132, WIDE, 58, '#8f90ad') +
    many(15, (i) => rect(i * 96 + 24, 156, 48, 5, '#fff4dc', 2)),
);

// ——— obstacles: baskets that stand and hang
const [ACROSS, TALL, STEP] = [112, 430, 38];
/**
 * The remainder moves a basket by -3, 0 or 3. With seed 2, basket 1 goes to 2 * 3 - 3 = 3 and
 * basket 2 to 0; with seed 3 the remainder is always 0, so that pile is straight.
 */
const basket = (at: number, seed: number): string =>
  g(
    ACROSS / 2 + ((seed * at) % 3) * 3 - 3,
    at * STEP,
    rect(-46, 0, 92, 38, '#d9a86c', 7) +
      rect(-46, 0, 92, 8, '#f0c890', 4) +
      rect(-46, 28, 92, 10, '#a8744c', 5) +
      line(`M-34 11v14M-17 11v14M0 11v14M17 11v14M34 11v14`, '#bb8a52', 3),
  );
/**
 * Ten baskets at steps of 38 are 380 high, a number that `hanging` repeats as 10 * STEP.
 */
const baskets = (seed: number): string => many(10, (i) => basket(i, seed));
/** Draws a pile of baskets that stands on the ground. The player flies through the gap above its lid. */
const standing = (seed: number): Drawing =>
  drawn(
    ACROSS,
    TALL,
    g(0, 34, baskets(seed)) +
      g(ACROSS / 2, 36, path('M-50 0C-44-26 44-26 50 0Z', '#e8b880') + path('M0-20C28-18 46-10 50 0H10Z', '#c9925a') + oval(0, -22, 8, 6, '#8a5a3c')),
  );
/**
 * The pile is placed from below: 430 - 14 - 380 = 36 is its top, so that it ends at 416 on the
 * tray. The ropes are painted first and disappear behind the baskets.
 */
const hanging = (seed: number): Drawing =>
  drawn(
    ACROSS,
    TALL,
    line(`M16 0V${TALL - 14}M96 0V${TALL - 14}`, '#8a5a3c', 5) +
      g(0, TALL - 14 - 10 * STEP, baskets(seed)) +
      path(`M2 ${TALL - 14}H110L100 ${TALL}H12Z`, '#8a5a3c') +
      rect(2, TALL - 18, 108, 7, '#b07a4c', 3),
  );
const face = (mood: Mug): Drawing => centred(40, 34, mug(0, -4, 1, mood));

const fan = drawn(
  84,
  100,
  g(
    42,
    98,
    line('M0 0V-16', '#8a5a3c', 7) +
      path('M0-12C-38-22-40-78 0-92C40-78 38-22 0-12Z', '#7cc06a') +
      line('M0-14V-84M0-30L-22-56M0-30L22-56M0-50L-16-72M0-50L16-72', '#5a9c4c', 3.4),
  ),
);
const puff = centred(48, 40, oval(-9, 4, 13, 11, '#fff') + oval(8, 6, 12, 10, '#fff') + oval(1, -6, 12, 11, '#fff'));
const portal = centred(
  96,
  150,
  oval(0, 0, 44, 72, '#8f7ad8') + oval(0, 0, 35, 61, '#b9a8f4') + oval(0, 0, 24, 46, '#fff6d8') + line('M-12-24Q10-6-6 12T8 34', '#8f7ad8', 5),
);
const BLUE = '#5fb8ea';
/**
 * The bird looks to the right. Its tail is painted before the body and its wing after it, which
 * puts one behind and the other in front.
 */
const bird = centred(
  110,
  72,
  path('M-18 2L-52-22L-40 8Z', dark(BLUE)) +
    oval(0, 6, 32, 22, BLUE) +
    oval(6, 14, 20, 12, light(BLUE, 0.6)) +
    oval(26, -12, 17, 16, BLUE) +
    path('M40-14L54-8L40-3Z', '#ff9a3d') +
    path('M20-26Q22-38 32-34Q28-30 30-26Z', '#ffc53a') +
    oval(30, -14, 3.4, 4.2, '#4a2f3a') +
    oval(29, -16, 1.3, 1.3, '#fff') +
    path('M-14-2C-4-30 14-26 12 4C4 14-8 12-14-2Z', dark(BLUE, 0.26)),
);

/** Pictures of the game in which the player flies home with two fans: `game/runner/<name>`. */
export default {
  sky: { width: WIDE, height: HIGH, svg: sky },
  town,
  ...Object.fromEntries(
    [2, 3, 4].flatMap((seed, i) => [
      [`standing${i}`, standing(seed)],
      [`hanging${i}`, hanging(seed)],
    ]),
  ),
  ...Object.fromEntries((['open', 'scared', 'joy', 'sleep', 'cross'] as const).map((mood) => [`face${mood}`, face(mood)])),
  fan,
  puff,
  portal,
  bird,
} satisfies Record<string, Drawing>;
