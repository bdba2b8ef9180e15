/*
 * Builds its svg strings once, when the module loads: one evening landscape and two pictures of a
 * bird for each colour. WIRES feeds both the poles and the wires, so the insulators stay at the
 * height of the wires. The birds aren't part of the landscape but drawings of their own, and the
 * export pairs the two pictures of a colour by number.
 */
import * as city from '../gen/city';
import { type Mug, mug } from '../gen/mug';
import { dark, g, light, line, many, oval, path, rect } from '../gen/svg';
import { centred, type Drawing } from '../picture';

const [WIDE, HIGH] = [1440, 576];
/**
 * Left edge of the middle 1024 units: (1440 - 1024) / 2 = 208. Whatever is placed from here moves
 * along with the middle when WIDE changes.
 */
const x0 = (WIDE - 1024) / 2;
/** Heights of the five wires between the poles. They serve as the lines of music. */
const WIRES = [96, 146, 196, 246, 296];
const pole = (x: number): string =>
  g(
    x,
    0,
    rect(-9, 60, 18, 420, '#8a5a3c', 5) +
      rect(-9, 60, 6, 420, '#a8744c', 4) +
      WIRES.map((y) => rect(-20, y - 4, 40, 9, '#6b4630', 4) + oval(0, y - 6, 7, 7, '#dff0f6')).join(''),
  );
const cloud = (x: number, y: number, size: number): string =>
  g(x, y, oval(0, 0, 70, 13, '#fff', 'opacity=".55"') + oval(24, -9, 40, 15, '#fff', 'opacity=".55"'), 0, size);
/**
 * Later shapes cover earlier ones: the grass from y = 402 hides the foot of the sun, which reaches
 * 330 + 96 = 426. Between the poles the control point of a wire lies 52 lower, so the curve sags
 * by half of that, 26, in the middle. The wires run from x = -12 to 1452, past both edges, so that
 * no end shows.
 */
const evening =
  '<linearGradient id="air" x2="0" y2="1"><stop offset="0" stop-color="#ff9d86"/><stop offset=".73" stop-color="#ffe3b0"/></linearGradient>' +
  rect(0, 0, WIDE, HIGH, 'url(#air)') +
  oval(x0 + 720, 330, 150, 150, '#fff0c0', 'opacity=".5"') +
  oval(x0 + 720, 330, 96, 96, '#fff5d4') +
  cloud(x0 + 170, 74, 1.1) +
  cloud(x0 + 850, 60, 0.9) +
  cloud(x0 + 500, 44, 0.7) +
  g(0, 412, city.skyline(WIDE, 9, '#e89a94', '#ffdcb0', 130)) +
  rect(0, 402, WIDE, 180, '#9fc96e') +
  many(16, (i) => oval(i * 96, 404, 62, 24, i % 2 ? '#7fb35a' : '#8cc063')) +
  path(`M0 470Q${WIDE / 2} 420 ${WIDE} 470V576H0Z`, '#f1dcb4') +
  line(`M0 470Q${WIDE / 2} 420 ${WIDE} 470`, '#fff0d0', 6) +
  pole(x0 + 34) +
  pole(x0 + 990) +
  WIRES.map((y) => line(`M${x0 - 220} ${y}H${x0 + 34}Q${x0 + 512} ${y + 52} ${x0 + 990} ${y}H${x0 + 1244}`, '#5b4a78', 3.4)).join('');

/** Draws a fat bird that stands for one note. */
const bird = (color: string, mood: Mug): Drawing => {
  // Only 'joy' turns the wing and splits the beak in two. Frame and body stay equal, so swapping
  // the two pictures doesn't make the bird jump.
  const bSings = mood === 'joy';
  return centred(
    120,
    96,
    g(
      0,
      34,
      line('M-8-2V5M8-2V5', '#e8862e', 4) +
        path('M-26-18L-56-34L-50-14L-58-4L-24-8Z', dark(color, 0.2)) +
        oval(0, -28, 34, 31, color) +
        path('M-24-10C-14 8 20 6 28-14C16-2-8-2-24-10Z', light(color, 0.5)) +
        oval(8, -18, 19, 15, light(color, 0.62)) +
        g(-10, -24, path('M-14-8C2-16 16-4 10 10C-2 16-16 8-14-8Z', dark(color, 0.2)), bSings ? -52 : 0) +
        line('M2-58q-4-10 2-15M7-58q2-8 10-9', dark(color, 0.25), 4) +
        mug(12, -38, 0.92, mood) +
        (bSings ? path('M30-38L52-48L34-30ZM30-30L50-22L33-26Z', '#ff9a3d') : path('M31-38L48-31L31-27Z', '#ff9a3d')),
    ),
  );
};
/**
 * The position sets the name: the first colour gives bird1 and song1, the seventh bird7 and song7.
 * Reordering the list recolours existing names.
 */
const COLORS = ['#5fb0ea', '#ff8fa8', '#ffc53a', '#6cc56a', '#b08ae0', '#ff9a5c', '#5fc8b8'];

/** Pictures for the game with singing birds on wires, each with a note of its own: `game/chorus/<name>`. */
export default {
  evening: { width: WIDE, height: HIGH, svg: evening },
  ...Object.fromEntries(
    COLORS.flatMap((color, i) => [
      [`bird${i + 1}`, bird(color, 'open')],
      [`song${i + 1}`, bird(color, 'joy')],
    ]),
  ),
} satisfies Record<string, Drawing>;
