/*
 * Builds the pictures for a lottery draw: coloured balls, a drum in separate layers, the square
 * with its stage and crowd, confetti, a slip and two stamps. The drum, its glass and its stand are
 * measured from one radius, `R`, so they keep fitting when it changes. One list of colours serves
 * the balls, the bunting and the confetti. Random places come from a fixed seed, so the pictures
 * are the same on every load.
 */
import * as city from '../gen/city';
import { type Face, type Pose, person } from '../gen/person';
import { dark, g, light, line, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';

/**
 * The order matters: the first colour becomes `ball1`. A further colour adds a ball and also
 * changes the sequence in the bunting and the confetti.
 */
const colors = ['#f0563f', '#ffc53a', '#4fae7a', '#3f9fd8', '#ff8fa8', '#9a7ad0', '#ff9a3d'];

/** Radius of a ball. Balls differ only in colour, because the number is on a slip inside the ball. */
const BALL = 21;
/**
 * A slightly smaller disc, moved up and to the left, lies on a dark one. The dark rim is therefore
 * about 0.5 wide at the left and 2.9 at the right, which makes the ball look round.
 */
const ball = (color: string): Drawing =>
  drawn(
    2 * BALL,
    2 * BALL,
    g(
      BALL,
      BALL,
      oval(0, 0, BALL, BALL, dark(color, 0.22)) +
        oval(-1.2, -1.6, BALL * 0.92, BALL * 0.91, color) +
        g(0, 0, path('M-8 0L0-8L8 0H6V8H2V3H-2V8H-6V0Z', light(color, 0.75)), 0, 1.4) +
        oval(-9, -11, 5, 3, '#fff', 'opacity=".75"'),
    ),
  );

/**
 * Radius of the drum's inside. `drum` adds a rim of 15 around it and `glass` doesn't, so the glass
 * belongs 15 to the right of and below the drum's corner.
 */
const R = 132;
/**
 * The 16 lamps alternate between two colours, which closes without two equal neighbours only for
 * an even number. The hub comes last to cover the inner ends of the three spokes.
 */
const drum = drawn(
  2 * R + 30,
  2 * R + 30,
  g(
    R + 15,
    R + 15,
    oval(0, 0, R + 15, R + 15, '#1d5293') +
      oval(0, -3, R + 13, R + 12, '#4a8fdc') +
      Array.from({ length: 16 }, (_, k) =>
        oval(Math.cos((k * Math.PI) / 8) * (R + 7), -2 + Math.sin((k * Math.PI) / 8) * (R + 7), 4.6, 4.6, k % 2 ? '#fff3b0' : '#ffc53a'),
      ).join('') +
      oval(0, 0, R, R, '#d4eef9') +
      [20, 140, 260].map((a) => g(0, 0, line(`M0 0V${-R + 4}`, '#a9d2e8', 9), a)).join('') +
      oval(0, 0, 17, 17, '#4a8fdc'),
  ),
);
/**
 * Only a gleam on a clear ground. Both ends of the arc lie about 0.8 R from the centre, the same
 * as its radius, so it runs parallel to the rim.
 */
const glass = drawn(
  2 * R,
  2 * R,
  g(
    R,
    R,
    path(
      `M${-R * 0.72} ${-R * 0.34}A${R * 0.8} ${R * 0.8} 0 0 1 ${-R * 0.08} ${-R * 0.79}`,
      'none',
      'stroke="#fff" stroke-width="13" stroke-linecap="round" opacity=".7"',
    ),
  ),
);
const FOOT = 206;
/**
 * The legs start 0.5 R to the side and 0.7 R down, about 0.86 R from the origin. They therefore
 * begin behind the drum when its centre lies in the middle of this picture's top edge.
 */
const frame = drawn(
  2.4 * R,
  FOOT + 20,
  g(
    1.2 * R,
    0,
    oval(8, FOOT, R + 24, 13, C.shade, 'opacity=".25"') +
      path(`M${-R * 0.5} ${R * 0.7}L${-R * 0.98} ${FOOT - 6}H${-R * 0.66}L${-R * 0.14} ${R * 0.9}Z`, '#ffc53a') +
      path(`M${R * 0.5} ${R * 0.7}L${R * 0.98} ${FOOT - 6}H${R * 0.66}L${R * 0.14} ${R * 0.9}Z`, '#e8a22a') +
      rect(-R * 1.06, FOOT - 22, R * 2.12, 22, '#dd9322', 8) +
      rect(-R * 1.06, FOOT - 26, R * 2.12, 20, '#ffd15a', 8),
  ),
);

const [WIDTH, HEIGHT] = [1640, 672] as const;
/**
 * A negative x scale turns the person to the other side. The spread passes on a copy, so the
 * shared entry in `cast` isn't handed out itself.
 */
const somebody = (name: string, x: number, y: number, size: number, face: Face, pose: Pose = {}, left = false): string =>
  g(x, y, person({ ...cast[name] }, pose, face), 0, `${left ? -size : size} ${size}`);
/**
 * Stands on y = 370, where the ground of `square` begins.
 */
const tower = (x: number, w: number, floors: number, wall: string): string =>
  g(
    x,
    370,
    rect(0, -floors * 34 - 20, w, floors * 34 + 20, wall, 5) +
      rect(w - 14, -floors * 34 - 16, 14, floors * 34 + 16, dark(wall, 0.16), 3) +
      rect(-4, -floors * 34 - 26, w + 8, 11, light(wall, 0.5), 4) +
      Array.from({ length: floors * 3 }, (_, i) => {
        // Fills three windows per floor from the bottom up: i = 7 gives column 1 of row 2.
        const [column, row] = [i % 3, Math.floor(i / 3)];
        return rect(9 + column * ((w - 20) / 3), -row * 34 - 36, (w - 44) / 3, 20, '#a8d8ee', 2);
      }).join(''),
  );
/**
 * The string is a quadratic curve whose control point hangs 52 below its ends, so its middle sags
 * by 26. The flags follow the same formula, 2 × 52 × t × (1 - t), and must change along with it.
 */
const bunting = (x1: number, x2: number, y: number, n: number): string =>
  line(`M${x1} ${y}Q${(x1 + x2) / 2} ${y + 52} ${x2} ${y}`, '#b06a5a', 2.5) +
  Array.from({ length: n }, (_, i) => {
    // The half step keeps the flags away from the ends. With n = 11 the middle flag gets t = 0.5
    // and hangs straight, while those before and after it tilt with the string.
    const t = (i + 0.5) / n;
    return g(x1 + (x2 - x1) * t, y + 104 * t * (1 - t), path('M-14 0H14L0 25Z', colors[i % colors.length]!), 18 * (0.5 - t));
  }).join('');
/** People who watch the draw in the square. */
const audience = ['p3', 'p9', 'p14', 'p5', 'p21', 'p2', 'p11', 'p17', 'p8', 'p19', 'p6', 'p12', 'p1', 'p16'];
/**
 * The two strings of bunting meet at 820, the middle of the picture. The audience is painted last,
 * in front of the stage, and placed at 678 or lower, below the picture's edge at 672.
 */
const square = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#9fd6f0') +
    g(-10, 370, city.skyline(WIDTH + 20, 12, '#a7d3e6', '#e8f6f8', 200)) +
    tower(270, 120, 6, '#ffdca8') +
    tower(404, 128, 7, '#f8c4ac') +
    tower(1150, 130, 7, '#cfe6d4') +
    tower(1300, 120, 5, '#e6dcf4') +
    rect(0, 370, WIDTH, HEIGHT - 370, '#f1e1c6') +
    city.pavement(0, 370, WIDTH, 120, '', 3) +
    bunting(290, 820, 104, 11) +
    bunting(820, 1350, 104, 11) +
    path('M348 500L392 404H1248L1292 500Z', '#e07a5c') +
    path('M392 404H1248L1252 412H388Z', '#f0a080') +
    rect(348, 498, 944, 174, '#b8402f') +
    rect(348, 498, 944, 10, '#ffd15a') +
    somebody('NPCEstateAgency', 470, 484, 0.88, 'talk', { armB: [118, 10], armF: [16, 116] }) +
    audience.map((name, i) => somebody(name, 250 + i * 88, 690 - [0, 12, 4, 2, 10, 6][i % 6]!, 0.86, 'back')).join(''),
);

const confetti = (() => {
  const next = rng(2);
  // Every piece takes three random numbers, for x, y and angle. The round ones, one in four, take
  // an angle too, although turning doesn't change them, so the sequence stays in step.
  const bits = Array.from({ length: 60 }, (_, i) =>
    g(
      next() * 640,
      next() * 300,
      i % 4 ? rect(-6, -3.5, 12, 7, colors[i % colors.length]!, 1.5) : oval(0, 0, 4.4, 4.4, colors[i % colors.length]!),
      next() * 180,
    ),
  );
  return drawn(640, 300, bits.join(''));
})();
const slip = drawn(
  300,
  190,
  rect(0, 8, 300, 186, C.shade, 14, 'opacity=".25"') +
    rect(0, 0, 300, 186, C.paper, 14) +
    rect(9, 9, 282, 168, 'none', 8, `stroke="${C.tomato}" stroke-width="3"`),
);
/**
 * The ring and the words share one group and tilt together. With its stroke the ring reaches 45
 * from the centre, which fits the half size of 48.
 */
const stamp = (says: string, color: string): Drawing =>
  drawn(96, 96, g(48, 48, oval(0, 0, 42, 42, 'none', `stroke="${color}" stroke-width="6"`) + text(0, 12, says, 32, color), -14));

export default {
  ...Object.fromEntries(colors.map((color, i) => [`ball${i + 1}`, ball(color)])),
  drum,
  glass,
  frame,
  square,
  confetti,
  slip,
  won: stamp('中签', C.tomato),
  lost: stamp('没中', '#75666c'),
};
