/*
 * Draws a street of houses in colour and again in pencil, and two night scenes in which most
 * things are pencilled on a dark ground. Each entry of `everyStop` becomes a house, and `both`
 * turns its one drawing into a pair of equal size. The night street reuses `house` and `tree` and
 * takes the first seven stops, so the list must hold at least seven or loading fails.
 */
import { everyStop, houseOf, type Stop } from '#content/goods/road';
import { ON_DARK, pencil } from '../gen/pencil';
import { dark, g, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

// ——— the road, coloured as far as the player has come, then in pencil

const [WIDTH, HEIGHT] = [1440, 414] as const;
const cloud = (x: number, y: number): string =>
  oval(x, y, 44, 15, '#ffffff') + oval(x + 34, y - 9, 30, 14, '#ffffff') + oval(x - 8, y - 12, 24, 14, '#ffffff');
/**
 * The foot stays at y 266 for every `size`, because the scale works from that point; trees of all
 * sizes stand on the grass.
 */
const tree = (x: number, size = 1): string =>
  g(x, 266, rect(-5, -40, 10, 42, '#9a6a4c', 3) + oval(0, -62, 28, 30, '#6fbf4f') + oval(-8, -70, 15, 15, '#8fcf5a'), 0, size);
/**
 * Neighbouring strips overlap by a few units, such as grass to 286 and pavement from 282, so that
 * no gap shows between them.
 */
const land =
  rect(-4, -4, WIDTH + 8, 270, '#bfe6f7') +
  [180, 560, 900, 1290].map((x, i) => cloud(x, 52 + (i % 2) * 26)).join('') +
  path('M-10 262C190 150 330 190 500 240C660 150 820 170 960 236C1110 150 1290 170 1450 240V262Z', '#b5dfa0') +
  rect(-4, 256, WIDTH + 8, 30, '#a4d86e') +
  [40, 224, 416, 606, 796, 986, 1180, 1330].map((x, i) => tree(x, 0.9 + (i % 3) * 0.08)).join('') +
  rect(-4, 282, WIDTH + 8, 12, '#fff4dc') +
  rect(-4, 293, WIDTH + 8, 130, '#8f90ad') +
  many(15, (i) => rect(i * 100 + 6, 348, 52, 7, '#fff4dc', 3));

/**
 * Holds the tallest house: walls of 152 and a roof of 26 make 178, and the foot is at 186, which
 * leaves 8 above.
 */
const HOUSE = { width: 172, height: 190 } as const;
const house = ({ sign, wall, trim }: Stop, i: number): string => {
  // Heights repeat every three houses: 124, 138, 152.
  const [w, h] = [150, 124 + (i % 3) * 14];
  // Each character takes 22, plus 22 for the ends: three characters give 88. Five still fit the
  // wall of 150 with 132, but six need 154.
  const wide = sign.length * 22 + 22;
  // The origin is the lower left corner of the wall, so heights are negative. The sign comes last
  // because on the lowest houses it covers the bottom 4 of the upper windows.
  return g(
    11,
    HOUSE.height - 4,
    rect(0, -h, w, h, wall) +
      path(`M-8 ${-h}L12 ${-h - 26}H${w - 12}L${w + 8} ${-h}Z`, trim) +
      many(3, (k) => rect(14 + k * 42, -h + 14, 34, 24, '#bfe6f7', 3)) +
      rect(14, -44, w - 74, 32, '#dff3f7', 3) +
      rect(w - 48, -56, 34, 56, dark(trim, 0.1), 4) +
      oval(w - 22, -28, 2.5, 2.5, '#fff') +
      rect(w / 2 - wide / 2, -90, wide, 30, dark(trim, 0.16), 8) +
      text(w / 2, -68, sign, 20, '#ffffff'),
  );
};
/**
 * The pencil version has the same size as the coloured one, so the two match when one lies over
 * the other.
 */
const both = (name: string, width: number, height: number, svg: string): Record<string, Drawing> => ({
  [name]: drawn(width, height, svg),
  [`${name}Pencil`]: drawn(width, height, pencil(svg)),
});

/** The edge between the painted and the unpainted part of the street, where a paint roller has stopped: paper with drops of paint. */
const random = rng(12);
const EDGE = 120;
/**
 * Strips are 36 high at steps of 30, so they overlap. Their left ends vary between 10 and 52,
 * which makes the ragged edge, and all of them run past the right side, where the paper is
 * unbroken.
 */
const edge = drawn(
  EDGE,
  HEIGHT,
  many(14, (i) => rect(10 + (i % 2 ? 20 : 0) + Math.round(random() * 22), i * 30 - 4, EDGE, 36, '#fffdf7', 15)) +
    many(5, (i) => oval(70 + (i % 2) * 14, 40 + i * 82, 5, 4, ['#bfe6f7', '#ffd9a0', '#a4d86e', '#8f90ad', '#8f90ad'][i]!)),
);
/**
 * Turned by 8 degrees, the upper right corner of the roller comes to about x 111, so the width of
 * 90 needs the margin of 22.
 */
const roller = drawn(
  90,
  130,
  g(
    22,
    122,
    line('M0 0L30-66', '#b5764a', 7) +
      line('M30-66L48-74V-92', '#8a94aa', 5) +
      rect(24, -116, 50, 25, '#ffc53a', 9) +
      rect(24, -116, 50, 8, '#ffe08a', 5),
    8,
  ),
  [0, 0, 22, 0],
);

// ——— the night street and the dream

const NIGHT = { width: 1440, height: 576 } as const;
/**
 * The second disc has the colour of the night sky and cuts the first to a crescent; change it
 * together with the background.
 */
const moon = oval(850, 84, 44, 44, '#fff3c4') + oval(870, 72, 38, 38, '#363064');
const stars = many(40, (i) => oval((i * 173 + 30) % NIGHT.width, 14 + ((i * 67) % 200), 1.6 + (i % 3) * 0.6, 1.6 + (i % 3) * 0.6, '#e8e0ff'));
const byNight = (svg: string): string => pencil(svg, ON_DARK);
/**
 * The count is rounded and `to` is never reached: from 600 to 850 gives 5 prints, the last at 784.
 * Odd prints lie 18 lower than even ones, like left and right feet.
 */
const steps = (from: number, to: number, y: number): string =>
  many(Math.round((to - from) / 46), (i) =>
    oval(from + i * 46, y + (i % 2 ? 9 : -9), 9, 4.5, ['#ffc53a', '#ff8a2b', '#4fc07a', '#47bfe6'][i % 4]!, 'opacity=".85"'),
  );
const lampLight = (x: number, y: number): string => oval(x, y, 250, 44, '#ffe08a', 'opacity=".2"') + oval(x, y, 150, 26, '#ffe08a', 'opacity=".25"');

/** The street at night: only the footprints that lead to a person have colour. */
const street = drawn(
  NIGHT.width,
  NIGHT.height,
  rect(0, 0, NIGHT.width, NIGHT.height, '#363064') +
    stars +
    moon +
    byNight(
      g(
        0,
        30,
        path('M-10 262C190 150 330 190 500 240C660 150 820 170 960 236C1110 150 1290 170 1450 240V262Z', '#b5dfa0') +
          rect(-4, 256, 1448, 30, '#a4d86e'),
      ) +
        g(
          0,
          30,
          many(7, (i) => g(30 + i * 206, 262 - HOUSE.height + 4, house(everyStop[i]!, i))) + [212, 420, 828, 1030].map((x) => tree(x)).join(''),
        ) +
        rect(-4, 312, 1448, 12, '#fff4dc') +
        rect(-4, 323, 1448, 260, '#8f90ad') +
        many(15, (i) => rect(i * 100 + 6, 520, 52, 7, '#fff4dc', 3)),
    ) +
    lampLight(910, 436) +
    steps(600, 850, 438) +
    thing('bucket', 986, 414, 52),
);
/** The stairs of the hotel in a dream, with more steps than the real ones. */
const stairs = drawn(
  NIGHT.width,
  NIGHT.height,
  rect(0, 0, NIGHT.width, NIGHT.height, '#363064') +
    byNight(
      rect(0, 0, NIGHT.width, 330, '#cbb8ec') +
        many(
          5,
          (i) =>
            rect(30 + i * 190, 96, 108, 168, '#b98a6a', 6) +
            rect(42 + i * 190, 110, 84, 60, '#c98a54', 4) +
            oval(124 + i * 190, 190, 4, 4, '#ffc53a'),
        ) +
        many(8, (i) => line(`M${20 + i * 206} 40v26`, '#8a94aa', 3) + oval(20 + i * 206, 74, 16, 11, '#fff3c4')) +
        rect(0, 322, NIGHT.width, 14, '#8a5a3c') +
        many(9, (i) => rect(1010 + i * 40, 322 - i * 34, 470, 36, '#e0a873')) +
        line('M1000 230L1340-60', '#8a5a3c', 12) +
        many(6, (i) => line(`M0 ${380 + i * 40}H${NIGHT.width}`, '#8a5a3c', 2)),
    ) +
    lampLight(910, 436) +
    steps(600, 850, 438),
);

/**
 * The index passed to `house` sets its height, so the night street must use the same index to show
 * the same houses.
 */
export default {
  ...both('land', WIDTH, HEIGHT, land),
  ...Object.assign({}, ...everyStop.map((stop, i) => both(houseOf(stop), HOUSE.width, HOUSE.height, house(stop, i)))),
  edge,
  roller,
} satisfies Record<string, Drawing>;
export const apart = { night: { street }, stairs: { stairs } } satisfies Record<string, Record<string, Drawing>>;
