/*
 * Draws three sets of festive pictures: a pool at sunset with floating lanterns and a frog, the
 * parts of a dragon lantern, and the red paper of a couplet stall. The pool is one wide scene
 * built from back to front. Most of the other pieces are drawn around their own middle, so they
 * can be placed, turned or scaled separately. Variants share their shapes: a function takes the
 * color, the eyes or the mouth, and the rest stays the same.
 */
import { building, bush } from '../gen/city';
import { firework, lanterns } from '../gen/festive';
import { dark, g, halo, light, lightDefs, line, many, mix, oval, path, rect, rng, text, tint } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';

// ——— the wish pool; the screen of 1024 × 576 is in its middle
const [WIDTH, HEIGHT, LEFT] = [1440, 576, 208];
/**
 * The upper edge of the water. The houses stand 10 above it, and the wall along the bank, drawn
 * after them, hides their feet. The water then covers the lowest 2 of that wall.
 */
const SHORE = 176;
/**
 * All the small waves take their numbers from this one generator: x, y and then opacity. Another
 * order or a further call would change the waves that follow.
 */
const random = rng(11);
/**
 * The row starts at -190 and ends at 1120, so that there are houses beside the screen as well.
 */
const houses: [kind: string, seed: number, x: number, size: number][] = [
  ['store', 6, -190, 0.62],
  ['noodles', 4, -30, 0.64],
  ['flats', 2, 130, 0.6],
  ['store', 8, 300, 0.6],
  ['noodles', 9, 470, 0.62],
  ['flats', 5, 640, 0.56],
  ['store', 3, 800, 0.64],
  ['noodles', 7, 960, 0.62],
  ['store', 2, 1120, 0.6],
];
/**
 * The color stops changing at row 9. Without the limit, rows 10 to 12 would ask for more than the
 * full second color.
 */
const deep = (i: number): string => mix('#d98f9c', '#3f4f9a', Math.min(1, i / 9));
/**
 * The rows are 32 apart and 33 high, so that no line shows between them. The last one ends at 593,
 * below the edge of the picture.
 */
const water =
  many(13, (i) => rect(-LEFT, SHORE + i * 32, WIDTH, 33, deep(i))) +
  // Reflections of the street's lanterns in the water
  many(9, (i) => {
    // Five flat ovals below each other make one reflection. They shrink from 20 to 8 and fade from
    // 0.62 to 0.22, and the shift to either side makes them look broken by the water.
    const x = -150 + i * 160;
    return many(5, (k) => oval(x + (k % 2 ? 5 : -4), SHORE + 18 + k * 15, 20 - k * 3, 4, '#ffb35c', `opacity="${0.62 - k * 0.1}"`));
  }) +
  many(64, () => {
    const [x, y] = [random() * WIDTH - LEFT, SHORE + 24 + random() * 340];
    return line(`M${x.toFixed(0)} ${y.toFixed(0)}q9-6 18 0t18 0`, '#ffe3d6', 3, `opacity="${(0.2 + random() * 0.3).toFixed(2)}"`);
  });
/**
 * Both green paths leave out a wedge on the right, the cut in the leaf. `k` scales the pad
 * together with its flower and shadow.
 */
const pad = (x: number, y: number, k: number, flower = false): string =>
  g(
    x,
    y,
    oval(3, 7, 62, 20, '#2b2a6b', 'opacity=".3"') +
      path('M-60 0A60 19 0 1 0 52-10L6-2L40-15A60 19 0 0 0-60 0Z', '#3f9a5c') +
      path('M-56-3A58 17 0 1 0 48-11L6-4L36-17A58 17 0 0 0-56-3Z', '#63bd6c') +
      (flower
        ? g(
            -14,
            -10,
            path('M-22 0Q-24-18-6-16Q0-32 6-16Q24-18 22 0Q0 12-22 0Z', '#ff9fbd') + path('M-10 0Q-8-18 0-24Q8-18 10 0Q0 6-10 0Z', '#ffd0de'),
          )
        : ''),
    0,
    k,
  );
/**
 * Moving the group by 208 makes x 0 to 1024 the screen. Only the sky, the fireworks and the houses
 * are inside the tint. The bank, the water, the lanterns and the pads come after it and keep their
 * own colors. The light definitions stand first, within the same picture.
 */
const pool = drawn(
  WIDTH,
  HEIGHT,
  g(
    LEFT,
    0,
    `<defs>${lightDefs('sunset')}</defs>` +
      tint(
        rect(-LEFT, 0, WIDTH, HEIGHT, '#ffcf9a') +
          rect(-LEFT, 0, WIDTH, 60, '#ff9f8a') +
          rect(-LEFT, 50, WIDTH, 60, '#ffb98f') +
          firework(540, 34, 32, '#fff3b0', 14, 2) +
          firework(226, 26, 22, '#ffe0a0', 12, 5) +
          houses.map(([kind, seed, x, size]) => g(x, SHORE - 10, building(kind, seed, true), 0, size)).join(''),
      ) +
      rect(-LEFT, SHORE - 16, WIDTH, 18, '#c79a8e') +
      rect(-LEFT, SHORE - 18, WIDTH, 6, '#e8c3ae') +
      many(10, (i) => g(-160 + i * 150 + (i % 3) * 22, SHORE - 8, bush('#7fae62', i % 2 ? '#ff8fa8' : '#ffd23f'), 0, 0.7)) +
      water +
      lanterns(
        'M-210 30Q-80 66 60 34Q180 70 360 40T700 44T1040 30Q1140 62 1240 36',
        [
          [-140, 44],
          [60, 42],
          [200, 56],
          [360, 44],
          [680, 46],
          [846, 48],
          [1000, 36],
          [1140, 50],
        ],
        0.62,
      ) +
      pad(40, 330, 0.9, true) +
      pad(990, 262, 0.7) +
      pad(940, 396, 0.95, true) +
      pad(-110, 300, 0.8) +
      pad(1140, 330, 0.9, true),
  ),
);

// ——— floating lanterns; the wish is in the middle
const petals = (color: string): Drawing =>
  centred(
    190,
    150,
    oval(0, 46, 84, 18, '#2b2a6b', 'opacity=".34"') +
      path('M-84 26Q-96-14-58-22Q-50 10-30 30Z', dark(color, 0.2)) +
      path('M84 26Q96-14 58-22Q50 10 30 30Z', dark(color, 0.2)) +
      path('M-62 22Q-66-40-22-52Q0-20 0 20Z', dark(color, 0.08)) +
      path('M62 22Q66-40 22-52Q0-20 0 20Z', dark(color, 0.08)) +
      path('M-40 24Q-40-44 0-66Q40-44 40 24Z', light(color, 0.3)) +
      oval(0, -8, 33, 36, '#fff3c4') +
      path('M-88 22Q-64 12-44 34Q-22 12 0 36Q22 12 44 34Q64 12 88 22Q70 58 0 60Q-70 58-88 22Z', color) +
      path('M-80 26Q-62 20-46 42Q-22 22 0 44Q22 22 46 42Q62 20 80 26Q60 46 0 48Q-60 46-80 26Z', light(color, 0.28)),
  );
const shine = centred(260, 220, `<defs>${lightDefs('night')}</defs>` + halo(0, 0, 128, 108));
/**
 * The outer ring comes first and is the thickest and faintest: 5 wide at 0.35, then 4 at 0.5 and 3
 * at 0.65. The largest is 313 wide with its stroke, which just fits into 320.
 */
const ripples = centred(
  320,
  110,
  [154, 118, 84]
    .map(
      (r, i) =>
        `<ellipse cx="0" cy="0" rx="${r}" ry="${r * 0.32}" fill="none" stroke="#fff3dc" stroke-width="${5 - i}" opacity="${0.35 + i * 0.15}"/>`,
    )
    .join(''),
);

// ——— the frog
const frogBody = (mouth: string, eyes: string): string =>
  path('M-54 56Q-84 50-76 24Q-66 6-46 18Z', '#3f8f45') +
  path('M54 56Q84 50 76 24Q66 6 46 18Z', '#3f8f45') +
  path('M-52 56Q-66 0-40-22Q0-40 40-22Q66 0 52 56Q0 66-52 56Z', '#5fb653') +
  path('M-30 57Q-38 16 0 14Q38 16 30 57Q0 62-30 57Z', '#e4f3b0') +
  path('M-60-16Q-62-62 0-62Q62-62 60-16Q44 12 0 12Q-44 12-60-16Z', '#6cc45c') +
  oval(-31, -58, 21, 20, '#6cc45c') +
  oval(31, -58, 21, 20, '#6cc45c') +
  eyes +
  oval(-44, -18, 10, 7, '#ff9a8d', 'opacity=".7"') +
  oval(44, -18, 10, 7, '#ff9a8d', 'opacity=".7"') +
  mouth +
  path('M-40 60q-8-10 4-12q2-8 10-3q8-4 10 4q8 4 0 11Z', '#4fa34a') +
  path('M40 60q8-10-4-12q-2-8-10-3q-8-4-10 4q-8 4 0 11Z', '#4fa34a');
/**
 * `look` moves the pupils and their highlights sideways, but not the white. With 4 the frog looks
 * to the right, with 0 straight ahead.
 */
const open = (look: number): string =>
  [-31, 31].map((x) => oval(x, -60, 14, 14, '#fff') + oval(x + look, -59, 7.5, 9, C.ink) + oval(x + look + 2.5, -63, 2.6, 3, '#fff')).join('');
const leaf =
  oval(4, 70, 104, 19, '#2b2a6b', 'opacity=".3"') +
  oval(0, 62, 102, 20, '#3f9a5c') +
  oval(0, 59, 97, 17, '#63bd6c') +
  line('M0 59L60 50M0 59L-64 54M0 59L20 72', '#4fae60', 3);
/**
 * The middle of the mouth is pulled below its corners, so the frog smiles. In the wet picture it
 * is pulled above them.
 */
const frog = centred(230, 190, leaf + frogBody(line('M-30-16Q0 6 30-16', '#2f6a35', 4.5), open(4)));
/**
 * This picture is 30 higher than the dry one, because the lantern on the head reaches above y
 * -100. Both are centred on the same point, so the frog keeps its place when they are exchanged at
 * their middles.
 */
const frogWet = centred(
  230,
  220,
  leaf +
    frogBody(line('M-16-4Q0-16 16-4', '#2f6a35', 4.5), open(0) + line('M-46-80L-20-74M46-80L20-74', '#3f8f45', 5)) +
    // The lantern that fell on the frog.
    g(
      2,
      -72,
      path('M-40 4Q-46-18-22-18Q-14-34 2-32Q18-36 24-18Q46-16 38 6Q0 16-40 4Z', '#e88fae') +
        path('M-24 3Q-22-16 0-22Q22-14 22 4Q0 10-24 3Z', '#ffc4d6'),
      -8,
    ) +
    [-62, -50, 54, 66].map((x, i) => path(`M${x} ${-34 + i * 8}q-7 12 0 16q7-4 0-16Z`, '#a8dcff')).join(''),
);

// ——— the dragon lantern: head, tail, and paper between that fills
const RED = '#e0402f';
const awake =
  oval(20, -42, 21, 24, '#fff') +
  oval(62, -44, 18, 21, '#fff') +
  oval(28, -38, 10, 13, C.ink) +
  oval(69, -40, 9, 12, C.ink) +
  oval(31, -43, 3.5, 4, '#fff') +
  oval(72, -45, 3, 3.5, '#fff');
/**
 * Two lines that sag in the middle, as closed lids. They use the same coordinates as the open
 * eyes, so the head can take either.
 */
const asleep = line('M4-42Q20-28 36-42M50-44Q62-32 76-44', C.ink, 5);
/**
 * The eyes go in after the face and before the brows and horns, so those stay on top. In the lines
 * on the neck, the minus sign before the inserted number also separates it from the 50, so that
 * number must not become negative.
 */
const head = (eyes: string): Drawing =>
  centred(
    320,
    290,
    g(
      -16,
      6,
      path('M-64 40L22 54Q22 92-30 124L-86 96Z', '#a8231f') +
        many(3, (i) => line(`M${-44 + i * 4} ${72 + i * 15}q26 6 50-${6 + i * 3}`, C.sun, 5)) +
        path('M-60 62Q-78-14-28-52Q20-84 66-54L120-34Q148-24 140 0L128 16Q96 30 60 24Q32 34 22 66Z', dark(RED, 0.15)) +
        path('M-60 58Q-78-18-28-56Q20-88 66-58L118-38Q146-28 138-4Q100 4 64 4Q28 10 18 62Z', '#ef5540') +
        path('M48 8Q92 12 134 0L120 22Q88 34 52 24Z', '#7a1f2a') +
        path('M62 20Q96 8 124 34Q110 52 92 34Q78 34 62 20Z', '#ff9a8d') +
        [60, 80, 100, 118].map((x) => path(`M${x} 4l6 11l6-12Z`, '#fff')).join('') +
        eyes +
        line('M-4-68Q14-80 34-72M54-72Q70-78 84-66', C.sun, 8) +
        path('M-18-58Q-44-104-24-128Q-20-100 2-96Q-8-78 4-66Z', C.sun) +
        path('M30-76Q20-112 42-130Q42-106 58-96Q46-86 50-74Z', C.sun) +
        oval(124, -26, 5, 4, '#9c2a24') +
        line('M126-8Q162-4 160 26M120 2Q146 22 140 44', C.sun, 5) +
        path('M-56 52Q-92 36-96 2Q-78 8-74-14Q-64 0-52-6Z', '#ff9f3d') +
        path('M-50 16Q-78-4-74-34Q-62-22-54-40Q-46-26-36-30Z', C.sun) +
        oval(-4, -4, 15, 10, '#ffb3a0', 'opacity=".6"'),
    ),
  );
/**
 * The open end is on the right, while the head has its neck on the left, so the paper body fits
 * between them.
 */
const tail = centred(
  190,
  210,
  path('M88 66Q10 88-16 34Q-30-6 0-42L24-34Q10 0 24 22Q40 44 92 26Z', dark(RED, 0.12)) +
    path('M86 58Q14 78-10 30Q-24-6 4-40L20-36Q6 0 20 24Q38 48 90 30Z', '#ef5540') +
    path('M12-28Q-40-34-46-92Q-26-74-20-96Q-6-70 10-84Q6-58 30-40Z', C.sun) +
    path('M10-34Q-22-44-28-74Q-14-62-8-72Q0-54 20-42Z', '#ffe08a'),
);
/**
 * Half the width of the paper body. The light around the lantern is computed from it too, so both
 * grow together.
 */
const R = 132;
/**
 * The ribs differ in width but share one height, so they meet at the top and bottom like the lines
 * of a globe. With R = 132 they are about 103, 66 and 26 to the side and 124 up and down. The
 * tassels end just above 145, half the height of the picture, so a larger R needs a larger
 * picture. The glow has the same size and middle.
 */
const belly = centred(
  300,
  290,
  oval(0, 6, R, R * 0.94, dark(RED, 0.2)) +
    oval(0, 0, R, R * 0.94, '#f0563f') +
    [0.78, 0.5, 0.2].map((k, i) => oval(0, 0, R * k, R * 0.94, light('#f0563f', 0.16 + i * 0.13))).join('') +
    [0.78, 0.5, 0.2]
      .map((k) => `<ellipse cx="0" cy="0" rx="${R * k}" ry="${R * 0.94}" fill="none" stroke="${C.sun}" stroke-width="3.5" opacity=".75"/>`)
      .join('') +
    rect(-48, -R * 0.94 - 8, 96, 17, C.sun, 6) +
    rect(-48, R * 0.94 - 9, 96, 17, C.sun, 6) +
    many(5, (i) => line(`M${-24 + i * 12} ${R * 0.94 + 8}v${i % 2 ? 12 : 9}`, C.sun, 4)),
);
/** The light around a floating lantern. */
const glow = centred(
  300,
  290,
  `<defs>${lightDefs('night')}</defs>` + halo(0, 0, 146, 140) + oval(0, 0, R * 0.72, R * 0.7, '#fff0b0', 'opacity=".5"'),
);
/**
 * The beam is drawn last and covers the tips of both trestles. The short bar ends at 14 to either
 * side, just where the legs are at that height.
 */
const trestle = centred(
  470,
  150,
  oval(0, 62, 226, 12, C.shade, 'opacity=".26"') +
    [-150, 150].map((x) => line(`M${x - 26} 60L${x}-52L${x + 26} 60`, '#7a3a2a', 13) + line(`M${x - 14} 16H${x + 14}`, '#7a3a2a', 9)).join('') +
    rect(-206, -62, 412, 18, '#9c5a3c', 7) +
    rect(-206, -62, 412, 6, '#c07c52', 4),
);

// ——— the couplet stall: two strips of paper, and a third across
const strip = drawn(
  86,
  392,
  rect(4, 7, 82, 385, C.shade, 5, 'opacity=".25"') +
    rect(0, 0, 82, 388, '#c12a24', 5) +
    rect(4, 4, 74, 380, '#e0402f', 4) +
    `<rect x="9" y="9" width="64" height="370" rx="3" fill="none" stroke="${C.sun}" stroke-width="2.5"/>` +
    [16, 372].map((y) => many(3, (i) => oval(26 + i * 15, y, 2.6, 2.6, C.sun))).join(''),
);
/**
 * Made like the upright strip. The paper is 416 × 58, and the rest of the picture is for the
 * shadow, which lies 4 to the right and 6 lower.
 */
const across = drawn(
  420,
  62,
  rect(4, 6, 416, 56, C.shade, 5, 'opacity=".25"') +
    rect(0, 0, 416, 58, '#c12a24', 5) +
    rect(4, 4, 408, 50, '#e0402f', 4) +
    `<rect x="9" y="9" width="398" height="40" rx="3" fill="none" stroke="${C.sun}" stroke-width="2.5"/>`,
);
/**
 * The square is turned by 45 degrees and is then about 79 wide, which fits into 84. The character
 * is turned by 180 degrees on its own: at New Year it is hung upside down, since the word for that
 * sounds like "arrived".
 */
const luck = centred(
  84,
  84,
  g(0, 0, rect(-28, -28, 56, 56, '#b5332f', 3) + rect(-25, -25, 50, 50, '#e0402f', 3), 45) + g(0, 0, text(0, 13, '福', 36, C.sun), 180),
);

/**
 * The four lotus lanterns differ only in their color, from which the darker and lighter petals are
 * mixed.
 */
export default {
  pool,
  lotusMoney: petals('#f2a93a'),
  lotusCloth: petals('#f07f9f'),
  lotusProp: petals('#5fae6a'),
  lotusVehicle: petals('#5a8fd8'),
  shine,
  ripples,
  frog,
  frogWet,
  head: head(awake),
  headAsleep: head(asleep),
  tail,
  belly,
  glow,
  trestle,
  strip,
  across,
  luck,
} satisfies Record<string, Drawing>;
