/*
 * Makes the pictures of polished jades, two for every pairing of colour and breed: one plain and
 * one with white cotton. The export walks through both lists and calls `piece`, which stacks a
 * rim, the body colour, the texture of the breed and a gleam inside a rounded outline. The
 * textures come from `grain` and are built from the shared helpers `spots`, `crescents` and
 * `swirls`.
 */
import { breeds, type Colour, colours } from '#content/goods/stones';
import { dark, light, line, many, mix, oval, path, rect, rng } from '../gen/svg';
import { centred, type Drawing } from '../picture';

/** Size of the polished surface of a jade. It is larger than any cut stone, because a mask cuts off the rest. */
const [WIDTH, HEIGHT, EDGE] = [188, 172, 62];
/**
 * The record type demands an entry for each `Colour`, so a new one doesn't compile until it has a
 * value here. Keep the values different and in the form `#rrggbb`, because `piece` also makes its
 * clip id from them.
 */
const color: Record<Colour, string> = {
  white: '#d9e6de',
  oil: '#5d9188',
  yellow: '#e3a63c',
  violet: '#a98bd8',
  green: '#39b37a',
  emperor: '#0d9a54',
};

/**
 * Calls `one` with points from -78 to 78 across and -70 to 70 down. The callback draws from the
 * same generator, so one more `r()` inside it moves the spots that follow. A seed gives the same
 * pattern for every colour.
 */
const spots = (seed: number, count: number, one: (x: number, y: number, r: () => number) => string): string => {
  const r = rng(seed);
  return many(count, () => one(Math.round(r() * 156 - 78), Math.round(r() * 140 - 70), r));
};
/**
 * `shine` is the opacity of both reflections. The textures raise it from 0.35 to 0.95, which makes
 * better breeds look more polished.
 */
const crescents = (c: string, shine: number): string =>
  path('M-66-12C-58-52-12-72 28-68C6-50-34-34-46 6C-52 22-70 12-66-12Z', light(c, 0.55), `opacity="${shine}"`) +
  path('M12 56C40 50 64 26 68-10C80 28 50 70 12 72Z', mix(c, '#c8ffe0', 0.5), `opacity="${shine}"`);
const swirls = (c: string): string => line('M-24 24q20-22 46-16M-4 46q24-10 40-28', light(c, 0.75), 5, 'opacity=".75"');

/** Textures by quality, from coarse grains to a stone that is nearly clear. */
const grain: ((c: string) => string)[] = [
  (c) =>
    spots(1, 60, (x, y, r) => oval(x, y, 6 + r() * 5, 4 + r() * 4, r() > 0.5 ? light(c, 0.3) : dark(c, 0.14), 'opacity=".7"')) +
    path('M-66-12C-58-52-12-72 28-68C6-56-40-40-52 2Z', light(c, 0.6), 'opacity=".3"'),
  (c) =>
    spots(2, 15, (x, y, r) => oval(x, y, 16 + r() * 12, 11 + r() * 8, r() > 0.5 ? light(c, 0.35) : dark(c, 0.1), 'opacity=".45"')) +
    crescents(c, 0.35),
  (c) => oval(-14, -16, 54, 42, light(c, 0.35), 'opacity=".5"') + oval(22, 26, 38, 26, light(c, 0.25), 'opacity=".45"') + crescents(c, 0.5),
  (c) => crescents(c, 0.75) + swirls(c),
  (c) =>
    oval(0, 6, 56, 46, mix(c, '#eafff8', 0.3), 'opacity=".55"') +
    crescents(c, 0.85) +
    swirls(c) +
    path('M34-60L52-50L-8 64L-30 60Z', '#fff', 'opacity=".16"'),
  (c) =>
    oval(0, 4, 60, 50, dark(c, 0.16), 'opacity=".6"') +
    oval(12, 20, 40, 28, mix(c, '#eafff8', 0.55), 'opacity=".6"') +
    crescents(c, 0.95) +
    path('M20-66L44-58L-24 66L-50 56Z', '#fff', 'opacity=".28"') +
    path('M56-48L64-40L10 66L0 64Z', '#fff', 'opacity=".28"'),
  (c) =>
    oval(0, 4, 60, 50, dark(c, 0.2), 'opacity=".6"') +
    line('M-50 26C-30-20 4 30 20-10S58-20 52 14S10 56-16 40', light(c, 0.7), 7, 'opacity=".8"') +
    line('M-50 26C-30-20 4 30 20-10S58-20 52 14S10 56-16 40', '#ffe9a0', 2.5) +
    crescents(c, 0.95) +
    spots(9, 9, (x, y) => path(`M${x} ${y - 6}l2 4 4 2-4 2-2 4-2-4-4-2 4-2Z`, '#fffbe0')),
];
/**
 * Made once, so the flaws lie in the same places on every cotton piece, whatever its colour.
 */
const cotton =
  line('M-58 22C-40 8-34 32-18 20S4 8 16 22S40 30 56 14', '#fff', 9, 'opacity=".55"') +
  line('M-34-28C-22-40-12-22 2-32S26-40 38-28', '#fff', 8, 'opacity=".5"') +
  spots(6, 16, (x, y, r) => oval(x, y, 3 + r() * 4, 2 + r() * 3, '#fff', 'opacity=".6"'));

/**
 * `breed` counts from 0 and picks the texture. `grain` has seven entries, so an eighth breed needs
 * one too, or the call fails while the module loads.
 */
const piece = (c: string, breed: number, bCotton: boolean): Drawing => {
  // The plain and the cotton piece of a pair get the same id, which works because their outlines
  // are equal.
  const id = `${c.slice(1)}${breed}`;
  // Insets the outline by `more` and shrinks the corner radius equally, which keeps the rim evenly
  // wide. The body is `shape(7)`, 174 × 158 with a radius of 55. Its black is swapped for the
  // jade's colour by `replace`, so the two spellings of `#000` must agree.
  const shape = (more: number): string => rect(-WIDTH / 2 + more, -HEIGHT / 2 + more, WIDTH - 2 * more, HEIGHT - 2 * more, '#000', EDGE - more);
  return centred(
    WIDTH,
    HEIGHT,
    `<clipPath id="${id}">${shape(1)}</clipPath><g clip-path="url(#${id})">` +
      rect(-100, -100, 200, 200, dark(c, 0.22)) +
      shape(7).replace('#000', c) +
      grain[breed]!(c) +
      (bCotton ? cotton : '') +
      oval(-40, -42, 12, 7, '#fff', `opacity="${0.35 + breed * 0.09}"`) +
      '</g>',
  );
};

/**
 * Names count from 1 although textures count from 0: `white1` is painted with `grain[0]`.
 */
export default Object.fromEntries(
  colours.flatMap(([name]) =>
    breeds.flatMap((_, breed): [string, Drawing][] => [
      [`${name}${breed + 1}`, piece(color[name], breed, false)],
      [`${name}${breed + 1}cotton`, piece(color[name], breed, true)],
    ]),
  ),
) satisfies Record<string, Drawing>;
