/*
 * Draws what a wheel of fortune needs: a supermarket corner as the stage, the wheel, its pointer
 * and small prize pictures. The corner and the wheel are computed from a few constants, and
 * repeated parts come from loops over an index. Within a drawing the order of the pieces matters,
 * because later ones cover earlier ones. Wheel and pointer are separate drawings, so the wheel can
 * turn under a pointer that stays still.
 */
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

// ——— the corner of the supermarket

const [WIDTH, HEIGHT] = [1640, 650] as const;
/** Height of the upper part of the picture, which lies under the title bar. */
const ABOVE = 50;
const FLOOR = 440;
/**
 * The group is 700 tall and moved up by 50, so the floor at 440 ends up at y 390. The lines of the
 * floor fan out from x 820: the middle one (i = 9) is upright, and the first runs from -8 at the
 * wall to -890 at the front.
 */
const corner = drawn(
  WIDTH,
  HEIGHT,
  g(
    0,
    -ABOVE,
    rect(0, 0, WIDTH, HEIGHT + ABOVE, '#ffeccc') +
      Array.from({ length: 18 }, (_, i) => rect(i * 92, 0, 42, FLOOR, '#fff6e2', 0, 'opacity=".7"')).join('') +
      rect(0, FLOOR, WIDTH, HEIGHT + ABOVE - FLOOR, '#e6cfae') +
      rect(0, FLOOR, WIDTH, 12, C.shade, 0, 'opacity=".1"') +
      Array.from({ length: 19 }, (_, i) =>
        line(`M${820 + (i - 9) * 92} ${FLOOR}L${820 + (i - 9) * 190} ${HEIGHT + ABOVE}`, light('#e6cfae', 0.5), 3),
      ).join('') +
      oval(780, 560, 420, 62, dark(C.tomato, 0.2)) +
      oval(780, 554, 420, 62, C.tomato) +
      oval(780, 554, 372, 50, 'none', 'stroke="#ffc53a" stroke-width="5"') +
      // Curtains on both sides, and flags between them
      [0, 1]
        .map((side) =>
          g(
            side ? 1150 : 410,
            0,
            [0, 1, 2].map((i) => rect(i * 30 - 45, -10, 32, 330 - i * 26, i % 2 ? '#d23c28' : C.tomato, 14)).join('') +
              rect(-50, 176, 100, 14, C.sun, 7),
            0,
            side ? '-1 1' : '1 1',
          ),
        )
        .join('') +
      line('M452 40Q780 150 1108 40', '#8a7a98', 3) +
      Array.from({ length: 13 }, (_, i) => {
        const t = (i + 0.5) / 13;
        // This is the curve of the string above, worked out as a formula, so the flags hang
        // exactly on it. At t = 0.5 it gives 780 and 95. Whoever moves the string has to change
        // these numbers as well.
        const [x, y] = [452 + 656 * t, 40 + 220 * t * (1 - t)];
        return path(`M${x - 16} ${y}H${x + 16}L${x} ${y + 30}Z`, [C.sun, '#4fc07a', '#47bfe6', '#ff8fa8'][i % 4]!);
      }).join('') +
      // Things behind the wheel of fortune
      path('M700 250L650 560H700L740 300ZM860 250L910 560H860L820 300Z', '#b9743e') +
      rect(640, 548, 280, 20, '#8a5a3c', 8) +
      (
        [
          ['bread', 1262, 470, 90],
          ['glass-of-milk', 1340, 466, 96],
          ['tangerine', 1410, 480, 74],
          ['shopping-cart', 236, 470, 130],
        ] as const
      )
        .map(([name, x, y, size]) => thing(name, x, y, size))
        .join(''),
  ),
);

// ——— the wheel: twelve parts, the first one under the pointer

const R = 190;
/**
 * Part i is centred on i × 30 degrees, clockwise from the top, so part 0 reaches from -15 to 15
 * degrees. White on the odd numbers keeps neighbours apart, also where part 11 meets part 0.
 */
const part = (i: number): string => {
  // Sine for x and minus cosine for y put the angle 0 at the top. at(0) is "-49.18 -183.53".
  const at = (k: number) => `${(Math.sin(((k - 0.5) * Math.PI) / 6) * R).toFixed(2)} ${(-Math.cos(((k - 0.5) * Math.PI) / 6) * R).toFixed(2)}`;
  return path(`M0 0L${at(i)}A${R} ${R} 0 0 1 ${at(i + 1)}Z`, ['#f0563f', '#fff3dc', '#4fc07a', '#fff3dc', '#47bfe6', '#fff3dc'][i % 6]!);
};
const wheel = drawn(
  2 * R + 36,
  2 * R + 36,
  g(
    R + 18,
    R + 18,
    oval(0, 7, R + 16, R + 16, C.shade, 'opacity=".25"') +
      oval(0, 0, R + 16, R + 16, '#a8683a') +
      oval(0, 0, R + 13, R + 13, C.sun) +
      Array.from({ length: 12 }, (_, i) => part(i)).join('') +
      Array.from({ length: 24 }, (_, i) => {
        // The half step puts two lamps on each part, 7.5 degrees to either side of its middle, and
        // none on a border.
        const turn = ((i + 0.5) * Math.PI) / 12;
        return oval(Math.sin(turn) * (R + 6.5), -Math.cos(turn) * (R + 6.5), 4.5, 4.5, i % 2 ? '#fff6d8' : '#ff9a3d');
      }).join('') +
      oval(0, 0, 62, 62, C.shade, 'opacity=".22"'),
  ),
  [0, 0, 0, 8],
);
const pointer = drawn(
  50,
  66,
  path('M4 6H46L25 62Z', dark(C.tomato, 0.35)) + path('M4 2H46L25 57Z', C.tomato) + oval(25, 16, 8, 8, '#ffe9a0'),
  [2, 2, 2, 4],
);

// ——— prizes

const note = (amount: string, color: string): Drawing =>
  drawn(
    96,
    64,
    g(
      48,
      34,
      rect(-42, -22, 84, 48, dark(color, 0.3), 7) +
        rect(-42, -26, 84, 48, color, 7) +
        rect(-37, -21, 74, 38, 'none', 4, `stroke="${light(color, 0.6)}" stroke-width="2.500"`) +
        oval(0, -2, 17, 15, light(color, 0.55)) +
        text(0, 7, amount, 24, dark(color, 0.6)),
      -6,
    ),
  );
const points = drawn(64, 64, thing('ferris-wheel', 32, 32, 58));
const thanks = drawn(64, 64, thing('upside-down-face', 32, 32, 54));
/**
 * A puzzle piece with a knob on top and a notch on the right. The darker copy lies 4 lower and
 * shows as its thickness.
 */
const fragment = drawn(
  64,
  64,
  g(
    32,
    32,
    path('M-26-16H-8A9 9 0 1 1 8-16H26V2A9 9 0 1 0 26 18V28H-26Z', dark('#9a7ad0', 0.3)) +
      path('M-26-20H-8A9 9 0 1 1 8-20H26V-2A9 9 0 1 0 26 14V24H-26Z', '#b79af0') +
      text(-2, 18, '车', 24, '#ffffff'),
  ),
);

/** The wheel of fortune, as `game/turntable/<name>`. */
export default { corner, wheel, pointer, fifty: note('50', '#4fae7a'), twenty: note('20', '#e09a4a'), points, thanks, fragment } satisfies Record<
  string,
  Drawing
>;
