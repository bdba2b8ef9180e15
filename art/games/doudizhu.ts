/*
 * Builds the pictures for a card game as SVG, once, when the module loads: two wide scenes, a deck
 * of 54 cards, effects for combinations, and small marks for the players. Cards are put together
 * from ranks drawn as lines, suit shapes and heads taken from the townspeople or the animals, then
 * collected in `faces` under numbered names. Effects and marks are drawn around the origin and
 * framed by `centred`, and some of them reuse the blank card, the suits or the hat. The scenes
 * scatter grass with seeded random numbers, so they look the same at each load.
 */
import { beasts, drawBeast } from '../animals/beasts';
import * as city from '../gen/city';
import { parts, person } from '../gen/person';
import { dark, g, light, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { centred, type Drawing, drawn } from '../picture';

// ——— the stone table in 街心公园, late in the afternoon

const [WIDE, HIGH] = [1440, 576];
const MIDDLE = WIDE / 2;
/** y of the table's far edge. The opponents sit behind it. */
const EDGE = 250;
/**
 * The other greens of the table are mixed from this one, so the whole table follows a change here.
 */
const FELT = '#5aa884';

/**
 * Paints from far to near: sky, sun, skyline, hill, meadow, then trees and bushes. The export puts
 * `table` behind this string, so the table covers the meadow.
 */
const park = (): string => {
  // The seed fixes the sequence, and each tuft takes two numbers, first for x and then for y.
  // Another call before or between them would move the tufts that follow.
  const chance = rng(5);
  return (
    `<linearGradient id="late" x2="0" y2="1"><stop offset="0" stop-color="#ffcf8a"/><stop offset="1" stop-color="#fff0cf"/></linearGradient>` +
    rect(0, 0, WIDE, HIGH, 'url(#late)') +
    oval(MIDDLE + 150, 76, 42, 42, '#fff6d8') +
    g(0, 226, city.skyline(WIDE, 9, '#f3b98a', '#ffe6bd', 150)) +
    path(`M0 226Q220 196 420 218T980 210T${WIDE} 222V330H0Z`, '#b7cf6e') +
    rect(0, 282, WIDE, 300, '#a9c866') +
    many(70, () => line(`M${chance() * WIDE} ${290 + chance() * 280}l3-7l3 7`, '#94b553', 3)) +
    [60, 330, 1180, 1400].map((x, i) => g(x, 292 + (i % 2) * 14, city.tree(i + 3, '#8fae4a'), 0, 2 - (i % 2) * 0.3)).join('') +
    [214, 1060].map((x) => g(x, 292, city.bush(), 0, 1.3)).join('')
  );
};
/**
 * Outline of the table top, wider towards the player. `aside` moves both sides inwards, or
 * outwards if negative; `down` lowers the far edge; `below` places the near edge relative to the
 * bottom of the picture. `corners(0, 0, 30)` gives (290, 250), (1220, 250), (1310, 606) and (200,
 * 606), so its near edge is out of sight.
 */
const corners = (aside: number, down: number, below: number): string =>
  `M${MIDDLE - 430 + aside} ${EDGE + down}H${MIDDLE + 500 - aside}L${MIDDLE + 590 - aside} ${HIGH + below}H${MIDDLE - 520 + aside}Z`;
/**
 * The dark outline comes first and is 8 wider on both sides, so a rim of it remains beside the
 * felt. The inner line uses -12 and therefore closes at y = 564, inside the picture.
 */
const table =
  path(corners(-8, 14, 30), dark(FELT, 0.35)) +
  path(corners(0, 0, 30), FELT) +
  path(corners(22, 13, -12), 'none', `stroke="${light(FELT, 0.3)}" stroke-width="4"`) +
  // A worn spot where the cards are played
  oval(MIDDLE - 20, 345, 190, 44, light(FELT, 0.14)) +
  line(`M${MIDDLE - 430} ${EDGE + 3}H${MIDDLE + 500}`, light(FELT, 0.4), 7);

// ——— cards; the court cards show townspeople

const BLACK = '#33304a';
const RED = '#d8402f';
/**
 * The order is part of the cards' ids, see `faces`, and `plain` and `wonHand` pick suits by index
 * too. The shapes are drawn around the origin, so they can be scaled in place, from 0.5 on the
 * washing line to 1.7 on the plane.
 */
const suits = [
  [BLACK, 'M0-15C5-6 16 0 12 8C9 14 3 12 1 8L4 17H-4L-1 8C-3 12-9 14-12 8C-16 0-5-6 0-15Z'],
  [RED, 'M0 16C-20 0-15-14-7-13Q-1-12 0-6Q1-12 7-13C15-14 20 0 0 16Z'],
  [BLACK, 'M-4 17L-1 6C-4 12-14 12-14 4C-14-2-8-5-5-3C-10-9-6-16 0-16C6-16 10-9 5-3C8-5 14-2 14 4C14 12 4 12 1 6L4 17Z'],
  [RED, 'M0-17L12 0L0 17L-12 0Z'],
] as const;

/** Ranks of the cards as lines, 16 wide and 24 high. They aren't text, because the font's 0 looks like 口. */
const signs = {
  3: 'M1 3C5-2 15-1 14 6C14 10 10 11 7 11C12 11 16 14 15 18C14 25 4 26 0 21',
  4: 'M11 24V0L0 17H16',
  5: 'M14 0H3L2 10C7 7 15 9 15 16C15 25 4 26 0 21',
  6: 'M13 1C5-1 1 8 1 16C1 22 5 24 8 24C12 24 15 21 15 17C15 12 12 10 8 10C5 10 2 12 1 15',
  7: 'M0 0H15L6 24',
  8: 'M8 11C3 11 1 8 2 5C3 1 5 0 8 0C11 0 13 1 14 5C15 8 13 11 8 11C3 11 0 14 0 18C0 22 4 24 8 24C12 24 16 22 16 18C16 14 13 11 8 11Z',
  9: 'M3 23C11 25 15 16 15 8C15 2 11 0 8 0C4 0 1 3 1 7C1 12 4 14 8 14C11 14 14 12 15 9',
  10: 'M-2 4L2 0V24M13 0C9 0 7.500 5 7.500 12C7.500 19 9 24 13 24C17 24 18.500 19 18.500 12C18.500 5 17 0 13 0Z',
  J: 'M12 0V17C12 25 2 26 0 19',
  Q: 'M8 0C3 0 0 5 0 12C0 19 3 24 8 24C13 24 16 19 16 12C16 5 13 0 8 0ZM10 17L17 25',
  K: 'M1 0V24M15 0L2 14M6 10L16 24',
  A: 'M0 24L8 0L16 24M3 16H13',
  2: 'M1 6C2-2 15-2 15 7C15 13 5 17 1 24H16',
} as const;
/**
 * The numeric keys of `signs` are number types here, while `ranks` holds strings such as '3'. At
 * run time both find the same property; the cast below is there for the compiler only.
 */
type Rank = keyof typeof signs;
/** Ranks in the order of the cards' ids. */
const ranks = ['3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K', 'A', '2'] as unknown as Rank[];
/**
 * Ranks without an entry show a large suit shape instead of a person. The names are keys of
 * `cast`, and `head` looks them up with `!`, so the compiler won't notice a misspelt one.
 */
const court: Partial<Record<Rank, readonly [who: string, sky: string]>> = {
  J: ['DeliveryPerson', '#ffe08a'],
  Q: ['NPCHotel', '#c9ecd4'],
  K: ['NPCGongtou', '#ffd0b4'],
};
const head = (who: string, x: number, y: number, size: number): string => {
  // `head` is renamed because the function itself has that name. The parts are joined from back to
  // front: the back hair must come before the skull, and the hat after the hair.
  const { hairBack, head: skull, face, hair, hat } = parts(cast[who]!, 'smile');
  return g(x, y, hairBack + skull + face + hair + hat, 0, size);
};

/**
 * A blank card around the origin. The inner sheet is 1.5 smaller on each side, which leaves the
 * darker one as a border.
 */
const paper = rect(-44, -60, 88, 120, '#cdbd9f', 10) + rect(-42.5, -58.5, 85, 117, '#fffdf6', 9);
/** Draws a card. Rank and suit stand in a strip at its left, because the next card covers the rest of most cards. */
const card = (rank: Rank, [ink, shape]: (typeof suits)[number]): Drawing => {
  // Undefined for the number cards, the ace and the 2. Otherwise the person appears twice: large
  // in the window, and small in the strip at the left, where the next card leaves it visible.
  const face = court[rank];
  // Shared by the clip and the coloured background, so the two can't drift apart. The window
  // begins at x = -12, which keeps the strip from -44 to -12 free for rank and suit; even the wide
  // sign of the 10 ends near -19.
  const sky = 'x="-12" y="-50" width="48" height="100" rx="8"';
  return centred(
    88,
    120,
    paper +
      g(-36, -51, line(signs[rank], ink, 4.2), 0, 0.94) +
      g(-28, -15, path(shape, ink), 0, 0.6) +
      (face
        ? `<clipPath id="court"><rect ${sky}/></clipPath><rect ${sky} fill="${face[1]}"/><g clip-path="url(#court)">${head(face[0], 13, 46, 0.5)}</g>` +
          head(face[0], -28, 28, 0.2)
        : g(12, 12, path(shape, ink), 0, 1.6)),
  );
};
/**
 * Spreading the word splits it into characters, which are set below each other at y = -33 and -11.
 * The crown follows the animal's head and so sits on top of it.
 */
const joker = (word: string, ink: string, beast: string, sky: string): Drawing =>
  centred(
    88,
    120,
    paper +
      [...word].map((sign, i) => text(-28, -33 + i * 22, sign, 20, ink)).join('') +
      rect(-14, -50, 50, 100, sky, 8) +
      g(11, 10, drawBeast(beasts[beast]!).head, 0, 0.72) +
      path('M-4-26L-7-42L3-34L11-45L19-34L29-42L26-26Z', C.sun) +
      line('M-28 16V44', ink, 3),
  );

/**
 * Ids run through the 13 ranks of one suit before the next suit starts. The J of the second suit
 * has i = 1 and j = 8, so it is 13 + 8 + 1 = 22, and the last 2 is 39 + 12 + 1 = 52. The jokers
 * take the two ids after that.
 */
const faces = Object.fromEntries([
  ...suits.flatMap((suit, i) => ranks.map((rank, j) => [`poke/${13 * i + j + 1}`, card(rank, suit)] as const)),
  ['poke/53', joker('小王', BLACK, 'catGrey', '#dcd8ea')],
  ['poke/54', joker('大王', RED, 'cat', '#ffe3b8')],
]);

// ——— effects of combinations

const tilted = (x: number, y: number, skew: number, width: number, height: number, svg: string): string =>
  `<g transform="translate(${x} ${y}) skewX(${skew}) scale(${width} ${height})">${svg}</g>`;
/**
 * A card without a rank, as a fragment and not a finished picture, so that `plane` can skew and
 * squeeze it.
 */
const plain = (suit: 0 | 1 | 2 | 3): string => paper + g(0, 0, path(suits[suit][1], suits[suit][0]), 0, 1.7);
/** A plane for the combination of that name: two triples are its wings, and a cat flies it. */
const plane =
  tilted(22, -70, -34, 1, 0.9, plain(2)) +
  tilted(150, -44, -30, 0.66, 0.62, plain(3)) +
  line('M34-46C70-62 84-36 122-54', C.tomato, 11) +
  g(14, -48, drawBeast(beasts.cat!).head) +
  line('M-30 44L-44 70M20 44L30 70', '#5b6c9c', 6) +
  [-45, 31].map((x) => oval(x, 74, 12, 12, BLACK) + oval(x, 74, 4.5, 4.5, '#d9d5e0')).join('') +
  g(112, 2, plain(0), 90, '.62 1') +
  g(44, 1, plain(1), 90, '.82 1') +
  g(-42, 0, plain(1), 90, '.94 1') +
  tilted(42, 66, 34, 1.1, 0.9, plain(2)) +
  oval(-114, 0, 7, 60, '#fff', 'opacity=".55"') +
  oval(-114, 0, 4, 58, '#e8d4b4') +
  oval(-110, 0, 12, 15, C.tomato);

/**
 * Outline with 2 * points corners, starting at the top and going clockwise. Odd corners lie on the
 * inner radius, and every second tip is shortened to 0.86: `star(12, 112, 70)` has tips at 112 and
 * about 96 in turn. `points` should be even, or two long tips meet where the outline closes.
 */
const star = (points: number, outer: number, inner: number): string =>
  `M${Array.from({ length: 2 * points }, (_, i) => {
    const [angle, r] = [(i * Math.PI) / points, i % 2 ? inner : outer * (i % 4 ? 0.86 : 1)];
    return `${(Math.sin(angle) * r).toFixed(1)} ${(-Math.cos(angle) * r).toFixed(1)}`;
  }).join('L')}Z`;
/**
 * Largest star first, since each later one covers the middle of those before it. The outer star
 * spans at most 224 and fits the frame of 230.
 */
const burst =
  path(star(12, 112, 70), C.tomato) + path(star(12, 92, 56), '#ff9a3d') + path(star(12, 68, 40), '#ffe08a') + path(star(10, 40, 24), '#fff');
/**
 * The fire is painted first, so the body hides its upper end. The drawing runs from y = -96 to
 * 128, which is why the export moves it up by 14: -110 to 114 fits a height of 236. The clip cuts
 * the cat's head to the round window.
 */
const rocket =
  path('M-20 70L0 128L20 70Z', '#ff9a3d') +
  path('M-11 70L0 106L11 70Z', '#ffe08a') +
  path('M-26 34L-50 76L-24 66ZM26 34L50 76L24 66Z', C.tomatoDark) +
  path('M0-96C34-60 34 30 22 72H-22C-34 30-34-60 0-96Z', '#fffdf6') +
  path('M0-96C16-79 24-60 27-40H-27C-24-60-16-79 0-96Z', C.tomato) +
  oval(0, 4, 19, 19, C.plate) +
  `<clipPath id="window">${oval(0, 4, 15, 15, '#000')}</clipPath>${oval(0, 4, 15, 15, '#dcecfb')}<g clip-path="url(#window)">${g(0, 8, drawBeast(beasts.catGrey!).head, 0, 0.4)}</g>`;

/** The hat of 葛老爷子, an opponent: it flies off when he can't beat the cards. `bare` is his look without the hat. */
const hat =
  path('M-44 0C-48-52-22-56 2-46C26-56 52-52 48 0Z', '#9a6a4c') +
  path('M-74 8C-40-4 44-6 80 6C60 18-50 20-74 8Z', '#7a5040') +
  path('M-46-2C-20 8 22 8 49-4L48-16C20-4-20-4-46-14Z', '#4a3040');
/**
 * The rest pattern makes a new object without `hat`, so the entry in `cast` keeps its own.
 */
const { hat: _, ...bare } = cast.NPCGodizhulaotou!;
/** 葛老爷子 without his hat, as large as a portrait. */
const hatless = drawn(200, 230, g(100, 290, person(bare, { armF: [150, 28], armB: [158, 22] }, 'wow')));

/**
 * The darker board reaches 4 further down than the light one and shows as its lower edge.
 */
const pass =
  g(0, 0, rect(-46, -20, 92, 42, dark('#b98354', 0.3), 9) + rect(-46, -23, 92, 41, '#f0cf97', 9), -3) +
  g(0, 9, text(0, 0, '不要', 27, '#7a4f34'), -3);

/** A peg on the washing line. */
const peg = rect(-5, -16, 10, 32, dark('#f0cf97', 0.2), 3) + rect(-5, -16, 7, 32, '#f0cf97', 3) + line('M-4-4H4', dark('#f0cf97', 0.35), 2);
/** Three cards of a won hand, hung on the washing line. */
const wonHand = [-16, 0, 16]
  .map((turn, i) =>
    g(
      0,
      20,
      rect(-12, -40, 24, 33, '#cdbd9f', 4) + rect(-11, -39, 22, 31, '#fffdf6', 3.5) + g(0, -23, path(suits[i]![1], suits[i]![0]), 0, 0.5),
      turn,
    ),
  )
  .join('');

/** Draws the yard behind 葛老爷子's house, with the washing line. */
const yard = (): string => {
  // The bricks use this sequence before the grass does, one number per brick. Changing the number
  // of bricks therefore moves all the tufts.
  const chance = rng(12);
  // Height of the line near its middle. It is fastened at 171 on both ends, and with the control
  // point at 213 the curve sags to 192.
  const rope = 193;
  // The origin is the middle of the upper hem, so the tilt given below swings the sock about the
  // place where it hangs.
  const sock = (color: string): string =>
    path('M-9 0H9V34C9 40 26 40 27 49C27 56 14 56 4 55C-6 54-9 47-9 40Z', color) +
    rect(-9, 0, 18, 7, light(color, 0.5)) +
    path('M15 43C22 43 26 45 27 49C27 54 22 55 16 55Z', dark(color, 0.2));
  const shirt =
    path('M-30 0L-58 20L-46 44L-30 34V92H30V34L46 44L58 20L30 0Q0 16-30 0Z', '#e8dcc8') +
    line('M0 14V88', '#cbb99c', 2.5) +
    [30, 50, 70].map((y) => oval(5, y, 2.6, 2.6, '#8a7a6a')).join('');
  // The rope comes before the clothes, and each peg follows its garment, so the peg is on top of
  // both. The list mixes numbers and strings, which is why its values need casts.
  return (
    `<linearGradient id="dusk" x2="0" y2="1"><stop offset="0" stop-color="#ffd9a0"/><stop offset="1" stop-color="#fff3d8"/></linearGradient>` +
    rect(0, 0, WIDE, HIGH, 'url(#dusk)') +
    g(0, 250, city.skyline(WIDE, 4, '#f6c79c', '#ffeccb', 120)) +
    // A wall of bricks, low enough to look over
    rect(0, 250, WIDE, 190, '#e3a583') +
    many(11, (row) => many(30, (i) => rect(i * 50 - (row % 2) * 25 + 2, 264 + row * 16, 46, 12, chance() > 0.7 ? '#d99775' : '#e9b191', 2))) +
    rect(0, 242, WIDE, 16, '#c98366', 4) +
    rect(0, 436, WIDE, 150, '#a9c866') +
    many(80, () => line(`M${chance() * WIDE} ${446 + chance() * 130}l3-7l3 7`, '#94b553', 3)) +
    [70, 1380].map((x, i) => g(x, 470, city.tree(i + 6, '#8fae4a'), 0, 2.2)).join('') +
    line(`M90 ${rope - 22}Q${MIDDLE} ${rope + 20} 1360 ${rope - 22}`, dark('#fffaf0', 0.3), 4) +
    [
      [236, sock('#d8433a'), 3],
      [276, sock('#5b7fb0'), -4],
      [1300, shirt, 0],
    ]
      .map(([x, what, turn]) => g(x as number, rope - 8, (what as string) + rect(-4, -10, 8, 22, '#f0cf97', 3), turn as number))
      .join('')
  );
};

const strawHat =
  path('M-11 2C-11-14 11-14 11 2Z', '#f4cf7a') + path('M-21 3C-10-1 10-1 21 3C14 11-14 11-21 3Z', '#e8b95a') + line('M-11 1Q0 5 11 1', C.tomato, 3.4);
/** Marks the player whose turn it is. */
const turn =
  path('M-9-11L11 0L-9 11Z', C.sunDark, 'transform="translate(0 2)"') +
  path('M-9-11L11 0L-9 11Z', C.sun, `stroke="#fff" stroke-width="3" stroke-linejoin="round"`);
/**
 * The two small circles lead up to the bubble, which is painted after them and hides what
 * overlaps. The dots are centred on x = -7, the middle of the bubble, not on the origin.
 */
const thinking =
  [
    [24, 24, 4.5],
    [14, 13, 7],
  ]
    .map(([x, y, r]) => oval(x!, y!, r!, r!, '#fff', 'opacity=".95"'))
    .join('') +
  rect(-38, -30, 62, 36, '#fff', 18) +
  [-22, -7, 8].map((x) => oval(x, -12, 4.6, 4.6, C.ink2)).join('');

/** Endings with 葛老爷子, as `game/doudizhu/<name>`, and the cards themselves as `poke/<id>`. */
export default {
  table: { width: WIDE, height: HIGH, svg: park() + table },
  plane: centred(330, 220, plane, [0, 15, 34, 11]),
  burst: centred(230, 230, burst),
  rocket: centred(110, 236, g(0, -14, rocket)),
  hat: centred(160, 80, g(0, 18, hat)),
  hatless,
  pass: centred(104, 52, pass),
  yard: { width: WIDE, height: HIGH, svg: yard() },
  peg: centred(14, 36, peg),
  wonHand: centred(64, 52, wonHand),
  landlord: centred(48, 48, g(0, 8, hat, 0, 0.29)),
  farmer: centred(48, 48, strawHat),
  turn: centred(34, 34, turn),
  thinking: centred(80, 70, thinking),
  'poke/cardSelect': centred(
    88,
    120,
    rect(-42, -58, 84, 116, C.sun, 9, 'opacity=".16"') + rect(-42, -58, 84, 116, 'none', 9, `stroke="${C.sun}" stroke-width="4"`),
  ),
  ...faces,
} satisfies Record<string, Drawing>;
