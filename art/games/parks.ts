/*
 * Builds the pictures for a park: a money tree in separate parts, planting ground, places for
 * decorations, standing figures and litter. The crown, trunk and faces are drawn large and reduced
 * by the same 0.52, so they keep their proportions when put together. The figures and the litter
 * pass through small frames that add a ground shadow and a fixed picture size.
 */
import { g, line, many, oval, path, rect, rng } from '../gen/svg';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

const SHADE = '#3b2a6b';
/**
 * The path has a radius of 1, so size is the distance from the centre to a tip.
 */
const star = (x: number, y: number, size: number, color = '#fff6c8'): string =>
  path('M0-1L.24-.24L1 0L.24.24L0 1L-.24.24L-1 0L-.24-.24Z', color, `transform="translate(${x} ${y}) scale(${size})"`);

// ——— the money tree, twice as large as by the river

const crown = [
  [0, -250, 112],
  [-104, -208, 84],
  [106, -206, 86],
  [-66, -296, 82],
  [70, -300, 84],
  [0, -334, 74],
  [-150, -168, 52],
  [152, -162, 54],
] as const;
/**
 * Paints the whole crown three times, as shade, body and highlight. Finishing one ball at a time
 * would lay its shade over the ball before it.
 */
const leaves =
  crown.map(([x, y, q]) => oval(x + 4, y + 12, q, q * 0.9, '#3f8f58')).join('') +
  crown.map(([x, y, q]) => oval(x, y, q * 0.97, q * 0.88, '#62b95a')).join('') +
  crown.map(([x, y, q]) => oval(x - q * 0.25, y - q * 0.32, q * 0.5, q * 0.36, '#8fd068')).join('');
/**
 * The generator keeps its state between calls, and each coin takes three values: angle, size and
 * tilt. An extra call in between changes every coin after it.
 */
const next = rng(8);
const hanging =
  many(22, (i) => {
    // Goes round the eight balls in turn. With 22 coins the first six balls get three each and the
    // two small outer ones get two.
    const [x, y, q] = crown[i % crown.length]!;
    const around = next() * 6.28;
    // Offsets of 0.66 and 0.6 of the ball's radius keep the middle of the coin inside the leaves:
    // at most 74 across and 67 up or down for the ball of 112.
    return thing('coin', x + Math.cos(around) * q * 0.66, y + Math.sin(around) * q * 0.6, 36 + next() * 8, next() * 60 - 30);
  }) +
  thing('tangerine', -96, -240, 44, 10) +
  thing('peach', 54, -222, 46, -10) +
  thing('tangerine', 110, -296, 42, -14) +
  thing('peach', -54, -342, 44, 16);
const CROWN = { width: 224, height: 178 } as const;
/**
 * Scales around the bottom middle of the picture. The highest leaves end near y -399, and (-399 +
 * 64) * 0.52 puts them about four units below the top edge.
 */
const crownWith = (more: string): Drawing =>
  drawn(CROWN.width, CROWN.height, g(CROWN.width / 2, CROWN.height, g(0, 64, leaves + more), 0, 0.52), [4, 24, 8, 4]);

/**
 * The trunk rises 190 * 0.52, about 99 units from y 98, so it ends at the top edge, where a crown
 * can meet it. The shadow is outside the scaled group and reaches x 135, which is 45 past the
 * width of 90; the 50 in the last argument leaves room for it.
 */
const trunk = drawn(
  90,
  106,
  g(
    45,
    98,
    oval(12, 0, 78, 13, SHADE, 'opacity=".2"') +
      g(
        0,
        0,
        path('M-64 6C-44-20-42-90-58-190H60C44-92 46-22 70 6C40-2 28 4 4 2C-20 6-36-4-64 6Z', '#a8744f') +
          path('M22 2C26-60 22-120 28-190H60C44-92 46-22 70 6C50 0 38 0 22 2Z', '#84563f'),
        0,
        0.52,
      ),
  ),
  [40, 0, 50, 12],
);
const INK = '#4a2a24';
const cheeks = oval(-42, 22, 10, 7, '#ff9a80', 'opacity=".75"') + oval(38, 22, 9, 7, '#ff9a80', 'opacity=".7"');
const face = (svg: string): Drawing => drawn(64, 52, g(33, 26, svg, 0, 0.52), [0, 0, 0, 8]);
const faces = {
  laughing: face(
    line('M-36 4Q-27-10-17 3M12 3Q22-11 32 4', INK, 7) +
      path('M-26 20Q0 26 24 20C24 50 12 62-1 62S-26 50-26 20Z', '#5a2a2a') +
      path('M-14 54Q0 42 12 54Q8 62-1 62T-14 54Z', '#ff8a80') +
      cheeks +
      oval(-50, -2, 5, 8, '#bfe6f7') +
      oval(47, -4, 5, 8, '#bfe6f7'),
  ),
  // The face of a tree that can be shaken.
  waiting: face(
    oval(-24, -2, 7, 10, INK) +
      oval(-21, -6, 2.6, 3, '#fff') +
      oval(22, -2, 7, 10, INK) +
      oval(25, -6, 2.6, 3, '#fff') +
      line('M-18 28q9 9 18 0t18-2', INK, 6) +
      cheeks,
  ),
  // The face of a tree that has nothing to give: it pretends to be an ordinary tree.
  innocent: face(
    line('M-34 0h18M14 0h18', INK, 6) +
      oval(2, 28, 6, 7, INK) +
      g(34, 30, line('M0 0V18', INK, 5) + oval(-5, 19, 6, 5, INK) + line('M0 0q10 2 10 10', INK, 4), 12),
  ),
};

// ——— ground for planting

const soil = drawn(
  124,
  56,
  oval(62, 31, 60, 24, '#cdb083') +
    oval(62, 29, 52, 19, '#a9764a') +
    oval(62, 27, 36, 11, '#8f5f38') +
    many(6, (i) => oval(24 + i * 15, 22 + ((i * 7) % 15), 4, 2.6, '#c08a58')),
);
/**
 * The gradient runs from bottom to top, so the beam is strongest at the ground and fades out as it
 * widens.
 */
const light = drawn(
  110,
  110,
  '<linearGradient id="up" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#ffe48a" stop-opacity=".85"/><stop offset="1" stop-color="#ffe48a" stop-opacity="0"/></linearGradient>' +
    path('M22 104Q55 116 88 104L106 0H4Z', 'url(#up)'),
);
const glitter = drawn(90, 80, star(45, 40, 24) + star(14, 58, 11) + star(74, 18, 13) + star(78, 64, 8));

// ——— places for decorations in the park

const place = drawn(
  110,
  110,
  rect(2, 6, 106, 104, SHADE, 20, 'opacity=".14"') +
    rect(3, 2, 104, 102, '#fff8e6', 19, 'opacity=".92" stroke="#e2cdaa" stroke-width="5" stroke-dasharray="12 9"'),
);
/**
 * Uses the same size and rectangle as place, so it can replace it without a jump.
 */
const placeChosen = drawn(110, 110, rect(3, 2, 104, 102, '#dcecfb', 19, 'stroke="#2f74c0" stroke-width="6"'));
const plus = drawn(48, 48, rect(18, 3, 12, 42, '#48a338', 5) + rect(3, 18, 42, 12, '#48a338', 5));
const takeOff = drawn(92, 56, rect(2, 4, 88, 42, '#b53321', 20) + rect(2, 1, 88, 40, '#f0563f', 20) + path('M36 44L46 56L56 44Z', '#b53321'));

const WIDE = 130;
/**
 * The centre rises with the size, so that large and small figures stand on the same ground: size
 * 146 is centred at y 77.4 and size 104 at 97.1, and both end near y 150.
 */
const standing = (icon: string, size: number): Drawing =>
  drawn(WIDE, 150, oval(WIDE / 2 + 7, 142, size * 0.42, 9, SHADE, 'opacity=".22"') + thing(icon, WIDE / 2, 146 - size * 0.47, size), [14, 10, 14, 6]);

// ——— litter: each piece is half of a story

const litter = (svg: string): Drawing => drawn(44, 44, oval(23, 39, 17, 4, SHADE, 'opacity=".2"') + svg, [4, 4, 4, 4]);
/**
 * Keeps the left side of the icon up to a jagged edge between x 18 and 26. Both users of the clip
 * id define the same shape, so the repeated id makes no difference.
 */
const half = (icon: string): string =>
  `<clipPath id="half"><path d="M0 0H24L19 9L26 17L18 26L25 34L21 44H0Z"/></clipPath><g clip-path="url(#half)">${thing(icon, 23, 22, 40)}</g>`;

export default {
  trunk,
  leaf1: crownWith(''),
  leaf2: crownWith(hanging),
  ...faces,
  soil,
  light,
  star: glitter,
  place,
  placeChosen,
  plus,
  takeOff,
  flamingo: standing('flamingo', 146),
  panda: standing('panda', 104),
  moai: standing('moai', 132),
  sauropod: standing('sauropod', 142),
  balloon: standing('balloon', 136),
  snowman: standing('snowman', 128),
  kangaroo: standing('kangaroo', 134),
  turtle: standing('turtle', 124),
  chopstick: litter(g(22, 22, rect(-2.5, -20, 5, 40, '#c8603f', 2.5) + rect(-2.5, -20, 5, 9, '#ffc53a', 2.5), 58)),
  halfKite: litter(half('kite')),
  sock: litter(thing('socks', 22, 22, 38, 12)),
  glove: litter(thing('gloves', 22, 22, 36, -30)),
  umbrella: litter(thing('closed-umbrella', 22, 22, 38, 70)),
  bottle: litter(thing('baby-bottle', 22, 22, 34, 96)),
  horse: litter(thing('chess-pawn', 22, 22, 34, 84)),
  clock: litter(thing('alarm-clock', 22, 20, 36, 14)),
  peel: litter(thing('banana', 22, 24, 36, 40)),
  wheel: litter(thing('wheel', 22, 20, 36)),
  halfBook: litter(half('closed-book')),
  candle: litter(thing('candle', 22, 20, 36, 78)),
} satisfies Record<string, Drawing>;
