/*
 * Builds the scenery and pieces of a game as SVG strings when the module loads and exports them by
 * name. Shapes are joined in paint order, so what comes later in a string covers what came before.
 * The street is 1440 wide and uses `x0` to place things measured on a 1024-wide screen, while
 * crates, melons and the door are drawn around their own 0, 0. Positions in `KINDS` and `MOODS`
 * become part of the exported names.
 */
import * as city from '../gen/city';
import { type Mug, mug } from '../gen/mug';
import { person } from '../gen/person';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { centred, type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

const [WIDE, HIGH] = [1440, 576];
/** Left edge of a 1024-wide screen in this wider picture. */
const x0 = (WIDE - 1024) / 2;
/**
 * Top edge of the ground. The strip drawn from here is 40 high and would end at 592, so the
 * picture's lower edge at 576 leaves 24 of it in view.
 */
const FLOOR = 552;

/** The lorry in front of the door, from which the melons roll. */
const lorry =
  path('M-40-58L230-150V40L-70 42Z', '#4a8fdc') +
  path('M-40-58L230-150V-136L-42-46Z', '#8fc0f0') +
  path('M-70 42L-92 56L-84 64L-58 50Z', '#2a5ea3') +
  line('M0-54L-14 26M50-66L46 16M100-78L104 12M160-98L164 12', '#2f74c0', 5);
const street =
  '<linearGradient id="day" x2="0" y2="1"><stop offset="0" stop-color="#8fd3f4"/><stop offset="1" stop-color="#f6f0d8"/></linearGradient>' +
  rect(0, 0, WIDE, HIGH, 'url(#day)') +
  g(x0 + 150, 90, city.cloud(0, 0, 1.1)) +
  g(0, FLOOR - 40, city.skyline(WIDE, 6, '#a7d3e6', '#e8f6f8', 130)) +
  rect(0, FLOOR, WIDE, 40, '#c9a57a') +
  rect(0, FLOOR, WIDE, 7, '#e8c99c') +
  rect(x0 + 390, 164, 536, 392, '#7a5238', 8, 'opacity=".34"') +
  g(x0 + 900, 62, lorry);

/**
 * The index makes the name, `crate0` to `crate3`, so a new order puts other goods under the same
 * names.
 */
const KINDS = [
  ['#f2b04a', 'tangerine'],
  ['#e8604a', 'tomato'],
  ['#6cc56a', 'cabbage'],
  ['#8f7ad8', 'eggplant'],
] as const;
/**
 * The dark rectangle reaches down to 25 and the coloured one over it only to 22, which leaves an
 * edge of 3 that gives the crate depth.
 */
const crate = ([c, what]: (typeof KINDS)[number]): Drawing =>
  centred(
    48,
    50,
    rect(-23, -21, 46, 46, dark(c, 0.28), 8) +
      rect(-23, -23, 46, 45, c, 8) +
      rect(-18, -20, 36, 4, '#fff', 2, 'opacity=".4"') +
      rect(-18, -14, 36, 31, light(c, 0.6), 6) +
      thing(what, 0, 2, 29) +
      [-19, 19].map((x) => oval(x, -19, 1.8, 1.8, '#fff')).join(''),
  );
/**
 * Counted from 1, unlike the crates: `melon1` to `melon5`. With `joy` listed twice, `melon1` and
 * `melon3` look the same.
 */
const MOODS: readonly Mug[] = ['joy', 'worried', 'joy', 'scared', 'sleep'];
/**
 * Both discs reach up to -17, but the dark one ends at 18 below and the green one at 17, so the
 * rim shows mainly underneath.
 */
const melon = (mood: Mug): Drawing =>
  centred(
    38,
    38,
    oval(0, 0.5, 17.5, 17.5, '#2f6a3a') +
      oval(0, 0, 17, 17, '#4f9c52') +
      line('M-8-14Q-14 0-8 14M0-16V16M8-14Q14 0 8 14', '#2f7a3c', 3.4) +
      oval(-6, -9, 4.6, 2.8, '#b8e0a0', 'opacity=".8"') +
      mug(0, 0, 0.72, mood),
  );
/**
 * The front is 22 wide on a body of 32; the 10 left over on the right are the door's thickness.
 */
const door = centred(
  44,
  306,
  rect(-15, -150, 32, 300, '#8a5a3c', 5) +
    rect(-15, -150, 22, 300, '#b07a4c', 5) +
    rect(-10, -134, 12, 116, '#c98d5c', 3) +
    rect(-10, 4, 12, 128, '#c98d5c', 3) +
    oval(-13, 6, 6, 6, C.sun),
);
/** A man with a glass of tea, who comes nearer every second and so shows how the time passes. */
const tea = drawn(
  170,
  230,
  g(
    84,
    216,
    rect(-76, -14, 152, 12, '#8a5a3c', 5) +
      [-50, 50].map((x) => oval(x, 0, 13, 13, '#45405f') + oval(x, 0, 5, 5, '#dfe6f0')).join('') +
      g(
        -14,
        -12,
        person(
          cast.NPCGodizhulaotou!,
          {
            armF: [50, 74],
            armB: [10, 20],
            legF: [80, -78],
            legB: [74, -74],
            lift: -32,
            hold: g(28, -26, rect(-9, -9, 18, 16, '#fff', 4) + rect(-9, -5, 18, 4, C.plate)),
          },
          'smile',
        ),
        0,
        0.7,
      ) +
      rect(-56, -44, 50, 34, '#a8744c', 4),
  ),
);

/** Pictures for the game in which the player holds a door shut against melons: `game/blocks/<name>`. */
export default {
  street: { width: WIDE, height: HIGH, svg: street },
  ...Object.fromEntries(KINDS.map((kind, i) => [`crate${i}`, crate(kind)])),
  ...Object.fromEntries(MOODS.map((mood, i) => [`melon${i + 1}`, melon(mood)])),
  door,
  tea,
} satisfies Record<string, Drawing>;
