/*
 * Draws the scene and the papers of a game at a gate, as SVG strings made once while the module
 * loads. `ground` is the backdrop of houses, pavements and road; the fence, booth and other things
 * are separate drawings, so a view can put them in layers over it. Positions hang on a few
 * constants: `FENCE` and `KERB` divide the ground, while `FOOT` and `GATES` hold the parts of the
 * fence together. The photographs are made from the looks of the residents and the cast, with some
 * fields replaced for each variant.
 */
import { bush, car, grass, lamp, pavement, road, tree } from '../gen/city';
import type { Look } from '../gen/person';
import { dark, g, light, line, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { photo } from '../people/photo';
import { type ResidentName, residents } from '../people/residents';
import { wardrobe } from '../people/wardrobe';
import { type Drawing, drawn } from '../picture';

// ——— the gate of 永兴小区; the fence is 20 above the middle

const [WIDTH, HEIGHT] = [1640, 672] as const;
/**
 * Half of `HEIGHT` less 20: 336 − 20 = 316. It isn't computed from `HEIGHT`, so a new height needs
 * a new number here.
 */
const FENCE = 316;
/**
 * Comes to 530. The outer pavement starts at `FENCE` + 8 and is 206 high, so it ends exactly here,
 * and the road takes the remaining 142.
 */
const KERB = FENCE + 214;

/** Draws the lower part of a block of flats: the entrance with its number, and washing on the windows. */
function block(x: number, width: number, wall: string, trim: string, number: string, door: number, seed: number): string {
  // Each block has its own generator, so changing one block leaves the windows of the others
  // alone. One number is taken for each window of the lower row, from left to right; another call
  // in between would change what hangs under the windows after it.
  const next = rng(seed);
  const bay = (i: number): string => {
    // Bays are 66 apart and a sill is 54 wide, which leaves 12 between two sills. The upper row
    // repeats this sum; change both together or the windows no longer stand above each other.
    const at = x + 18 + i * 66;
    // A `door` beyond the last bay means no entrance: the blocks 5栋 and 6栋 pass 9 but have only 4
    // and 3 bays, so their numbers are never drawn. The door returns before `next` is called and
    // uses up no number.
    if (i === door)
      return (
        rect(at - 4, 92, 54, 92, trim, 6) +
        rect(at + 2, 100, 42, 84, dark(trim, 0.35), 3) +
        rect(at + 22, 100, 2, 84, trim) +
        rect(at - 12, 86, 70, 10, light(trim, 0.3), 4) +
        rect(at + 4, 110, 38, 20, C.plate, 6) +
        text(at + 23, 125, number, 15, '#ffffff')
      );
    // Below 0.4 washing hangs on a line, otherwise there are leaves with a red and a yellow
    // flower. It's made first but painted last, since the leaves have to cover the sill.
    const below =
      next() < 0.4
        ? line(`M${at - 6} 154H${at + 52}`, '#8a7a9a', 2) +
          rect(at, 154, 13, 16, '#ff8fa8', 2) +
          rect(at + 17, 154, 11, 13, '#ffffff', 2) +
          rect(at + 32, 154, 14, 17, '#7cc0e8', 2)
        : [6, 18, 30, 42].map((dx, k) => oval(at + dx - 1, 143, 7, 6, k % 2 ? '#5fb04e' : '#79c25c')).join('') +
          oval(at + 12, 139, 3, 3, '#ff6f7d') +
          oval(at + 33, 139, 3, 3, '#ffd23f');
    return (
      rect(at, 104, 46, 40, light(wall, 0.7), 4) +
      rect(at + 4, 108, 38, 32, '#a8d8ee', 2) +
      path(`M${at + 10} 140L${at + 24} 108H${at + 33}L${at + 19} 140Z`, '#ffffff', 'opacity=".4"') +
      rect(at - 4, 144, 54, 5, dark(wall, 0.2), 2) +
      below
    );
  };
  // With n bays the last sill ends at 66n + 2, so taking 4 off the width keeps at least 2 of wall
  // beside it. A width of 262 gives 258 / 66, rounded down to 3 bays. Below 70 there are none.
  const bays = Math.floor((width - 4) / 66);
  // The lower row comes after the dark strip along the foot of the wall. The door reaches down to
  // 184 like the strip, which would otherwise cover its lower end.
  return (
    path(`M${x} 186H${x + width + 26}L${x + width + 8} 0H${x}Z`, '#3b2a6b', 'opacity=".14"') +
    rect(x, 0, width, 184, wall) +
    Array.from({ length: bays }, (_, i) => {
      const at = x + 18 + i * 66;
      // The upper windows don't ask `next` for anything, so they can be changed without touching
      // the row below.
      return rect(at, 22, 46, 40, light(wall, 0.7), 4) + rect(at + 4, 26, 38, 32, '#a8d8ee', 2) + rect(at - 4, 62, 54, 5, dark(wall, 0.2), 2);
    }).join('') +
    rect(x + width - 12, 0, 12, 184, dark(wall, 0.16)) +
    rect(x, 172, width, 12, dark(wall, 0.24)) +
    Array.from({ length: bays }, (_, i) => bay(i)).join('')
  );
}

const ground = drawn(
  WIDTH,
  HEIGHT,
  grass(0, 0, WIDTH, 190, 4) +
    pavement(0, 166, WIDTH, 160, '', 7) +
    rect(0, FENCE + 4, WIDTH, 10, '#b9a3a0') +
    pavement(0, FENCE + 8, WIDTH, KERB - FENCE - 8, 'b', 3) +
    road(0, KERB, WIDTH, HEIGHT - KERB, 5) +
    block(-30, 290, '#c8b8e8', '#7a5ab0', '5栋', 9, 7) +
    block(288, 262, '#f4c7a0', '#d9825b', '1栋', 1, 3) +
    block(576, 300, '#b9cdf0', '#5a74c4', '2栋', 1, 12) +
    block(904, 230, '#f7dfa4', '#e08a3a', '3栋', 1, 5) +
    block(1160, 262, '#a9dccf', '#3f8f86', '4栋', 1, 9) +
    block(1448, 250, '#f4b8b0', '#b85a5a', '6栋', 9, 4) +
    [
      [276, 2],
      [563, 3],
      [890, 5],
      [1147, 2],
      [1436, 8],
    ]
      .map(([x, n]) => g(x!, 198, n! % 2 ? tree(n!) : bush(), 0, n! % 2 ? 0.8 : 1))
      .join(''),
);

/** y of the fence's lower edge in its picture. */
const FOOT = 156;
/**
 * One paling for each full 15 of width: 252 gives 16, and the rest stays empty at the right end.
 * The points are 9 wide and the palings 5, both centred 8.5 from the start of their step. The two
 * rails are painted last and run in front of the palings.
 */
const railing = (x: number, width: number): string =>
  rect(x, FOOT - 2, width, 8, '#3b2a6b', 3, 'opacity=".18"') +
  rect(x, FOOT - 16, width, 16, '#e9c9a4', 3) +
  rect(x, FOOT - 18, width, 5, '#fff0d8', 2) +
  Array.from(
    { length: Math.floor(width / 15) },
    (_, i) => rect(x + 6 + i * 15, FOOT - 58, 5, 42, '#2f7d78', 2) + path(`M${x + 4 + i * 15} ${FOOT - 57}l4.500-9l4.500 9Z`, '#2f7d78'),
  ).join('') +
  rect(x, FOOT - 50, width, 5, '#3f9a94', 2) +
  rect(x, FOOT - 28, width, 5, '#3f9a94', 2);
/**
 * x is the middle of the pillar. It reaches 4 below `FOOT`, so it seems to stand a little in front
 * of the railing, and being 34 wide it hides the end of the railing that stops at its middle.
 */
const pillar = (x: number): string =>
  oval(x + 4, FOOT + 4, 24, 6, '#3b2a6b', 'opacity=".2"') +
  rect(x - 17, FOOT - 86, 34, 90, '#e8a07c', 4) +
  rect(x + 9, FOOT - 86, 8, 90, dark('#e8a07c', 0.16), 3) +
  rect(x - 21, FOOT - 94, 42, 12, '#fff0d8', 4) +
  oval(x, FOOT - 102, 10, 10, '#ffe9a0');
/**
 * x is the middle of the gateway. The board begins only 2 below the upper edge of the picture, so
 * there's no room to raise it without a larger `FOOT`.
 */
const arch = (x: number): string =>
  rect(x - 112, FOOT - 150, 224, 44, dark('#c8422f', 0.3), 10) +
  rect(x - 112, FOOT - 154, 224, 43, '#c8422f', 10) +
  rect(x - 107, FOOT - 149, 214, 33, 'none', 7, 'stroke="#ffe9a0" stroke-width="2"') +
  text(x, FOOT - 123, '永兴小区', 28, '#fff6d8', 'letter-spacing="6"');
/** x of the two gateways: −182 and 230 from the middle. */
const GATES = [WIDTH / 2 - 182, WIDTH / 2 + 230] as const;
/**
 * Each gateway is open for 80 on both sides of its middle. The railings therefore run from 0 to
 * 558, 718 to 970 and 1130 to 1640, and the pillars stand at those four inner ends. The arch goes
 * over the first gateway only and comes last, because it overlaps the tops of the balls on its
 * pillars.
 */
const fence = drawn(
  WIDTH,
  FOOT + 10,
  railing(0, GATES[0] - 80) +
    railing(GATES[0] + 80, GATES[1] - GATES[0] - 160) +
    railing(GATES[1] + 80, WIDTH - GATES[1] - 80) +
    GATES.flatMap((x) => [x - 80, x + 80])
      .map(pillar)
      .join('') +
    arch(GATES[0]),
);
const leaf = drawn(46, 62, rect(0, 0, 46, 62, '#2f74c0', 4) + rect(5, 5, 36, 52, '#8fbfe8', 3) + line('M5 31H41M23 5V57', '#2f74c0', 4));
/**
 * The origin is on the ground under the booth, so heights are negative. The sign's top at −167
 * lands 3 below the picture's upper edge.
 */
const booth = drawn(
  140,
  176,
  g(
    68,
    170,
    oval(6, 2, 66, 12, '#3b2a6b', 'opacity=".2"') +
      rect(-52, -128, 104, 130, '#f4ead4', 5) +
      rect(34, -128, 18, 130, dark('#f4ead4', 0.14), 4) +
      rect(-52, -44, 104, 12, '#2f74c0') +
      rect(-42, -106, 66, 54, '#a8d8ee', 5) +
      path('M-30-52L-4-106H10L-16-52Z', '#ffffff', 'opacity=".45"') +
      path('M-66-124L-52-152H52L66-124Z', '#2f74c0') +
      rect(-68, -128, 136, 9, '#1d5293', 4) +
      rect(-30, -164, 60, 26, '#1d5293', 7) +
      rect(-30, -167, 60, 25, '#5a9ade', 7) +
      text(0, -148, '保安亭', 17, '#ffffff'),
  ),
  [4, 0, 8, 14],
);

// ——— the card on which the view writes

const CARD = { width: 462, height: 302 } as const;
/**
 * The clip keeps the green head inside the round corners and cuts off the row of arcs, whose last
 * one ends at 530, beyond the card. Its 462, 302 and 24 are written out and must follow `CARD` and
 * the radius of the card's corners.
 */
const card = drawn(
  CARD.width,
  CARD.height,
  rect(0, 10, CARD.width, CARD.height, C.shade, 24, 'opacity=".4"') +
    rect(0, 6, CARD.width, CARD.height, '#d8b078', 24) +
    rect(0, 0, CARD.width, CARD.height, C.paper, 24) +
    `<clipPath id="head"><rect width="462" height="302" rx="24"/></clipPath><g clip-path="url(#head)">${rect(0, 0, 462, 58, '#2f9c80')}${rect(0, 54, 462, 4, '#1f7560')}${Array.from({ length: 9 }, (_, i) => path(`M${250 + i * 30} 302q20-40 40 0Z`, '#e8f4ec')).join('')}</g>` +
    text(134, 40, '永兴小区 住户证', 26, '#ffffff') +
    rect(22, 76, 136, 162, C.line, 14) +
    rect(222, 112, 208, 2, C.line) +
    rect(222, 152, 74, 2, C.line) +
    rect(356, 152, 76, 2, C.line) +
    rect(222, 192, 208, 2, C.line) +
    rect(222, 232, 208, 2, C.line) +
    oval(404, 258, 32, 32, 'none', `stroke="${C.tomato}" stroke-width="4" opacity=".6"`) +
    g(404, 258, text(0, -2, '物业', 17, C.tomato, 'opacity=".75"') + text(0, 16, '专用', 15, C.tomato, 'opacity=".75"'), -12),
  [10, 4, 10, 16],
);
/**
 * The handle comes first, so the ring covers the end where they meet. The glass is white at 0.18,
 * which lets whatever lies under the lens show through.
 */
const lens = drawn(
  130,
  130,
  line('M82 82L112 112', '#6b4238', 17) +
    line('M88 88L110 110', '#a8683a', 9) +
    `<circle cx="50" cy="50" r="42" fill="#ffffff" opacity=".18"/><circle cx="50" cy="50" r="42" fill="none" stroke="#5b6c9c" stroke-width="8"/>` +
    path('M20 34Q29 17 46 16Q32 26 28 44Z', '#ffffff', 'opacity=".75"'),
);
/** The stamp on a visitor's card. It comes down from ten times its size. */
const stamp = drawn(
  236,
  104,
  g(
    118,
    52,
    rect(-104, -38, 208, 76, 'none', 12, `stroke="${C.tomato}" stroke-width="8"`) +
      rect(-94, -28, 188, 56, 'none', 7, `stroke="${C.tomato}" stroke-width="2.500"`) +
      text(0, 17, '抓起来', 48, C.tomato, 'letter-spacing="4"'),
    -9,
  ),
  [0, 5, 0, 5],
);
/**
 * Three ovals grow narrower towards the top, with radii of 19, 14 and 9, 7 apart. Each covers the
 * upper part of the one below, so their order matters.
 */
const mess = drawn(
  46,
  34,
  oval(25, 30, 20, 4, '#3b2a6b', 'opacity=".2"') +
    oval(23, 26, 19, 7, '#7a5040') +
    oval(23, 19, 14, 6.5, '#8a5c48') +
    oval(23, 12, 9, 5.5, '#9a6a54') +
    path('M18 10Q24-2 28 4Q27 8 28 12Z', '#9a6a54') +
    line('M4 14q-4-4 0-8M42 14q-4-4 0-8', '#a8c86a', 2.5),
);

// ——— photographs

const faces = Object.fromEntries(
  (Object.keys(residents) as ResidentName[]).flatMap((name) => {
    const { look, forged, newClothes } = residents[name];
    // Fields of the second look replace those of the first, and the others stay as they are. A
    // photograph ending in `-new` exists only for residents with `newClothes`; for the rest the
    // empty list adds nothing, so a view has to check before it asks for one.
    return [
      [name, photo(look)],
      [`${name}-forged`, photo({ ...look, ...forged })],
      ...(newClothes ? [[`${name}-new`, photo({ ...look, ...newClothes })] as const] : []),
    ] as const;
  }),
) as Record<string, Drawing>;

/** A woman for the guard's entrance examination, in which the player finds the one on the card among three. Clothes change, faces don't. */
const sister: Look = { hairStyle: 'waves', hair: '#6b3b2a', topStyle: 'shirt', top: '#8fb4d8', wears: ['freckles', 'earrings'] };

/** Pictures for the guard's gate, as `game/guard/<name>`. The photograph of a resident has the resident's name. */
export default {
  ground,
  fence,
  leaf,
  booth,
  lamp: drawn(96, 134, g(40, 126, lamp()), [0, 6, 0, 0]),
  taxi: drawn(220, 130, g(12, 114, car('taxi'), 0, 1.3)),
  mini: drawn(200, 120, g(12, 104, car('mini', false, true), 0, 1.2)),
  card,
  lens,
  stamp,
  mess,
  exam: photo(sister),
  exam1: photo({ ...sister, top: '#8fb4d8', wears: ['freckles'] }),
  exam2: photo({ ...sister, top: '#8fb4d8', hairStyle: 'long' }),
  exam3: photo({ ...sister, topStyle: 'hoodie', top: '#57a34a' }),
  post1: photo({ ...cast.role, ...wardrobe.normal4 }),
  post2: photo({ ...cast.role2, ...wardrobe.normal4 }),
  patrol1: photo({ ...cast.role, ...wardrobe.normal4 }, '#ffd98a'),
  patrol2: photo({ ...cast.role2, ...wardrobe.normal4 }, '#ffd98a'),
  ...faces,
} satisfies Record<string, Drawing>;
