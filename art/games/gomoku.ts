import * as city from '../gen/city';
import { person } from '../gen/person';
import { dark, g, light, line, oval, path, rect, rng } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { centred, type Drawing } from '../picture';

/** `STEP`: distance between two lines. `EDGE`: from the outer lines to the edge of the board. */
const STEP = 34;
const EDGE = 28;
const LONG = 14 * STEP;
const SIDE = LONG + 2 * EDGE;
const WIDE = 1440;
const [MIDDLE, TOP] = [WIDE / 2 - SIDE / 2, 22];

const each = (count: number, draw: (i: number) => string): string => Array.from({ length: count }, (_, i) => draw(i)).join('');
const lines = (ink: string, width: number): string =>
  line(
    each(15, (i) => `M${EDGE} ${EDGE + i * STEP}h${LONG}M${EDGE + i * STEP} ${EDGE}v${LONG}`),
    ink,
    width,
  ) +
  [
    [3, 3],
    [11, 3],
    [7, 7],
    [3, 11],
    [11, 11],
  ]
    .map(([column, row]) => oval(EDGE + column! * STEP, EDGE + row! * STEP, 4, 4, ink))
    .join('');

// ——— the stone table with painted lines

const SLAB = '#cfcbdc';
const speckles = rng(4);
const slab =
  rect(6, 10, SIDE - 4, SIDE + 2, C.shade, 30, 'opacity=".24"') +
  rect(0, 0, SIDE, SIDE + 6, dark(SLAB, 0.3), 28) +
  rect(0, 0, SIDE, SIDE - 2, SLAB, 28) +
  rect(7, 6, SIDE - 14, SIDE - 16, light(SLAB, 0.45), 22) +
  each(150, (i) =>
    oval(14 + speckles() * (SIDE - 28), 14 + speckles() * (SIDE - 34), 1.6 + (i % 3), 1.2 + (i % 2), dark(SLAB, 0.12), 'opacity=".55"'),
  ) +
  lines('#8d7f9c', 1.8) +
  // The ring that a soup bowl has left
  oval(SIDE - 74, SIDE - 66, 30, 29, 'none', 'stroke="#c99a5e" stroke-width="4" opacity=".35"');

// ——— the square of the tournament, seen from a high chair in a drizzle

/** Draws a person under an umbrella, from above. */
const umbrella = (color: string, r = 15.5, turn = 0): string => {
  const bWhite = color === '#ffffff';
  const at = (i: number, d: number) => `${(Math.cos((i * Math.PI) / 4) * d).toFixed(1)} ${(Math.sin((i * Math.PI) / 4) * d).toFixed(1)}`;
  const rim = `M${at(0, r)}${each(8, (i) => `Q${at(i + 0.5, r * 0.9)} ${at(i + 1, r)}`)}Z`;
  const panels = each(4, (i) =>
    path(`M0 0L${at(2 * i, r)}Q${at(2 * i + 0.5, r * 0.9)} ${at(2 * i + 1, r)}Z`, bWhite ? '#ece6f4' : light(color, 0.14)),
  );
  const ribs = line(
    each(8, (i) => `M0 0L${at(i, r)}`),
    bWhite ? '#d9d2e6' : dark(color, 0.3),
    0.9,
  );
  return (
    oval(2, 5, r, r * 0.96, C.shade, 'opacity=".28"') +
    g(0, 0, path(rim, color) + panels + ribs + oval(0, 0, 2.2, 2.2, bWhite ? '#b9aecb' : '#8a86a8'), turn)
  );
};
const CANOPY = '#3b3650';
const COLORS = ['#e8492f', '#ffc53a', '#4fae7a', '#ff8fb0', '#4a9cd8', '#f59a4a', '#9a7ad0'];
/** Places of the spectators around the square, seen from its upper left corner. */
const WATCHING = [
  [-46, 60],
  [-34, 210],
  [-52, 262],
  [-30, 430],
  [-44, 482],
  [-30, 540],
  [SIDE + 30, 74],
  [SIDE + 44, 168],
  [SIDE + 26, 330],
  [SIDE + 40, 452],
  [SIDE + 30, 530],
];
const square = (): string => {
  const chance = rng(8);
  const blades = each(90, () => line(`M${chance() * WIDE} ${chance() * 576}l3-7l3 7`, '#7db85e', 3));
  const puddles = [150, 330, 1080, 1290].map(
    (x, i) =>
      oval(x, 120 + (i % 3) * 170, 34, 11, '#b8dcec', 'opacity=".8"') +
      oval(x + 5, 118 + (i % 3) * 170, 16, 5, 'none', 'stroke="#fff" stroke-width="2" opacity=".7"'),
  );
  const tiles = each(60, () =>
    rect(
      EDGE + Math.floor(chance() * 14) * STEP + 1,
      EDGE + Math.floor(chance() * 14) * STEP + 1,
      STEP - 2,
      STEP - 2,
      chance() > 0.5 ? '#f0dcbb' : '#e8cda4',
      3,
    ),
  );
  const paving =
    rect(4, 8, SIDE, SIDE, C.shade, 22, 'opacity=".2"') +
    rect(0, 0, SIDE, SIDE, '#fff4dc', 22) +
    rect(6, 6, SIDE - 12, SIDE - 12, '#ecd4ae', 17) +
    tiles +
    lines('#b98f66', 2);
  const watching = WATCHING.map(([x, y], i) => g(x!, y!, umbrella(COLORS[i % COLORS.length]!, 19 + (i % 3), i * 23)));
  const rain = each(110, () => line(`M${chance() * WIDE} ${chance() * 560}l-5 14`, '#e8f6ff', 2.2, 'opacity=".7"'));
  return rect(0, 0, WIDE, 576, '#94cc72') + blades + puddles.join('') + g(MIDDLE, TOP, paving + watching.join('')) + rain;
};

/** The corner of the park where the stone table stands. */
const corner = (): string => {
  const chance = rng(3);
  return (
    rect(0, 0, WIDE, 576, '#a4d86e') +
    each(80, () => line(`M${chance() * WIDE} ${chance() * 576}l3-7l3 7`, '#8cc45c', 3)) +
    path(
      `M${MIDDLE - 90} 0Q${MIDDLE - 150} 290 ${MIDDLE - 70} 576H${MIDDLE + SIDE + 90}Q${MIDDLE + SIDE + 150} 260 ${MIDDLE + SIDE + 60} 0Z`,
      '#f1e1c6',
    ) +
    [90, 1330].map((x, i) => g(x, 210 + i * 20, city.tree(i + 2), 0, 1.9)).join('') +
    [210, 1230].map((x) => g(x, 150, city.bush(), 0, 1.4)).join('') +
    g(MIDDLE, TOP, slab)
  );
};

/** People who look out from under their umbrellas when five of them stand in a row. */
const FIVE = ['NPCTingEr', 'DeliveryPerson', 'NPCHotel', 'Toilet', 'NPCBaozi'];
const lookout = (who: string): Drawing =>
  centred(
    48,
    48,
    oval(0, 0, 23, 23, C.sun) +
      `<clipPath id="${who}">${oval(0, 0, 20, 20, '#000')}</clipPath>${oval(0, 0, 20, 20, CANOPY)}<g clip-path="url(#${who})">${g(0, 57, person(cast[who]!, {}, 'happy'), 0, 0.28)}</g>`,
  );

const pebble = (color: string): string =>
  oval(1.5, 3.5, 14.5, 14, C.shade, 'opacity=".3"') +
  path('M-14 1C-14-9-6-14 2-14C10-14 14-7 14 0C14 9 7 14-1 14C-9 14-14 9-14 1Z', color) +
  oval(-4, -6, 5, 3.4, light(color, 0.3), 'opacity=".7"');
/** A bottle cap with its crimped edge. */
const bottleTop =
  oval(1.5, 3.5, 15, 14.5, C.shade, 'opacity=".3"') +
  path(
    `M${Array.from({ length: 32 }, (_, i) => {
      const [angle, d] = [(i * Math.PI) / 16, i % 2 ? 13.2 : 15.6];
      return `${(Math.cos(angle) * d).toFixed(1)} ${(Math.sin(angle) * d).toFixed(1)}`;
    }).join('L')}Z`,
    '#e4dfee',
  ) +
  oval(0, 0, 11, 11, '#fffdf6') +
  oval(0, 0, 6.5, 6.5, 'none', 'stroke="#e8492f" stroke-width="2.4"');
const ring = (color: string): Drawing => centred(44, 44, oval(0, 0, 18.5, 18.5, 'none', `stroke="${color}" stroke-width="3.5"`));

/** Draws a lamp for a round of the tournament: won, played now, or still to come. */
const lamp = (color: string, more = ''): Drawing =>
  centred(38, 40, oval(0, 3, 18, 18, C.shade, 'opacity=".25"') + oval(0, 0, 18, 18, '#fff') + oval(0, 0, 15, 15, color) + more);

/** The high chair from which the whole square is seen. Its apron hides the legs of the person on it. */
const chairWood = '#f7f2fb';
const highChair =
  line('M-46 -70L-64 96M46 -70L64 96', dark(chairWood, 0.16), 13) +
  line('M-46 -72L-64 94M46 -72L64 94', chairWood, 9) +
  line('M-54 2H54M-58 34H58M-62 66H62', dark(chairWood, 0.16), 9) +
  line('M-54 0H54M-58 32H58M-62 64H62', chairWood, 7) +
  rect(-56, -80, 112, 58, dark(C.tomato, 0.16), 12) +
  rect(-56, -80, 112, 52, C.tomato, 12) +
  rect(-68, -94, 136, 20, dark(C.tomato, 0.2), 9) +
  rect(-68, -96, 136, 17, light(C.tomato, 0.16), 9);

/** Five in a row, as `game/gomoku/<name>`: on the stone table, and on the square, where each stone is a person under an umbrella. */
export default {
  highChair: centred(150, 200, highChair),
  table: { width: WIDE, height: 576, svg: corner() },
  square: { width: WIDE, height: 576, svg: square() },
  black: centred(34, 36, pebble('#4a4560')),
  white: centred(34, 36, bottleTop),
  umbrellaBlack: centred(38, 44, umbrella(CANOPY)),
  umbrellaWhite: centred(38, 44, umbrella('#ffffff')),
  roundWon: lamp(C.leaf, line('M-7 0l5 6l9-11', '#fff', 4.5)),
  roundNow: lamp(C.sun),
  roundNext: lamp(C.paper2),
  selectBlack: ring(C.sun),
  selectWhite: ring(C.tomato),
  ...Object.fromEntries(FIVE.map((who, i) => [`lookout${i + 1}`, lookout(who)])),
} satisfies Record<string, Drawing>;
