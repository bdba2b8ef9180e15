import { tree } from '../gen/city';
import { dark, g, light, line, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

const BARK = '#8a5a3c';
const WOOD = '#e0a868';

// ——— the hall, 1640 wide around the middle of the screen

const [WIDTH, HEIGHT, BEYOND, ABOVE] = [1640, 672, 308, 48] as const;
const TABLE = 392;
/** x at which the saw blade cuts. */
const CUT = 560;

const planks = (() => {
  const next = rng(9);
  return (
    Array.from({ length: 24 }, (_, i) => rect(i * 70 - 350, 0, 66, 420, i % 2 ? '#ecca98' : '#f3d8ae')).join('') +
    Array.from({ length: 44 }, () => line(`M${next() * WIDTH - BEYOND} ${90 + next() * 280}v${20 + next() * 36}`, '#dcb682', 3)).join('')
  );
})();
const wide = (y: number, height: number, color: string): string => rect(-BEYOND, y, WIDTH, height, color);
/** The open gate to the yard of the sawmill, where the next logs lie. */
const yard =
  rect(44, 92, 300, 260, '#a8744c', 8) +
  rect(54, 102, 280, 250, '#a8dcf2', 4) +
  oval(110, 138, 34, 10, '#fff') +
  oval(132, 130, 22, 11, '#fff') +
  path('M54 232Q110 186 180 208T334 190V352H54Z', '#8fcf7a') +
  rect(54, 256, 280, 96, '#e8c890') +
  g(296, 258, tree(3), 0, 0.9) +
  rect(54, 102, 280, 8, BARK, 2, 'opacity=".35"');
const bench =
  oval(330, 500, 350, 12, '#3b2a6b', 'opacity=".18"') +
  [-180, 40, 250, 460, 640].map((x) => rect(x, TABLE + 14, 18, 96, dark('#4a86b8', 0.25), 3)).join('') +
  rect(-BEYOND, TABLE, BEYOND + 690, 24, dark('#4a86b8', 0.2), 6) +
  rect(-BEYOND, TABLE - 2, BEYOND + 690, 15, '#5f9fd0', 5) +
  Array.from({ length: 20 }, (_, i) => oval(i * 50 - 276, TABLE - 4, 12, 7, '#8a98b8') + oval(i * 50 - 278, TABLE - 6, 6, 3, '#dce4f2')).join('');
const frame =
  rect(CUT - 92, 84, 18, 316, dark(C.sun, 0.25), 4) +
  rect(CUT + 74, 84, 18, 316, dark(C.sun, 0.25), 4) +
  rect(CUT - 104, 78, 208, 46, dark(C.sun, 0.28), 12) +
  rect(CUT - 104, 74, 208, 44, C.sun, 12) +
  rect(CUT - 94, 79, 188, 5, '#fff0a8', 2.5) +
  text(CUT, 107, '小心手指', 22, '#7a4a10');
const hall = drawn(
  WIDTH,
  HEIGHT,
  g(
    BEYOND,
    ABOVE,
    wide(-ABOVE, 480, '#f0d2a4') +
      planks +
      wide(-ABOVE, 62 + ABOVE, '#c98d5c') +
      wide(58, 9, '#a8744c') +
      yard +
      wide(404, 240, '#cfa27c') +
      wide(404, 7, '#e8c4a0') +
      [446, 494, 540, 588].map((y) => wide(y, 2, '#b98c68')).join('') +
      bench +
      frame,
  ),
);

// ——— four kinds of logs, from the side, with the upper half open

interface Kind {
  bark: string;
  wood: string;
}
const kinds: Record<string, Kind> = {
  poplar: { bark: '#a8947c', wood: '#f0d8a8' },
  pine: { bark: BARK, wood: WOOD },
  elm: { bark: '#6f5a48', wood: '#d0945a' },
  walnut: { bark: '#4f3a38', wood: '#a8684a' },
};
/** Draws a log. The game can stretch its middle. */
const log = ({ bark, wood }: Kind, seed: number): Drawing => {
  const [w, h] = [240, 100];
  const next = rng(seed);
  const grain = Array.from({ length: 12 }, () => {
    const [x, y] = [24 + next() * (w - 90), h * (0.14 + next() * 0.5)];
    return line(`M${x} ${y}q${12 + next() * 14}-3 ${30 + next() * 24} 0`, dark(wood, 0.13), 2.4);
  });
  return {
    ...drawn(
      w,
      h,
      rect(0, 0, w, h, dark(bark, 0.25), 12) +
        rect(0, 0, w, h - 6, bark, 12) +
        Array.from({ length: 7 }, (_, i) => line(`M${14 + i * 34} ${h - 12}q8 4 18 0`, dark(bark, 0.3), 4)).join('') +
        rect(4, 5, w - 8, h - 32, wood, 9) +
        rect(8, 8, w - 16, 6, light(wood, 0.5), 3) +
        grain.join(''),
    ),
    slice: [20, 30, 20, 34],
  };
};
const endFace = ({ wood }: Kind): Drawing =>
  drawn(
    32,
    96,
    oval(16, 48, 15, 47, dark(wood, 0.1)) + oval(16, 48, 11, 40, light(wood, 0.4)) + oval(16, 48, 7, 28, wood) + oval(16, 48, 3, 9, light(wood, 0.4)),
  );

const knot = (bTwo = false, bRing = false): Drawing =>
  drawn(
    52,
    40,
    g(
      26,
      20,
      oval(0, 0, 25, 19, '#c98d52') +
        oval(0, 0, 20, 15, '#7a4a34') +
        oval(0, 0, 15, 11, '#5a3328') +
        (bRing ? oval(0, 0, 10, 7, 'none', 'stroke="#7a4a34" stroke-width="2"') : '') +
        [-6, 6].map((x) => oval(x, -2, 3.6, 4.2, '#fff') + oval(x + 1, -1.6, 1.7, 2.2, '#2f1a18')).join('') +
        line(bTwo ? 'M-11-7H-2M2-7H11' : 'M-11-8L-3-5M11-8L3-5', '#f0c890', 2) +
        line(bTwo ? 'M-4 6H4' : 'M-4 6Q0 3 4 6', '#f0c890', 2),
    ),
  );

// ——— the saw and the places for the pieces

const R = 84;
const blade = drawn(
  200,
  200,
  g(
    100,
    100,
    Array.from({ length: 24 }, (_, i) => g(0, 0, path(`M-9 ${-R + 5}L7 ${-R - 12}L10 ${-R + 5}Z`, '#b8c2d6'), i * 15)).join('') +
      oval(0, 0, R, R, '#a9b4cc') +
      oval(0, 0, R - 6, R - 6, '#cdd6e6') +
      path(`M0 0L${-R * 0.62} ${-R * 0.66}A${R * 0.9} ${R * 0.9} 0 0 1 ${-R * 0.16} ${-R * 0.88}Z`, '#f4f8ff', 'opacity=".85"') +
      path(`M0 0L${R * 0.62} ${R * 0.66}A${R * 0.9} ${R * 0.9} 0 0 1 ${R * 0.16} ${R * 0.88}Z`, '#f4f8ff', 'opacity=".6"') +
      `<circle r="${R * 0.74}" fill="none" stroke="#fff" stroke-width="3" stroke-dasharray="70 90" opacity=".8"/>` +
      oval(0, 0, 24, 24, C.tomatoDark) +
      oval(0, -2, 22, 21, C.tomato) +
      oval(0, -2, 8, 8, '#dcd8e8'),
  ),
);
const scales = drawn(
  200,
  104,
  g(
    100,
    96,
    oval(0, 4, 96, 8, '#3b2a6b', 'opacity=".22"') +
      path('M-64 0L-50-64H50L64 0Z', '#2f9c80') +
      path('M-64 0L-50-64H-30L-40 0Z', '#6fcfb4') +
      rect(-46, -56, 92, 48, '#1f5f50', 8),
  ),
);
const tray = drawn(196, 30, path('M6 8H190L178 24H18Z', '#dcd8e8') + rect(2, 2, 192, 9, '#f4f1fa', 4) + rect(90, 20, 16, 10, '#5b6c9c'));
const bin = drawn(
  124,
  112,
  g(
    62,
    106,
    oval(0, 2, 62, 8, '#3b2a6b', 'opacity=".22"') +
      path('M-48-92H48L40 0H-40Z', '#6a7399') +
      path('M-48-92H-30L-26 0H-40Z', '#94a0c4') +
      [-12, 8, 26].map((x) => line(`M${x}-78L${x * 0.85}-8`, '#545c80', 4)).join('') +
      oval(0, -92, 50, 12, '#3d3a55') +
      text(0, -32, '废料', 21, '#fff'),
  ),
);
const woodpecker = drawn(
  66,
  76,
  g(
    24,
    40,
    path('M-6 20L-22 34L-10 30Z', '#33304a') +
      line('M2 24V34M10 24V34', '#8a98b0', 3) +
      oval(2, 8, 17, 20, '#33304a') +
      oval(9, 12, 10, 14, '#fffaf0') +
      oval(12, 23, 7, 5, C.tomato) +
      path('M-14 0Q-20 16-6 26Q0 12-2 0Z', '#4a4668') +
      line('M-13 8h8M-12 15h8', '#fff', 2.4) +
      oval(8, -16, 14, 13, '#33304a') +
      path('M-4-24Q4-38 20-27Q10-26 4-20Z', C.tomato) +
      path('M20-18L42-13L20-9Z', '#e8b04a') +
      oval(12, -16, 5.5, 5.5, '#fff') +
      oval(13.5, -16, 2.6, 3, '#33304a'),
  ),
);
const trunkEnd = drawn(
  42,
  42,
  g(
    21,
    21,
    oval(0, 0, 21, 21, BARK) +
      oval(0, 0, 17, 17, '#f0c890') +
      `<circle r="11" fill="none" stroke="${WOOD}" stroke-width="3"/><circle r="5" fill="none" stroke="${WOOD}" stroke-width="3"/>`,
  ),
);

/** A rack for the logs that the player can buy: five shelves, with two logs on each. */
const rack = drawn(
  690,
  424,
  oval(345, 416, 340, 8, '#3b2a6b', 'opacity=".2"') +
    [14, 338, 662].map((x) => rect(x, 0, 16, 416, dark('#9a6a4c', 0.2), 4) + rect(x, 0, 10, 412, '#9a6a4c', 4)).join('') +
    [0, 1, 2, 3, 4].map((i) => rect(0, 68 + 78 * i, 690, 14, dark('#c98d5c', 0.25), 5) + rect(0, 66 + 78 * i, 690, 10, '#c98d5c', 5)).join(''),
);

export default {
  hall,
  rack,
  ...Object.fromEntries(
    Object.entries(kinds).flatMap(([name, kind], i) => [
      [`log-${name}`, log(kind, i + 5)],
      [`end-${name}`, endFace(kind)],
    ]),
  ),
  knot1: knot(),
  knot2: knot(true),
  knot3: knot(false, true),
  blade,
  scales,
  tray,
  bin,
  woodpecker,
  trunkEnd,
  line: drawn(4, 300, line('M2 4V296', C.tomato, 3, 'stroke-dasharray="9 7"')),
  dust1: drawn(10, 8, oval(5, 4, 5, 4, '#f0c890')),
  dust2: drawn(8, 7, oval(4, 3.5, 4, 3.5, '#dca060')),
} satisfies Record<string, Drawing>;
