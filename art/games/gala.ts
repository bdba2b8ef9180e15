/*
 * Draws a stage show as a set of pictures that can be laid over each other. The large layers are
 * written in the coordinates of one shared screen, and `piece` cuts each to its own rectangle, so
 * they meet again when every picture is put back at its left and top. Smaller props have a local
 * origin and can stand elsewhere. The edges and colours below are shared by several layers, so
 * changing one shifts or recolours them together. All drawings are made once, when the module
 * loads.
 */
import { skyline } from '../gen/city';
import { firework, lantern } from '../gen/festive';
import { dark, g, halo, light, lightDefs, line, many, oval, path, rect, rng, text, tint } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';

// The New Year gala as a guest in the first row sees it. Each picture is a part of the same screen, with its coordinates.
const [L, R, TOP, FLOOR] = [92, 932, 58, 352];
/**
 * Halfway between the stage edges: (92 + 932) / 2 = 512. The sign in `front` has fixed numbers
 * that agree with it, 374 + 276 / 2 = 512, and must be moved by hand if the stage changes.
 */
const MIDDLE = 512;
/**
 * Takes screen edges, not a width and height, and shifts the drawing so that its left top corner
 * becomes 0 0. For `night` this gives 1232 + 208 = 1440 by 562 + 14 = 576. Whoever shows the
 * picture has to place it at the same left and top, so changed edges need a changed position too.
 */
const piece = (left: number, top: number, right: number, bottom: number, svg: string): Drawing =>
  drawn(right - left, bottom - top, `<defs>${lightDefs('night')}</defs>${g(-left, -top, svg)}`);
/**
 * The curtain and the cloth under the beam alternate the first two colours in 14 strips of 60,
 * which is exactly the stage width of 840. Both begin with DEEP at the left edge, so their colours
 * line up.
 */
const [RED, DEEP, GOLD] = ['#d9382f', '#c22f2c', C.sun];

// ——— the night around the stage
const stars = rng(5);
/**
 * Each star takes two values from the one generator, first for x, then for y. Another call to
 * `stars` before or between them would move all the stars that follow. The fireworks come last and
 * lie over the skyline.
 */
const night = piece(
  -208,
  -14,
  1232,
  562,
  rect(-208, -14, 1440, 576, '#251f58') +
    rect(-208, -14, 1440, 224, '#2f2a72') +
    many(90, () => oval(-208 + stars() * 1440, stars() * 160, 1.3, 1.3, '#fff6d8', 'opacity=".7"')) +
    g(-208, 214, tint(skyline(1450, 8, '#6660a8', '#ffdf7e', 110))) +
    firework(-60, 110, 70, '#8fe07a', 16, 3) +
    firework(34, 52, 46, '#ff7fa0', 16, 2) +
    firework(1000, 60, 50, '#47bfe6', 16, 4) +
    firework(1110, 120, 76, GOLD, 18, 5),
);

// ——— the stage
const hall = piece(
  L - 36,
  TOP,
  R + 36,
  424,
  rect(L - 14, TOP, R - L + 28, FLOOR - TOP + 30, '#7a2430', 12) +
    rect(L, TOP + 8, R - L, FLOOR - TOP, '#3f3a86') +
    // A painted mountain, and a moon that hangs too low.
    oval(MIDDLE, 236, 360, 150, '#6a5cb8', 'opacity=".5"') +
    path(`M${L} ${FLOOR - 40}L222 186L318 262L420 150L540 270L640 176L742 262L830 190L${R} ${FLOOR - 60}V${FLOOR}H${L}Z`, '#5a6fc0') +
    path('M398 178L420 150L446 179L430 174L420 184L410 174ZM620 198L640 176L664 201L650 196L640 206L632 196Z', '#f4f0ff') +
    line('M770 76V116', '#d9d5f0', 2) +
    oval(770, 142, 27, 27, '#ffe9a8') +
    path('M760 118a27 27 0 1 0 30 42a31 31 0 0 1-30-42Z', '#ffd35c') +
    path(`M${L - 30} ${FLOOR + 44}L${L} ${FLOOR - 30}H${R}L${R + 30} ${FLOOR + 44}Z`, '#e3a96a') +
    many(10, (i) => line(`M${L + 14 + i * 90} ${FLOOR - 28}L${L - 12 + i * 96} ${FLOOR + 42}`, '#c98d52', 2.5)) +
    rect(L - 34, FLOOR + 42, R - L + 68, 28, '#a5603a', 5) +
    rect(L - 34, FLOOR + 42, R - L + 68, 7, GOLD, 3) +
    many(18, (i) => halo(L - 8 + i * 50, FLOOR + 58, 20, 20, 0.7) + oval(L - 8 + i * 50, FLOOR + 58, 5, 5, '#fff3b0')),
);
/** The curtain, from the beam above the stage down to its floor. */
const curtain = piece(
  L,
  TOP + 8,
  R,
  FLOOR + 18,
  many(14, (i) => rect(L + i * 60, TOP + 8, 61, FLOOR - TOP + 4, i % 2 ? RED : DEEP)) +
    many(14, (i) => rect(L + i * 60 + 14, TOP + 8, 12, FLOOR - TOP + 4, i % 2 ? '#e8564a' : RED, 6, 'opacity=".8"')) +
    rect(L, FLOOR + 2, R - L, 8, GOLD) +
    many(42, (i) => line(`M${L + 10 + i * 20} ${FLOOR + 8}V${FLOOR + 15}`, GOLD, 5)),
);
/**
 * Draws one side curtain. Only the starting point is absolute. The steps after it are relative,
 * and each horizontal one is multiplied by the sign, so the same path serves as its own mirror
 * image.
 */
const side = (left: boolean): string => {
  const s = left ? 1 : -1;
  const x = left ? L : R;
  // On the left, the horizontal steps 84 - 42 + 6 - 48 add up to 0, which brings the outline back
  // to the stage edge before it closes. A changed step needs another to balance it. The cloth is
  // gathered at y 68 + 178 = 246, where the gold tie from 244 to 254 covers it. A rectangle cannot
  // have a negative width, so the right tie starts at x - 46 and is not mirrored by the sign.
  return (
    path(`M${x} ${TOP + 10}h${s * 84}q${s * -2} 120 ${s * -42} 178q${s * 14} 50 ${s * 6} 122h${s * -48}Z`, DEEP) +
    path(
      `M${x + s * 26} ${TOP + 10}h${s * 18}q${s * 4} 110 ${s * -26} 176q${s * 6} 50 ${s * -2} 124h${s * -9}q${s * 9}-74 ${s * 5}-122Z`,
      '#e0493f',
    ) +
    rect(left ? x : x - 46, 244, 46, 10, GOLD, 4)
  );
};
/**
 * Both sides share one picture with an empty middle, so the stage shows between them. The cloth
 * runs from y 68 to 68 + 178 + 122 = 368, which fits the edges 66 and 372.
 */
const sides = piece(L, TOP + 8, R, 372, side(true) + side(false));
/** The front of the stage: beam, sign and lanterns. */
const front = piece(
  L - 22,
  12,
  R + 22,
  172,
  many(14, (i) => path(`M${L + i * 60} ${TOP + 18}h60.4v34a30.2 28 0 0 1-60.4 0Z`, i % 2 ? RED : DEEP)) +
    rect(L - 20, TOP - 6, R - L + 40, 26, GOLD, 9) +
    rect(L - 20, TOP - 6, R - L + 40, 8, '#ffe08a', 4) +
    rect(374, 20, 276, 62, '#7a2430', 16) +
    rect(374, 16, 276, 60, RED, 16) +
    rect(381, 22, 262, 48, 'none', 12, 'stroke="#ffd35c" stroke-width="2.5"') +
    text(MIDDLE, 60, '春节晚会', 39, '#ffe9a8', 'letter-spacing="6"') +
    lantern(176, 96, 0.86) +
    lantern(848, 96, 0.86),
);

// ——— things on the stage
const drumBody = (k: number): string =>
  g(
    0,
    0,
    oval(0, 50, 52, 10, C.shade, 'opacity=".28"') +
      path('M-46-4Q-60 22-44 48H44Q60 22 46-4Z', DEEP) +
      path('M-46-4Q-60 22-44 48H-24Q-38 22-28-4Z', '#e0493f') +
      many(7, (i) => oval(-38 + i * 12.7, 12 + Math.sin((i / 6) * Math.PI) * 7, 3, 3, GOLD)) +
      oval(0, -6, 47, 16, '#fff0d4') +
      oval(0, -6, 36, 11, '#f4dcb0'),
    0,
    k,
  );
/**
 * The body is drawn in its own units and scaled as a whole, studs and shadow included. The seven
 * studs follow the curve of the skin by a half sine: y is 12 at both ends and 12 + 7 = 19 in the
 * middle.
 */
const drum = centred(160, 150, drumBody(1.36));
/** The button that the player taps to beat the large drum. */
const drumButton = centred(
  168,
  168,
  oval(0, 6, 80, 78, C.shade, 'opacity=".3"') +
    oval(0, 2, 80, 78, '#8a2432') +
    oval(0, -4, 78, 74, DEEP) +
    many(16, (i) => oval(Math.cos((i / 8) * Math.PI) * 69, -4 + Math.sin((i / 8) * Math.PI) * 66, 4, 4, GOLD)) +
    oval(0, -5, 60, 57, '#fff0d4') +
    oval(0, -4, 44, 42, '#f4dcb0') +
    text(0, 12, '擂', 46, '#b5332f'),
);
// Draws half of the cloth of a dancing lion: it hides two performers, one under each half.
const half = (scallops: number): Drawing =>
  drawn(
    190,
    120,
    path('M2 16Q60-6 118 20Q150 30 176 24L166 40L178 50L162 62L174 74L160 86Q110 96 66 90Q30 86 2 96Z', dark(GOLD, 0.16)) +
      path('M2 10Q60-12 118 14Q150 24 178 18L166 34L180 44L164 56L176 68L162 80Q110 90 66 84Q30 80 2 90Z', GOLD) +
      many(4, (i) => oval(24 + i * 36, 44 + (i % 2) * 8, 13 - i * 1.6, 12 - i * 1.6, '#e8492f')) +
      many(scallops, (i) => path(`M${4 + i * 18} 86h17l-5 22l-5-6Z`, i % 2 ? '#fff6e4' : '#e8492f')),
  );
/**
 * The hat lies with its opening upwards. The wide brim is drawn after the body and the red band,
 * so it hides the top edge of the body, and the dark opening must come last to lie inside the
 * brim.
 */
const hat = centred(
  120,
  110,
  oval(0, 44, 54, 9, C.shade, 'opacity=".3"') +
    path('M-38-28L-34 40Q0 52 34 40L38-28Z', '#3a3550') +
    path('M-38-28L-36 6Q0 18 36 6L38-28Z', '#4a4466') +
    path('M-36 8L-35 24Q0 36 35 24L36 8Q0 20-36 8Z', RED) +
    oval(0, -30, 52, 13, '#4a4466') +
    oval(0, -31, 36, 8, '#211c38'),
);
/**
 * The white bun is drawn over the opening of the basket. It reaches down to y -12 + 19 = 7, and
 * the front edge of the opening is at 13, so a rim stays visible before it.
 */
const steamer = centred(
  130,
  110,
  oval(0, 44, 56, 9, C.shade, 'opacity=".3"') +
    rect(-50, 2, 100, 40, '#b98454', 8) +
    rect(-50, 2, 100, 9, '#d8a860', 4) +
    line('M-50 24H50', '#8a5a3c', 3) +
    oval(0, 0, 50, 13, '#f4dcb0') +
    oval(0, -12, 26, 19, '#fff8ee') +
    line('M-8-22Q0-14 8-22M0-26V-18', '#e0cdb4', 3) +
    line('M-22-34q8-9 0-18M4-40q8-9 0-18M26-32q8-9 0-16', '#ffffff', 4, 'opacity=".5"'),
);

// ——— chairs of the audience
const chair = (face: string): Drawing =>
  drawn(108, 84, rect(0, 6, 108, 90, dark(face, 0.24), 20) + rect(0, 0, 108, 90, face, 20) + rect(12, 9, 84, 8, light(face, 0.3), 4, 'opacity=".7"'));

/**
 * The burst names are made at run time from `burst1` to `burst4`, so the compiler does not know
 * them as keys and a wrong number goes unnoticed. The last argument of `firework` runs from 2 to
 * 5. The nine scallops of `half` end at 4 + 8 * 18 + 17 = 165, short of the end of the cloth at
 * 180.
 */
export default {
  night,
  hall,
  curtain,
  sides,
  front,
  drum,
  drumButton,
  half: half(9),
  hat,
  steamer,
  chair: chair('#b5332f'),
  chairOwn: chair(GOLD),
  // Fireworks over the roof, one after the other, when the gala begins.
  ...Object.fromEntries(
    (['#ff7fa0', '#8fe07a', '#47bfe6', '#ffc53a'] as const).map((color, i) => [
      `burst${i + 1}`,
      centred(190, 190, firework(0, 0, 72, color, 16, i + 2)),
    ]),
  ),
} satisfies Record<string, Drawing>;
