/*
 * Draws the scene and the parts for a game about a living postbox: an evening square, the box with
 * a face made of separate pieces, its open inside, and the letters. One body serves both the box
 * that is put together from parts and the finished one that peeks. The letter to be written and
 * the letter that has arrived are likewise built from the same envelope, paper and stamp, and
 * differ in what is laid on top. Fixed canvas sizes and shared origins keep the exchangeable
 * pieces in register.
 */
import { building, cloud, pavement, skyline } from '../gen/city';
import { dark, g, light, lightDefs, line, many, oval, path, rect, text, tint } from '../gen/svg';
import { C } from '../gen/tokens';
import { drawn } from '../picture';
import { thing } from '../things/thing';

// ——— the evening square; the screen of 1024 × 576 is in its middle
const [WIDTH, HEIGHT, LEFT] = [1440, 576, 208];
/**
 * The kinds are typed by the first parameter of building, so an unknown one fails to compile.
 * Houses are painted in this order, and each covers the edge of the one before it where they
 * overlap.
 */
const houses: [kind: Parameters<typeof building>[0], seed: number, x: number, size: number][] = [
  ['flats', 4, -206, 0.92],
  ['phones', 5, -20, 0.94],
  ['noodles', 8, 196, 0.94],
  ['flats', 3, 430, 0.9],
  ['store', 2, 640, 0.94],
  ['noodles', 3, 860, 0.94],
  ['phones', 9, 1070, 0.94],
];
/**
 * The group is shifted by LEFT, hence the shapes that start at -LEFT. The pavement begins at 332
 * and comes after the houses, which stand at 336, so it hides their lowest 4. The orange veil lies
 * outside the tint and covers everything evenly.
 */
const square = drawn(
  WIDTH,
  HEIGHT,
  `<defs>${lightDefs('sunset')}</defs>` +
    g(
      LEFT,
      0,
      tint(
        rect(-LEFT, 0, WIDTH, HEIGHT, '#ffd9a0') +
          cloud(120, 80, 0.9) +
          cloud(840, 60, 0.7) +
          g(-LEFT, 330, skyline(WIDTH, 4, '#e8b0a0', '#fff0c0', 190)) +
          houses.map(([kind, seed, x, size]) => g(x, 336, building(kind, seed, true), 0, size)).join('') +
          pavement(-LEFT, 332, WIDTH, 260, 't', 4),
      ) + rect(-LEFT, 0, WIDTH, HEIGHT, '#ff9a6b', 0, 'opacity=".12"'),
    ),
);

// ——— the postbox, feet at the lower edge; moving parts are separate
const GREEN = '#2f9a5c';
/**
 * The feet are at 440, and the remaining 16 are just enough for the shadow on the ground, which
 * reaches from 4 above to 12 below its centre line.
 */
const [BOX_WIDTH, BOX_HEIGHT, FEET] = [280, 456, 440];
const onBox = (inner: string) => drawn(BOX_WIDTH, BOX_HEIGHT, g(BOX_WIDTH / 2, FEET, inner));
/**
 * The box without eyes, mouth or plate. The front is 6 narrower than the dark shape behind it and
 * sits 4 higher, which leaves a shaded edge on the right and below.
 */
const body =
  oval(10, 4, 128, 12, C.shade, 'opacity=".28"') +
  rect(-92, -40, 184, 44, dark(GREEN, 0.35), 10) +
  rect(-106, -360, 212, 330, dark(GREEN, 0.16), 26) +
  rect(-106, -364, 206, 330, GREEN, 26) +
  rect(-92, -350, 16, 300, light(GREEN, 0.3), 8, 'opacity=".7"') +
  path('M-122-340Q-118-424 0-428Q118-424 122-340Z', dark(GREEN, 0.2)) +
  path('M-122-346Q-116-428 0-432Q116-428 122-346Z', light(GREEN, 0.12)) +
  rect(-128, -352, 256, 18, dark(GREEN, 0.3), 9) +
  oval(0, -390, 24, 24, '#ffd35c') +
  text(0, -381, '邮', 26, dark(GREEN, 0.4));
/**
 * The words say that this box reads letters and must not be fed.
 */
const plate =
  rect(-46, -128, 92, 54, '#fff6d8', 8) + text(0, -105, '本箱看信', 15, dark(GREEN, 0.5)) + text(0, -84, '请勿投喂', 15, dark(GREEN, 0.5));
/**
 * The whites of the eyes are empty and there is no mouth, because pupils, brows, lids and mouths
 * are laid on top as pictures of their own.
 */
const box = onBox(
  body +
    oval(-40, -282, 30, 34, '#fff') +
    oval(36, -282, 30, 34, '#fff') +
    oval(-78, -226, 18, 11, '#ff8d80', 'opacity=".5"') +
    oval(74, -226, 18, 11, '#ff8d80', 'opacity=".5"') +
    plate,
);
/**
 * Its radii are 14 and 18 against 30 and 34 for the white of the eye, so it can move 16 from the
 * centre in each main direction before it crosses the rim.
 */
const pupil = drawn(30, 38, oval(15, 19, 14, 18, C.ink) + oval(11, 11, 5, 6, '#fff'));
const brow = drawn(60, 26, line('M5 20Q30 4 55 18', dark(GREEN, 0.5), 8));
/**
 * One larger than the white of the eye on every side, so a closed lid leaves no white edge. It has
 * the green of the front.
 */
const lid = drawn(62, 70, oval(31, 35, 31, 35, GREEN) + line('M4 42Q31 58 58 42', dark(GREEN, 0.35), 5));
/**
 * All mouths share this canvas and origin, so one can replace another in place without a jump.
 */
const mouth = (inner: string) => drawn(164, 124, g(82, 8, inner));
/** The mouth of the letter box, a living one, while it smells the gift that goes with a letter. */
const hungryMouth =
  rect(-80, 0, 160, 68, dark(GREEN, 0.45), 22) +
  rect(-72, 6, 144, 56, '#5a2030', 18) +
  path('M-58 56Q-42 30-8 34Q32 26 56 56Q22 66-58 56Z', '#ff8d80') +
  path('M-48 44Q-72 66-66 98Q-52 112-42 90Q-38 70-14 58Z', '#ff8d80') +
  line('M-50 54Q-60 70-56 94', '#e86a6a', 4);
const hungry = mouth(hungryMouth);
const slot = mouth(rect(-80, 16, 160, 34, dark(GREEN, 0.45), 15) + rect(-70, 24, 140, 16, '#5a2030', 8));
const swallow = mouth(oval(0, 36, 40, 36, dark(GREEN, 0.45)) + oval(0, 36, 31, 27, '#5a2030') + oval(0, 52, 20, 10, '#ff8d80'));

/** The letter box with its door open: letters lie on two boards. */
const open = drawn(
  640,
  470,
  rect(6, 10, 634, 460, C.shade, 30, 'opacity=".25"') +
    rect(0, 0, 632, 458, dark(GREEN, 0.2), 30) +
    rect(0, 0, 632, 452, GREEN, 30) +
    rect(16, 16, 600, 420, dark(GREEN, 0.5), 20) +
    rect(22, 24, 588, 406, '#1f5f42', 16) +
    many(3, (i) =>
      g(632, 70 + i * 150, rect(-8, 0, 18, 44, dark(GREEN, 0.35), 5) + oval(1, 12, 3, 3, light(GREEN, 0.4)) + oval(1, 32, 3, 3, light(GREEN, 0.4))),
    ),
);
/**
 * The left edge is 446 high and the right one 390, which makes the door look turned at an angle.
 * The note on it slants with the door, and its text is turned by 9 degrees to match.
 */
const door = drawn(
  120,
  470,
  path('M0 6L112 40V430L0 452Z', dark(GREEN, 0.28)) +
    path('M0 0L106 34V424L0 446Z', light(GREEN, 0.08)) +
    path('M16 40L88 60V130L16 122Z', '#fff6d8') +
    g(52, 96, text(0, 0, '您的信', 19, dark(GREEN, 0.5)), 9),
);

// ——— paper
const line1 = (y: number) => line(`M28 ${y}H432`, '#f0b8a8', 1.6);
/**
 * Nine boxes in groups of three and six. From the fourth on they move 18 to the right: the third
 * ends at x 124, the fourth starts at 147, and the dash fills the gap.
 */
const digits =
  many(9, (i) => rect(30 + i * 33 + (i > 2 ? 18 : 0), 20, 28, 34, '#fff', 4, 'stroke="#e8492f" stroke-width="2.4"')) +
  line('M132 37H140', '#e8492f', 3);
/**
 * The notches are dots in the colour of the writing paper, laid over the edges of the stamp. They
 * look like holes only on that paper, so the two colours have to change together.
 */
const stampOf = (icon: string) =>
  rect(0, 0, 50, 58, '#fff', 3) +
  many(5, (i) => oval(4 + i * 10.5, 0, 3, 3, '#fffdf4') + oval(4 + i * 10.5, 58, 3, 3, '#fffdf4')) +
  rect(5, 6, 40, 46, '#ffd6e2', 2) +
  thing(icon, 25, 29, 30);
const envelope = g(18, 10, rect(0, 0, 464, 372, '#e8cfa0', 12) + rect(0, 0, 464, 366, '#f6e2b8', 12), 2.4);
/**
 * The paper has no shadow and lies straight, while the envelope beneath it is turned by 2.4
 * degrees and shows at the edges.
 */
const paper = rect(0, 0, 460, 352, '#fffdf4', 10) + [128, 160, 192, 224].map(line1).join('');
/** The sheet on which the player writes a letter: boxes for the postcode, lines, and a stamp without a postmark. The envelope lies below it. */
const sheet = drawn(
  500,
  410,
  g(12, 10, rect(20, 6, 460, 390, C.shade, 12, 'opacity=".3"') + envelope + paper + digits + g(392, 14, stampOf('cat-face'), 5)),
);
/** The postmark of a letter that has arrived. */
const postmark = g(
  372,
  48,
  oval(0, 0, 32, 32, 'none', 'stroke="#7a6070" stroke-width="2.6" opacity=".7"') +
    oval(0, 0, 24, 24, 'none', 'stroke="#7a6070" stroke-width="1.6" opacity=".7"') +
    many(4, (i) => line(`M-96 ${-15 + i * 10}q8-7 16 0t16 0t16 0t14 0`, '#7a6070', 2, 'opacity=".6"')) +
    text(0, 6, '永兴', 15, '#7a6070'),
  -9,
);
/**
 * The postmark has to come after the stamp, because its ring runs across the stamp's left side.
 */
const letter = drawn(
  500,
  410,
  g(12, 10, rect(20, 6, 460, 390, C.shade, 12, 'opacity=".3"') + envelope + paper + g(392, 14, stampOf('sunflower'), 5) + postmark),
);
const folded = drawn(
  150,
  96,
  rect(4, 6, 146, 90, C.shade, 8, 'opacity=".25"') +
    rect(0, 0, 146, 88, '#f6e2b8', 8) +
    path('M0 6Q73 76 146 6', 'none', 'stroke="#d8b078" stroke-width="3"') +
    oval(73, 44, 12, 12, C.tomato),
);
/**
 * An empty place, with a dashed edge and a plus sign. The filled one has the same size and
 * corners, so they can be swapped.
 */
const place = drawn(
  84,
  84,
  rect(2, 2, 80, 80, '#fbf3e2', 14, `stroke="${C.line}" stroke-width="3" stroke-dasharray="8 7"`) + line('M42 28V56M28 42H56', C.edge, 6),
);
const filled = drawn(84, 84, rect(2, 2, 80, 80, '#fff0cc', 14, `stroke="${C.sun}" stroke-width="3"`));
/**
 * The point is at 12 | 104 of the canvas, which matters to whoever lets it follow a line of
 * writing.
 */
const pencil = drawn(
  24,
  110,
  g(
    12,
    98,
    rect(-6, -92, 12, 84, '#ffc53a', 2) +
      rect(-6, -92, 12, 10, '#ff8fa8', 3) +
      rect(-6, -82, 12, 6, '#a9b8d0') +
      path('M-6-10H6L0 6Z', '#f4dcb0') +
      path('M-2 0H2L0 6Z', C.ink),
  ),
);
/** The letter box, which watches while the player chooses a gift. */
const peek = onBox(
  body +
    oval(-40, -282, 30, 34, '#fff') +
    oval(36, -282, 30, 34, '#fff') +
    [-54, 22].map((x) => oval(x, -274, 14, 18, C.ink) + oval(x - 4, -282, 5, 6, '#fff')).join('') +
    line('M-70-326Q-44-340-18-324M16-324Q42-340 66-328', dark(GREEN, 0.5), 8) +
    oval(-78, -226, 18, 11, '#ff8d80', 'opacity=".5"') +
    oval(74, -226, 18, 11, '#ff8d80', 'opacity=".5"') +
    g(0, -222, hungryMouth) +
    plate,
);

export default { square, box, peek, pupil, brow, lid, hungry, slot, swallow, open, door, sheet, letter, folded, place, filled, pencil };
