/*
 * Draws a brawl in loose parts: a cloud of dust in a back and a front layer, arms and legs to put
 * between them, some wreckage and a notepad. Most parts are drawn around their own origin and
 * centred in their picture, so they can be turned and moved one by one. The street is the
 * exception: it is a full background measured from its upper left corner.
 */
import * as city from '../gen/city';
import { heightOf, type ShopLook, shop } from '../gen/shops';
import { dark, g, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { icon } from '../things/emoji';

// ——— the cloud of dust

const [WIDE, HIGH] = [480, 300] as const;
const r = rng(5);
/**
 * `list` keeps the numbers of each puff instead of joining strings as `many` does, because `back`
 * goes through the rim three times. It can be called above its definition since function
 * declarations are hoisted.
 */
const rim = list(17, (i) => {
  const turn = (i / 17) * Math.PI * 2;
  // The puffs stand on a flat ring, with a little chance in distance and size. The widest reach is
  // 164 + 56 = 220, inside the half width of 240, so larger numbers here need a larger picture
  // too.
  return [Math.cos(turn) * (150 + r() * 14), Math.sin(turn) * (78 + r() * 10), 42 + r() * 14] as const;
});
function list<T>(count: number, one: (i: number) => T): T[] {
  return Array.from({ length: count }, (_, i) => one(i));
}
const puff = (x: number, y: number, size: number, color: string): string => oval(x, y, size, size * 0.92, color);
/**
 * `size` is a scale and not a width: the shape is 28 wide, so 1.8 makes it about 50.
 */
const star = (x: number, y: number, size: number, color: string): string =>
  g(x, y, path('M0-14L4-5L14-4L6 2L9 12L0 6L-9 12L-6 2L-14-4L-4-5Z', color), 12, size);
/**
 * The whole shaded rim, 7 lower, comes before the bright one, so no puff throws its shade on a
 * neighbour. The large oval then fills the hole in the ring. White puffs follow for odd numbers
 * only, 8 of the 17, and are pulled inwards to break up the even edge.
 */
const back =
  rim.map(([x, y, size]) => puff(x, y + 7, size, '#cfc3dc')).join('') +
  rim.map(([x, y, size]) => puff(x, y, size, '#f3ecf4')).join('') +
  oval(0, 0, 160, 88, '#fbf6fa') +
  rim.map(([x, y, size], i) => (i % 2 ? puff(x * 0.84, y * 0.82 - 4, size * 0.8, '#ffffff') : '')).join('') +
  line('M-116 14q14-30 44-22M118 6q-8-34-40-30', '#d9cfe4', 7) +
  star(-128, -40, 1.8, '#ffc53a') +
  star(134, 2, 1.5, '#ff8a6b') +
  star(4, -62, 1.2, '#63b8e0');
/**
 * Eight puffs from x -140 to 140, every second one 12 lower. With their radius they reach 182 of
 * the 200 on each side.
 */
const front =
  many(8, (i) => puff(-140 + i * 40, 8 + (i % 2) * 12, 42, '#cfc3dc')) +
  many(8, (i) => puff(-140 + i * 40, (i % 2) * 12, 42, i % 2 ? '#ffffff' : '#f3ecf4'));

// ——— waving arms with things; the origin is at the shoulder

const arm = (sleeve: string, held: string): Drawing =>
  centred(
    76,
    190,
    rect(-13, -6, 26, 62, sleeve, 12) +
      rect(-13, -6, 26, 20, dark(sleeve, 0.14), 10) +
      held +
      oval(0, -14, 15, 15, '#ffd2a6') +
      oval(-11, -8, 6, 7, '#f4bd8c'),
  );
/**
 * Held things are drawn in the arm's coordinates, around y -40. `arm` paints the hand at y -14
 * after them, so the fingers close over their lower end.
 */
const note = g(
  0,
  -36,
  rect(-25, -16, 50, 30, '#f7a6a0', 4) +
    rect(-21, -12, 42, 22, 'none', 3, 'stroke="#c8503f" stroke-width="2"') +
    oval(0, -1, 8, 8, '#ffd8d0') +
    text(0, 5, '百', 15, '#b53321'),
  18,
);
const phone = g(
  2,
  -42,
  rect(-14, -24, 28, 46, '#35305a', 6) + rect(-11, -20, 22, 36, '#e9fafb', 3) + rect(-7, -14, 14, 14, C.leaf, 2) + rect(-7, 4, 14, 4, C.leaf, 2),
  -12,
);
const key = g(
  0,
  -40,
  oval(0, -10, 13, 13, '#d8a030') + oval(0, -10, 6, 6, '#fff6d8') + rect(-3.5, 0, 7, 28, '#d8a030', 2) + rect(3, 14, 8, 5, '#d8a030', 1),
  -20,
);
const wiper = g(0, -44, rect(-2.5, -34, 5, 56, '#45405f', 2) + rect(-7, -40, 5, 52, '#6a6488', 2), 14);
const held = (name: string) => icon(name, -22, -68, 44);
/**
 * The shoe is at the top, since the leg sticks up out of the dust. Its white sole is a separate
 * bar above the shoe.
 */
const leg = (cloth: string, shoe: string): Drawing =>
  centred(
    80,
    150,
    rect(-13, -40, 26, 76, cloth, 12) + path('M-15-42C-16-62 24-62 30-46C32-38 26-36 16-36H-12Z', shoe) + rect(-15, -40, 46, 7, '#ffffff', 3),
  );

// ——— the street, 1640 × 672 around the middle of the screen

const [GROUND_WIDE, GROUND_HIGH, FOOT] = [1640, 672, 344] as const;
/**
 * Look, level and left edge of each shop. The lamps in `street` have fixed places 14 to 20 left of
 * the second to fifth shop, so moving a shop means moving its lamp.
 */
const row: readonly (readonly [ShopLook, number, number])[] = [
  ['bear', 1, 20],
  ['wonton', 2, 350],
  ['kite', 1, 676],
  ['dessert', 2, 1000],
  ['photo', 1, 1330],
];
/**
 * The gaps between the level lines grow from 44 to 92 towards the lower edge, which makes the
 * ground look flat and deep. Shops higher than 270 shrink to 0.9, and since they are scaled from
 * the foot, they stay on the ground.
 */
const street =
  '<linearGradient id="fightSky" x2="0" y2="1"><stop offset="0" stop-color="#9fd6f4"/><stop offset="1" stop-color="#ffe9c4"/></linearGradient>' +
  rect(0, 0, GROUND_WIDE, GROUND_HIGH, 'url(#fightSky)') +
  g(0, 300, city.skyline(GROUND_WIDE, 5, '#b9cdea', '#e8f4ff', 150)) +
  rect(0, FOOT - 8, GROUND_WIDE, GROUND_HIGH, '#f1e1c6') +
  [370, 414, 472, 548, 640].map((y) => line(`M0 ${y}H${GROUND_WIDE}`, '#e2cdaa', 3)).join('') +
  many(24, (i) => {
    const x = i * 76 - 60;
    // The lower end is 1.6 times as far from the middle, 820, as the upper one. A line from x 92
    // ends at (92 - 820) * 1.6 + 820 = -344.8, so the lines fan out to both sides.
    return line(`M${x} ${FOOT - 8}L${(x - GROUND_WIDE / 2) * 1.6 + GROUND_WIDE / 2} ${GROUND_HIGH}`, '#e2cdaa', 3);
  }) +
  row.map(([look, lv, x]) => g(x, FOOT, shop(look, lv), 0, heightOf(lv) > 270 ? 0.9 : 1)).join('') +
  [330, 660, 986, 1312].map((x) => g(x, FOOT + 20, city.lamp())).join('');

// ——— two cars after a collision

const crash =
  path('M0-46L12-18L40-30L24-4L52 6L22 12L32 40L6 22L-8 48L-12 20L-42 32L-24 8L-52-2L-22-10L-34-38L-8-20Z', '#fff0b0') +
  line('M-22-30q22 8 20 30t18 32M22-30q-22 8-20 30t-18 32', '#8f9ab8', 9) +
  line('M-22-30q22 8 20 30t18 32M22-30q-22 8-20 30t-18 32', '#dfe6f4', 4) +
  [
    [-34, 52],
    [30, -54],
    [44, 38],
    [-46, -44],
  ]
    .map(([x, y]) => path(`M${x} ${y}l9-6l3 11Z`, '#bfe6f2'))
    .join('');
const hubcap =
  oval(0, 3, 21, 21, '#5b6c9c') +
  oval(0, 0, 20, 20, '#dce4f2') +
  oval(0, 0, 14, 14, '#a9b4cc') +
  many(5, (i) => g(0, 0, rect(-2.5, -14, 5, 10, '#dce4f2', 2), i * 72)) +
  oval(0, 0, 5, 5, '#ffffff');
/**
 * The hand is painted after the pencil and hides part of it, so that it seems to hold it.
 */
const notepad =
  g(
    0,
    0,
    rect(-19, -23, 38, 48, '#b5743f', 4) +
      rect(-16, -18, 32, 40, '#fffdf4', 2) +
      line('M-11-9H11M-11-1H7M-11 7H10', '#9aa6c2', 2.6) +
      rect(-9, -26, 18, 8, '#8f9ab8', 3),
    -8,
  ) +
  g(17, 4, rect(-3, -22, 6, 30, C.sun, 1) + path('M-3 8H3L0 15Z', '#ffd2a6'), 34) +
  oval(20, 14, 9, 9, '#ffd2a6');

/** Pictures for every brawl in the game: a cloud of dust with arms in it. `game/scuffle/<name>`. */
export default {
  cloudBack: centred(WIDE, HIGH, back),
  cloudFront: centred(400, 120, front),
  armNote: arm('#f4f1ea', note),
  armPhone: arm('#2f5a50', phone),
  armPurse: arm('#2f5a50', held('purse')),
  armKey: arm('#4a5a8c', key),
  armWiper: arm('#33304a', wiper),
  armHat: arm('#4a5a8c', held('mans-shoe')),
  legRed: leg('#5a5a6b', C.tomato),
  legDark: leg('#2f5a50', '#4a3346'),
  crash: centred(120, 120, crash),
  hubcap: centred(48, 50, hubcap),
  notepad: centred(64, 64, notepad),
} satisfies Record<string, Drawing>;
/** The street behind the fight. It has a sheet of its own, because only fights in the new district show it. */
export const apart = { street: { street: drawn(GROUND_WIDE, GROUND_HIGH, street) } };
