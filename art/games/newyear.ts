/*
 * Builds the pictures for a New Year street, a red envelope with its notes, a dragon in pieces,
 * pole carriers and a progress board. The street is composed in screen coordinates and shifted
 * once at the end, while the envelope and dragon head are drawn around their own middle. Parts
 * that belong together share sizes and colours, so a change to one usually has to be made in its
 * partner too.
 */
import { building, pavement } from '../gen/city';
import { firework, lanterns } from '../gen/festive';
import { person } from '../gen/person';
import { dark, g, halo, light, lightDefs, line, many, oval, path, rect, text, tint } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { centred, type Drawing, drawn } from '../picture';

// ——— the winter street; the screen of 1024 × 576 is in its middle
const [WIDTH, HEIGHT, LEFT] = [1440, 576, 208];
/**
 * x is in screen coordinates, so the first house starts left of the picture's edge at -208 and the
 * row has no gap there.
 */
const houses: [kind: string, seed: number, x: number, size: number][] = [
  ['store', 6, -230, 1.1],
  ['noodles', 4, 20, 1.12],
  ['store', 8, 292, 1.08],
  ['flats', 2, 560, 1.12],
  ['noodles', 9, 800, 1.1],
  ['store', 3, 1060, 1.1],
];
/**
 * The sky bands overlap: the second covers the first from y 120, and below 250 the base colour
 * shows. The pavement comes after the houses and overlaps their base line at y 300 by four units.
 * The dark red veil comes last and dims all of this, but not the lanterns, which are added later.
 */
const evening =
  `<defs>${lightDefs('sunset')}</defs>` +
  tint(
    rect(-LEFT, 0, WIDTH, HEIGHT, '#ffcf9a') +
      rect(-LEFT, 0, WIDTH, 180, '#ff9f8a') +
      rect(-LEFT, 120, WIDTH, 130, '#ffb98f') +
      firework(508, 62, 54, '#fff3b0', 16, 2) +
      firework(250, 40, 34, '#ffe0a0', 14, 5) +
      houses.map(([kind, seed, x, size]) => g(x, 300, building(kind, seed, true), 0, size)).join(''),
  ) +
  tint(pavement(-LEFT - 10, 296, WIDTH + 20, 290, 't', 4)) +
  rect(-LEFT, 0, WIDTH, HEIGHT, '#7a2440', 0, 'opacity=".2"');
/**
 * The cord starts and ends just outside the picture, so no loose end shows. T mirrors the previous
 * control point: from 360 to 700 it becomes 540, 30, so the cord arches upward there, and no
 * lantern is listed in that stretch. The lantern positions are plain numbers, so they have to be
 * moved by hand when the cord changes.
 */
const strings = lanterns('M-210 60Q-80 112 60 66Q180 118 360 74T700 80T1040 60Q1140 108 1240 66', [
  [-140, 84],
  [60, 82],
  [178, 92],
  [300, 80],
  [722, 78],
  [846, 84],
  [968, 68],
  [1120, 86],
]);
/**
 * Moves screen x 0 to picture x 208, which leaves 208 units on both sides of the 1024-unit screen.
 */
const street = drawn(WIDTH, HEIGHT, g(LEFT, 0, evening + strings));

// ——— the envelope, each part in the middle of its picture
const paper = '#d9352a';
/**
 * Has the same size and centre as the front, so the two can be stacked without an offset.
 */
const envelopeBack = centred(260, 250, halo(0, 0, 128, 122, 0.9) + path('M-108-36Q0-82 108-36L122 120H-122Z', '#a8231f'));
const envelopeFront = centred(
  260,
  250,
  path('M-104-42Q0-86 104-42L116 100Q0 148-116 100Z', paper) +
    path('M-104-42Q0-86 104-42L107-4Q0 50-107-4Z', '#f0563f') +
    path('M-112 42Q-118 72-116 100Q0 148 116 100Q118 72 112 42Q0 96-112 42Z', '#c12a24') +
    oval(0, 18, 30, 30, '#dd9322') +
    oval(0, 15, 30, 30, C.sun) +
    text(0, 27, '福', 33, '#b5332f'),
);
/**
 * Derives the lower edge, frame, disc and character from one colour. The dark copy lies two units
 * lower and shows as the thickness of the paper.
 */
const note = (color: string): Drawing =>
  centred(
    92,
    132,
    rect(-40, -58, 80, 120, dark(color, 0.12), 5) +
      rect(-40, -60, 80, 120, color, 5) +
      rect(-33, -53, 66, 106, 'none', 3, `stroke="${light(color, 0.6)}" stroke-width="2.5"`) +
      oval(0, -18, 17, 17, light(color, 0.5)) +
      text(0, -11, '百', 18, dark(color, 0.4)),
  );
const seam = centred(34, 52, line('M-10-18L6-10M-12 0L7 3M-10 18L6 12', '#ffe9a8', 3.5));

// ——— the dragon: bamboo first, then cloth; its parts fit side by side
const [PIECE, BACK] = [38, 34];
const RIB = '#d8a860';
/**
 * The ribs start at 9.5 and 28.5. The first rib of the next piece is then at 47.5, so the spacing
 * of 19 carries on across the join.
 */
const ribs = drawn(
  PIECE,
  BACK,
  rect(0, 4, PIECE, 3, RIB) +
    rect(0, BACK - 8, PIECE, 3, RIB) +
    many(2, (i) => line(`M${9.5 + i * 19} 3Q${15 + i * 19} ${BACK / 2} ${9.5 + i * 19} ${BACK - 4}`, RIB, 3)),
);
/**
 * Four scales of 9.5 and two fins of 19 both fill the width of 38. The number of scales has to
 * stay even, or two of the same colour would meet at a join.
 */
const scales = drawn(
  PIECE,
  BACK,
  rect(0, 2, PIECE, BACK - 5, '#d9402f') +
    rect(0, 2, PIECE, 7, '#f0614a') +
    many(4, (i) => path(`M${i * 9.5} 11h9.5v5a4.75 5 0 0 1-9.5 0Z`, i % 2 ? C.sun : '#ffd97a')) +
    rect(0, BACK - 9, PIECE, 6, '#b5332f') +
    many(2, (i) => path(`M${i * 19} 3l9.5-6l9.5 6Z`, C.sun)),
);
/**
 * The neck ends at x 75, the right edge of the picture, where the body can join. The crest rises
 * to y -102, which is 37 above the top edge at -65, and the 38 in the last argument leaves room
 * for it.
 */
const dragonHead = centred(
  150,
  130,
  rect(34, -47, 41, 41, '#d9402f') +
    rect(34, -47, 41, 9, '#f0614a') +
    many(4, (i) => path(`M${34 + i * 11} -34h11v6a5.5 6 0 0 1-11 0Z`, i % 2 ? C.sun : '#ffd97a')) +
    rect(34, -14, 41, 8, '#b5332f') +
    g(
      -6,
      -10,
      path('M62-26Q50-54 6-52Q-30-50-52-22Q-74-12-68 4Q-58 14-30 14Q-24 40 10 40Q50 42 64 22Z', dark('#e8492f', 0.16)) +
        path('M62-30Q50-58 6-56Q-30-54-52-26Q-74-16-68 0Q-58 10-30 10Q-24 34 10 34Q50 36 64 18Z', '#e8492f') +
        path('M-62 6Q-30 16-4 8Q-8 30-34 30Q-54 26-62 6Z', '#7a1f2a') +
        path('M-50 14Q-32 12-20 18Q-28 30-40 26Z', '#ff9a8d') +
        many(4, (i) => path(`M${-54 + i * 13} 8l5 9l6-8Z`, '#fff')) +
        oval(-10, -28, 17, 19, '#fff') +
        oval(-14, -25, 8, 11, C.ink) +
        oval(-17, -29, 3, 3.5, '#fff') +
        line('M-30-50Q-12-62 8-50', C.sun, 7) +
        path('M14-50Q8-84 32-92Q28-74 46-66Q34-58 36-44Z', C.sun) +
        path('M48-18Q74-34 66-58Q56-44 44-46Z', '#ffb13a') +
        path('M52 6Q80 2 84-22Q70-14 58-24Z', C.sun) +
        oval(-60, -10, 4, 3.5, '#9c2a24') +
        line('M-64 0Q-80 10-66 32M-54 6Q-64 24-48 40', C.sun, 4),
    ),
  [7, 38, 4, 0],
);
/** People who carry a pole above their heads with both hands. Each carries one of the event's rewards. */
const carriers = ['yearFolk1', 'NPCBaozi', 'p9', 'NPCGongtou', 'yearFolk3', 'NPCHotel', 'p14', 'yearFolk5'];
/**
 * The pole is painted first, so the person stands in front of it. The name has to be a key of
 * cast.
 */
const carrier = (name: string): Drawing =>
  drawn(52, 66, line('M26 2V40', '#a9764a', 4) + g(26, 64, person(cast[name]!, { armF: [170, 6], armB: [-170, -6] }, 'happy'), 0, 0.2));

/** The board that shows the progress of the whole town in the New Year event. */
const board = drawn(
  372,
  252,
  rect(6, 10, 366, 242, C.shade, 16, 'opacity=".26"') +
    rect(0, 0, 366, 242, '#8a5a3c', 16) +
    rect(4, 2, 358, 6, '#b98454', 3) +
    rect(13, 13, 340, 216, '#2f5a50', 8) +
    path('M40 60Q120 40 210 66T340 50V90Q240 96 150 84T40 96Z', '#3c6a5f', 'opacity=".7"') +
    path('M60 170Q170 150 330 176V200Q180 206 60 196Z', '#3c6a5f', 'opacity=".6"') +
    rect(130, 224, 70, 9, '#fff6d8', 4) +
    rect(212, 223, 34, 9, '#ffb3c4', 4),
);
/** Rays behind a great prize that can be taken. */
const rays = centred(
  96,
  96,
  many(10, (i) => g(0, 0, path('M-2 0L-7-46H7L2 0Z', '#ffe9a8', 'opacity=".9"'), i * 36)),
);

/**
 * Carriers are numbered by their place in the list, so reordering it changes who appears as
 * carrier1 to carrier8.
 */
export default {
  street: street,
  envelopeBack: envelopeBack,
  envelopeFront: envelopeFront,
  notePink: note('#ff9aa8'),
  noteGreen: note('#8fd0a8'),
  seam: seam,
  ribs: ribs,
  scales: scales,
  dragonHead: dragonHead,
  ...Object.fromEntries(carriers.map((name, i) => [`carrier${i + 1}`, carrier(name)])),
  board: board,
  rays,
} satisfies Record<string, Drawing>;
