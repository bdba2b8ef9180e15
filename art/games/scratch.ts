/*
 * Draws a lottery with scratch tickets: the pictures to uncover, the tickets, the silver foil, the
 * counter with its seller, and balls and medals. `someone` stacks a picture from ground, thing and
 * face, and `both` uses it to make a plain and a golden version at once. Tickets and foil are
 * separate drawings, so the foil can be changed without touching what lies under it. Names that
 * begin with `2d/ui/` are whole paths, while the others are short names.
 */
import { type Mug, mug, snore } from '../gen/mug';
import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { curled, somebody } from '../scenes/company';
import { thing } from '../things/thing';

// ——— pictures below the silver
const SIZE = 72;
/** Things on a scratch ticket, which sleep under the foil: the picture, then x, y and size of the face drawn on it. */
const sleepers: Record<string, [draw: string, x: number, y: number, face: number]> = {
  baozi: [thing('baozi', 36, 38, 64), 36, 44, 0.95],
  radish: [thing('radish', 36, 36, 64), 36, 32, 1],
  pumpkin: [thing('pumpkin', 36, 36, 64), 36, 43, 0.95],
  carp: [thing('carp', 36, 38, 64), 40, 36, 0.7],
  lantern: [thing('red-paper-lantern', 36, 36, 66), 36, 32, 0.95],
  teapot: [thing('teapot', 36, 36, 66), 36, 42, 0.9],
  moon: [thing('moon-cake', 36, 38, 64), 36, 36, 0.95],
};
const gold = rect(2, 2, SIZE - 4, SIZE - 4, '#ffd35c', 16) + rect(7, 7, SIZE - 14, SIZE - 14, '#ffe9a0', 12);
/**
 * The order matters: the golden ground would hide the thing if it came later, and the face has to
 * lie on top.
 */
const someone = (draw: string, face: string, onGold: boolean): Drawing => drawn(SIZE, SIZE, (onGold ? gold : '') + draw + face);
/**
 * Returns two entries, for example `carp` and `carpGold`. `mood` changes only the plain one, as
 * the golden one is set to `joy`. The export passes no mood, so its plain faces are `open`.
 */
const both = (name: string, draw: string, x: number, y: number, size: number, mood: Mug = 'open'): Record<string, Drawing> => ({
  [name]: someone(draw, mug(x, y, size, mood), false),
  [`${name}Gold`]: someone(draw, mug(x, y, size, 'joy'), true),
});
/**
 * `curled` gives the whole cat here, so the export uses this string for both versions and puts no
 * extra face on it.
 */
const cat = curled('catWhite', 34, 58, 0.6);
const star = path(
  'M36 5L45 26L68 28L50 43L56 66L36 53L16 66L22 43L4 28L27 26Z',
  '#ffc53a',
  'stroke="#dd9322" stroke-width="3" stroke-linejoin="round"',
);

// ——— tickets and their silver
const dots = 'stroke="#ffdf7a" stroke-width="3" stroke-dasharray="2 9" stroke-linecap="round"';
/**
 * The shadow lies 6 to the right and 10 down and so leaves the given size. The last argument
 * repeats these two numbers, and both places must change together.
 */
const ticket = (width: number, height: number, color: string): Drawing =>
  drawn(
    width,
    height,
    rect(6, 10, width, height, C.shade, 20, 'opacity=".3"') +
      rect(0, 0, width, height, color, 20) +
      rect(6, 6, width - 12, height - 12, 'none', 15, dots) +
      many(9, (i) => oval(30 + i * ((width - 60) / 8), height - 12, 0, 0, light(color))),
    [0, 0, 6, 10],
  );
/**
 * The corner at the upper left and then the size, measured within the foil's own picture.
 */
type Box = readonly [x: number, y: number, width: number, height: number];
/** Draws the silver foil over the fields in `boxes`. */
const silver = (width: number, height: number, boxes: readonly Box[]): Drawing =>
  drawn(
    width,
    height,
    '<defs><linearGradient id="foil" x2="1" y2="1"><stop offset="0" stop-color="#c3cde2"/><stop offset=".45" stop-color="#eef2fa"/><stop offset="1" stop-color="#a9b5d0"/></linearGradient></defs>' +
      boxes
        .map(([x, y, w, h], i) => {
          // Signs need about 74 × 58 each. A box of 382 × 258 gets 5 columns and 4 lines, and one
          // of 138 × 104 gets a single sign. The minimum of 1 keeps a small box from having no
          // sign and from a division by zero below.
          const [columns, lines] = [Math.max(1, Math.floor(w / 74)), Math.max(1, Math.floor(h / 58))];
          // The clip cuts off signs that would cross the rounded edge. The index in the id keeps
          // the boxes of one picture apart; with equal ids, the second box could be cut to the
          // shape of the first.
          return (
            `<clipPath id="box${i}">${rect(x, y, w, h, '#000', 14)}</clipPath><g clip-path="url(#box${i})">${rect(x, y, w, h, 'url(#foil)', 14)}` +
            many(columns * lines, (k) => {
              const [atX, atY] = [x + ((k % columns) + 0.5) * (w / columns), y + (Math.floor(k / columns) + 0.62) * (h / lines)];
              // The turn is around the sign's own point, so it tilts the sign without moving it
              // out of its place in the grid.
              return `<g transform="rotate(-16 ${atX} ${atY})">${text(atX, atY, '刮', 24, '#b3bed6')}</g>`;
            }) +
            '</g>'
          );
        })
        .join(''),
  );

// ——— the counter
const jar = (x: number, lid: string, what: string): string =>
  g(
    x,
    96,
    rect(-30, -62, 60, 66, '#e6f4fa', 12, 'opacity=".9"') +
      many(6, (i) => thing(what, -14 + (i % 3) * 14, -12 - Math.floor(i / 3) * 18, 24, i * 40)) +
      rect(-30, -62, 10, 60, '#fff', 5, 'opacity=".7"') +
      rect(-26, -74, 52, 15, lid, 5),
  );
/**
 * Each entry holds x, turn and whether the hand is open. An open hand moves two fingers 4 to the
 * left and two 7 to the right, which widens the middle gap from 0.5 to 11.5. The two middle
 * fingers start 3 higher than the outer ones, and the palm comes after them to cover their lower
 * ends.
 */
const hands = [
  [496, -8, 0],
  [548, 8, 1],
]
  .map(([x, turn, open]) =>
    g(
      x!,
      78,
      many(4, (i) =>
        rect(
          -20 + i * 10 + (open && i > 1 ? 7 : 0) - (open && i < 2 ? 4 : 0),
          -26 + Math.abs(i - 1.5) * 3,
          9.5,
          40,
          '#ffe0bf',
          5,
          'stroke="#e0a87c" stroke-width="1.6"',
        ),
      ) +
        rect(-21, 4, 42, 40, '#ffe0bf', 12) +
        rect(-23, 34, 46, 16, '#45405f', 5),
      turn!,
    ),
  )
  .join('');
const [WIDE, TALL] = [1440, 576];
/**
 * The left edge of the wide picture, -208, seen from a middle part 1024 wide that starts at 0. The
 * counter's group is moved by `-LEFT`, so things in the middle keep simple positions while
 * backgrounds start at `LEFT`.
 */
const LEFT = (1024 - WIDE) / 2;
/**
 * Painted from back to front: wall, shelf and jars, then the wood, then the seller. The hands must
 * follow the seller to lie in front. The seventh plank begins at 524 and ends at 590, past the
 * lower edge, so no gap is left there.
 */
const counter = drawn(
  WIDE,
  TALL,
  g(
    -LEFT,
    0,
    rect(LEFT, 0, WIDE, TALL, '#ffdf9c') +
      many(18, (i) => rect(LEFT + i * 84, 0, 42, 110, '#ffd488')) +
      rect(LEFT, 0, WIDE, 10, '#c8422f') +
      rect(LEFT, 92, WIDE, 12, '#a8744c') +
      rect(LEFT, 92, WIDE, 4, '#c98d5c') +
      jar(246, C.tomato, 'candy') +
      jar(324, C.plate, 'lollipop') +
      jar(812, C.leaf, 'cookie') +
      jar(890, C.tomato, 'peanuts') +
      rect(LEFT, 104, WIDE, 480, '#d99a5c') +
      many(
        7,
        (i) =>
          rect(LEFT, 104 + i * 70, WIDE, 66, i % 2 ? '#e0a468' : '#dca064') +
          line(`M${LEFT + 60 + i * 190} ${136 + i * 70}q80-9 170 0`, '#c98d52', 3),
      ) +
      somebody('NPCStore', 512, 246, 0.94, { face: 'wow' }) +
      rect(LEFT, 104, WIDE, 3, dark('#d99a5c', 0.2), 0, 'opacity=".4"') +
      hands +
      g(
        76,
        500,
        rect(-78, -34, 156, 62, C.shade, 9, 'opacity=".25"') + rect(-80, -40, 156, 62, '#e8492f', 9) + rect(-74, -34, 144, 50, 'none', 6, dots),
        -9,
      ) +
      curled('catWhite', 70, 500, 1.02),
  ),
);

// ——— balls and medals
const balls = ['#e8492f', '#ff9a3d', '#f2b61e', '#4fae5a', '#2fa8b8', '#2f74c0', '#8a6fc0', '#d8609a'];
/**
 * `rim` comes last and lies over the coloured edge. The export draws each colour twice, without a
 * rim as `b01` to `b08` and with a golden one as `c01` to `c08`.
 */
const ball = (color: string, rim: string): Drawing =>
  drawn(
    60,
    60,
    oval(30, 33, 28, 26, dark(color, 0.3)) +
      oval(30, 30, 28, 28, color) +
      oval(30, 30, 18, 18, '#fffaf0') +
      oval(20, 15, 8, 5, light(color, 0.7)) +
      rim,
  );
/**
 * The ribbons come first, so the disc covers their lower ends. The sign is added only if `place`
 * has one, in a dark tone of the medal's own colour.
 */
const medal = (color: string, place: string): Drawing =>
  drawn(
    110,
    130,
    path('M28 0H52L62 46H40ZM82 0H58L48 46H70Z', C.plate) +
      path('M28 0H38L52 46H40Z', light(C.plate, 0.3)) +
      oval(55, 83, 42, 42, dark(color, 0.25)) +
      oval(55, 80, 42, 42, color) +
      oval(55, 80, 32, 32, light(color, 0.45)) +
      (place && text(55, 94, place, 38, dark(color, 0.5))),
  );

/**
 * `Object.assign` merges the pairs from `both` into one record. The cat, the mantou and the star
 * are written out because they differ: the cat has no added face, the plain mantou snores, and the
 * star has no golden version. The 0 in the names of the balls is fixed text, so a tenth colour
 * would become `b010`.
 */
export default {
  ...Object.assign({}, ...Object.entries(sleepers).map(([name, [draw, x, y, size]]) => both(name, draw, x, y, size))),
  cat: someone(cat, '', false),
  catGold: someone(cat, '', true),
  mantou: someone(thing('mantou', 36, 40, 62), mug(36, 44, 0.95, 'sleep') + snore(50, 20, 0.55), false),
  mantouGold: someone(thing('mantou', 36, 40, 62), mug(36, 44, 0.95, 'joy'), true),
  star: drawn(SIZE, SIZE, star + mug(36, 38, 1, 'joy')),
  ticket1: ticket(560, 398, '#e8492f'),
  ticket2: ticket(700, 398, '#7a5fb2'),
  ticket3: ticket(700, 398, '#2f74c0'),
  silver1: silver(530, 258, [
    [0, 148, 138, 104],
    [148, 0, 382, 258],
  ]),
  silver2: silver(660, 258, [[0, 0, 660, 258]]),
  silver3: silver(530, 258, [
    [0, 148, 138, 104],
    [148, 0, 382, 258],
  ]),
  silverMedal: silver(126, 150, [[0, 0, 126, 150]]),
  coin: drawn(
    62,
    62,
    oval(31, 34, 30, 28, '#dd9322') + oval(31, 31, 30, 29, '#ffc53a') + oval(31, 31, 22, 21, '#ffdf7a') + rect(24, 24, 14, 14, '#dd9322', 2),
  ),
  crumb: drawn(14, 12, path('M1 7Q7 0 13 7Q9 12 1 7Z', '#c3cde2') + path('M3 7Q7 3 11 7Z', '#eef2fa')),
  /** The background of a field that wins. */
  won: drawn(
    84,
    110,
    rect(0, 0, 84, 110, C.sun, 14) +
      rect(4, 4, 76, 102, '#ffe9a8', 11) +
      many(10, (i) => g(42, 42, path('M-5-18L0-38L5-18Z', '#fff', 'opacity=".8"'), i * 36)),
  ),
  counter,
  ...Object.fromEntries(balls.map((color, i) => [`2d/ui/lottery3/b0${i + 1}`, ball(color, '')])),
  ...Object.fromEntries(
    balls.map((color, i) => [`2d/ui/lottery3/c0${i + 1}`, ball(color, oval(30, 30, 28, 28, 'none', 'stroke="#ffc53a" stroke-width="5"'))]),
  ),
  // These medals are too small for a character
  '2d/ui/lottery3/medalSmall1': medal('#ffc53a', ''),
  '2d/ui/lottery3/medalSmall2': medal('#b9c4da', ''),
  '2d/ui/lottery3/medalSmall3': medal('#d99a5c', ''),
  '2d/ui/lottery3/medalBig1': medal('#ffc53a', '冠'),
  '2d/ui/lottery3/medalBig2': medal('#b9c4da', '亚'),
  '2d/ui/lottery3/medalBig3': medal('#d99a5c', '季'),
  '2d/ui/lottery3/medalThanks': drawn(
    110,
    130,
    thing('mantou', 55, 70, 84) + mug(55, 78, 1.3, 'sleep') + snore(78, 38, 0.9) + text(55, 122, '谢谢', 20, C.ink2),
  ),
} satisfies Record<string, Drawing>;
