/*
 * Builds the drawings and timings of short effects as plain data, and plays nothing itself. Small
 * helpers return SVG strings, `pop`, `away` and `flung` return key lists or whole pieces, and the
 * two tables put these together under the name of each effect. All times in a show run on one
 * clock that starts at 0 with the show, so a piece that starts late needs its keys shifted by the
 * same amount. Heights in `at` and `y` count upwards, while inside the art strings y grows
 * downwards as in SVG. The tables are filled once, when the module loads, so `emoji` has to work
 * by then.
 */
import type { Key } from '@/engine/curve';
import { g, line, many, oval, path, rect, text } from '../gen/svg';
import { emoji } from '../things/emoji';

/**
 * A part of an effect that is shown at a robot. `art`: its drawing. `at`: its place, counted from the robot's feet. `from`, `to`: seconds. `x`, `y`:
 * its movement.
 */
export interface ShowPiece {
  /**
   * SVG markup around its own 0,0, which is the point that lands on `at`. That is why the helpers
   * centre what they draw.
   */
  art: string;
  at: readonly [x: number, y: number];
  /**
   * Starts are often staggered by index. In `xuli` the remainder keeps them below 0.5: the streak
   * with i = 4 starts at 0.52 % 0.5 = 0.02, not after the others.
   */
  from: number;
  /**
   * Left out by pieces that end through `alpha`, or that have no end of their own, as in `nag`.
   */
  to?: number;
  /**
   * Keys are pairs of time and value, with the time counted from the start of the show and not
   * from `from`. The value is an offset from `at`: in `xuli` a streak placed at -70 ends with the
   * offset 70, so the streaks meet in the middle.
   */
  x?: Key[];
  /**
   * Offset from `at`, positive upwards. The mirror ball in `disco` goes from 160 to 0 to come
   * down, and back to 160 to leave.
   */
  y?: Key[];
  /**
   * Degrees. A shake is a list of keys that switch sides: the alarm clock in `ringing` has eleven
   * keys from 0 to 1 in steps of 0.1, with -16 and 16 in turn.
   */
  turn?: Key[];
  /**
   * Factor on the drawn size, where 1 leaves the art as it is.
   */
  size?: Key[];
  /**
   * Opacity from 1 down to 0, given by `away` wherever it is used here.
   */
  alpha?: Key[];
}
export interface Show {
  /**
   * Seconds. In each show here the last key and the last `to` lie no later than this, so keep that
   * true when a piece is made longer or delayed.
   */
  duration: number;
  /**
   * Often mapped from an index that also delays the start: the three bands of `wrap` begin at
   * 0.08, 0.22 and 0.36.
   */
  pieces: readonly ShowPiece[];
}
const RIM = '#3b2a5f';
/**
 * Draws the words twice. The lower copy has a thick stroke, and the plain copy on top hides its
 * inner half, so the letters keep their full shape inside an outline of 0.12 of the size. Moving
 * the baseline down by 0.36 of the size brings the letters to about the middle of the origin.
 */
const shout = (words: string, size: number, color = '#ffd76a'): string =>
  text(0, size * 0.36, words, size, RIM, `stroke="${RIM}" stroke-width="${size * 0.24}" stroke-linejoin="round"`) +
  text(0, size * 0.36, words, size, color);
/**
 * The shift by -16 puts the middle of a 32-unit emoji on the origin before it is turned and
 * scaled, so it spins in place. A size of 60 gives the scale 1.875. The name has to exist in
 * `emoji`, as the exclamation mark only quiets the type checker.
 */
const thing = (name: string, size: number, turn = 0): string => g(0, 0, g(-16, -16, emoji(name)!), turn, size / 32);
/**
 * Size keys that overshoot and settle: pop(0.5) gives 0.2 at 0.5, 1.25 at 0.62 and 1 at 0.72. Pass
 * the same time as the piece's `from`, or the growth starts before or after the piece appears.
 */
const pop = (at: number, big = 1): Key[] => [
  [at, 0.2],
  [at + 0.12, big * 1.25],
  [at + 0.22, big],
];
/**
 * Opacity keys on the clock of the show: full from 0 to `from`, then down to nothing at `to`.
 * `from` must lie above 0 and below `to` to keep the keys in order.
 */
const away = (from: number, to: number): Key[] => [
  [0, 1],
  [from, 1],
  [to, 0],
];

/**
 * The grey shape lies under the white one and reaches about 4 units lower, which leaves a shaded
 * lower edge. Here y grows downwards, unlike in `at`.
 */
const band = (y: number): string =>
  path(`M-52 ${y - 9}Q0 ${y + 14} 52 ${y - 9}V${y + 10}Q0 ${y + 34} -52 ${y + 10}Z`, '#d8cfe2') +
  path(`M-52 ${y - 11}Q0 ${y + 12} 52 ${y - 11}V${y + 6}Q0 ${y + 29} -52 ${y + 6}Z`, '#fffdf8');
const drop = path('M0-16Q13 4 0 13Q-13 4 0-16Z', '#5fb8ee') + oval(-3, 3, 3, 4, '#fff', 'opacity=".8"');
/**
 * An arc of 120 degrees around the origin that bulges to the right, as 0.5 and 0.86 are the cosine
 * and sine of 60 degrees. Turned by 180 it serves the left side too.
 */
const wave = (r: number): string => line(`M${r * 0.5} ${-r * 0.86}A${r} ${r} 0 0 1 ${r * 0.5} ${r * 0.86}`, '#ffe07a', 7);
const blob = (r: number): string => oval(0, 3, r, r * 0.92, '#d6e4f2') + oval(0, 0, r, r * 0.92, '#fff');
/**
 * A speech bubble with its tail at the lower left.
 */
const advice = (words: string): string => {
  // Spreading the string counts whole characters, not UTF-16 units. Each gets 20 units, the same
  // as the font size below, plus 22 for the margins: three characters give 82.
  const w = [...words].length * 20 + 22;
  // The tail starts at 17, two units inside the bubble that ends at 19, so no gap shows between
  // them.
  return (
    rect(-w / 2, -17, w, 38, '#d9c8dc', 14) +
    rect(-w / 2, -19, w, 38, '#fff', 14) +
    path(`M${-w / 2 + 16} 17L${-w / 2 + 10} 32L${-w / 2 + 30} 18Z`, '#fff') +
    text(0, 7, words, 20, '#4a3357')
  );
};
/**
 * Four points at distance r. The control points lie close to the middle and pull the sides
 * inwards, so the points stay thin.
 */
const star = (r: number, color = '#fff3b0'): string =>
  path(
    `M0 ${-r}C${r * 0.15} ${-r * 0.2} ${r * 0.2} ${-r * 0.15} ${r} 0C${r * 0.2} ${r * 0.15} ${r * 0.15} ${r * 0.2} 0 ${r}C${-r * 0.15} ${r * 0.2} ${-r * 0.2} ${r * 0.15} ${-r} 0C${-r * 0.2} ${-r * 0.15} ${-r * 0.15} ${-r * 0.2} 0 ${-r}Z`,
    color,
  );
const rays = (n: number, from: number, to: number, color = '#fff3b0'): string =>
  many(n, (i) => {
    // Dividing by n, and not n - 1, keeps the last ray off the first one. Nine rays stand 40
    // degrees apart, beginning at the right.
    const [c, s] = [Math.cos((i * 2 * Math.PI) / n), Math.sin((i * 2 * Math.PI) / n)];
    return line(`M${c * from} ${s * from}L${c * to} ${s * to}`, color, 6);
  });
/** Returns a part that flies out from the middle and falls down. */
const flung = (art: string, i: number, n: number, at: readonly [number, number], from: number, reach = 90): ShowPiece => {
  // Spreads the pieces over an upper fan from 21.6 to 158.4 degrees. With n = 7, i = 3 goes
  // straight up. n must be at least 2, because the share is taken over n - 1.
  const way = Math.PI * (0.12 + (0.76 * i) / (n - 1));
  const [x, y] = [Math.cos(way) * reach, Math.sin(way) * reach];
  // The height peaks after 0.25 seconds and then drops below the start: a peak of 90 ends at 90 *
  // 0.2 - 50 = -32. Sideways movement, spin and fading all finish at 0.6 seconds, so the piece is
  // gone when its fall ends.
  return {
    art,
    at,
    from,
    x: [
      [from, 0],
      [from + 0.6, x],
    ],
    y: [
      [from, 0],
      [from + 0.25, y],
      [from + 0.6, y * 0.2 - 50],
    ],
    turn: [
      [from, 0],
      [from + 0.6, x > 0 ? -160 : 160],
    ],
    alpha: away(from + 0.4, from + 0.6),
  };
};

/** Effects that are shown at a robot when something hits it. They are drawn for a robot that looks to the left, so thrown things fly to the left. */
export const robotShows: Record<string, Show> = {
  wrap: {
    duration: 1,
    pieces: [0, 1, 2].map((i) => ({
      art: band(0),
      at: [0, 130 - i * 36],
      from: 0.08 + i * 0.14,
      x: [
        [0.08 + i * 0.14, i % 2 ? 90 : -90],
        [0.24 + i * 0.14, 0],
      ],
      turn: [
        [0.08 + i * 0.14, i % 2 ? 40 : -40],
        [0.3 + i * 0.14, i % 2 ? -5 : 4],
      ],
      alpha: away(0.8, 1),
    })),
  },
  splash: {
    duration: 0.7,
    pieces: [
      { art: rays(9, 20, 64, '#8fd4f8'), at: [0, 100], from: 0, to: 0.2, size: pop(0) },
      ...[0, 1, 2, 3, 4, 5, 6].map((i) => flung(drop, i, 7, [0, 100], 0.02)),
    ],
  },
  ringing: {
    duration: 1.1,
    pieces: [
      {
        art: thing('alarm-clock', 60),
        at: [0, 205],
        from: 0,
        turn: many(11, () => ' ')
          .split('')
          .map((_, i): Key => [i * 0.1, i % 2 ? 16 : -16]),
        size: pop(0),
      },
      ...[0, 0.25, 0.5, 0.75].flatMap((t): ShowPiece[] =>
        [0, 180].map((turn) => ({
          art: wave(40),
          at: [0, 205],
          from: t,
          to: t + 0.3,
          turn: [[t, turn]],
          size: [
            [t, 0.6],
            [t + 0.3, 1.5],
          ],
          alpha: away(t + 0.1, t + 0.3),
        })),
      ),
      { art: shout('起床！', 34), at: [0, 262], from: 0.15, size: pop(0.15) },
    ],
  },
  foam: {
    duration: 1.2,
    pieces: [
      [-26, 128, 26],
      [20, 134, 30],
      [-2, 108, 34],
      [30, 100, 22],
      [-34, 96, 22],
    ].map(([x, y, r], i) => ({
      art: blob(r!),
      at: [x!, y!] as const,
      from: 0.03 * i,
      size: pop(0.03 * i),
      y: [
        [0.5, 0],
        [1.2, -60 - 8 * i],
      ],
      alpha: away(0.9, 1.2),
    })),
  },
  nag: {
    duration: 2,
    pieces: ['吃了没', '多穿点', '早点睡'].map((words, i) => ({
      art: advice(words),
      at: [i * 76 - 50, 150 + (i % 2) * 44],
      from: i * 0.08,
      size: pop(i * 0.08),
      y: [
        [0, 0],
        [0.3, 10],
        [0.6, -6],
        [0.9, 10],
      ],
    })),
  },
  fist: {
    duration: 1.4,
    pieces: [
      {
        art: line('M-30-8H60M-60 6H40M-20 20H66', '#fff', 5),
        at: [30, 70],
        from: 0.84,
        to: 1,
        x: [
          [0.84, 120],
          [0.94, -60],
        ],
      },
      {
        art: thing('boxing-glove', 150, -90),
        at: [0, 80],
        from: 0.86,
        to: 1.3,
        x: [
          [0.86, 180],
          [0.94, -170],
        ],
        size: [
          [0.86, 0.5],
          [0.94, 1.3],
          [1.1, 1.1],
        ],
        alpha: away(1.15, 1.3),
      },
      { art: rays(12, 50, 110), at: [-170, 80], from: 0.94, to: 1.2, size: pop(0.94), alpha: away(1.05, 1.2) },
      { art: shout('——', 60, '#fff'), at: [-60, 170], from: 0.94, to: 1.35, size: pop(0.94) },
    ],
  },
  kicks: {
    duration: 1.1,
    pieces: [
      [0, 0],
      [-30, 40],
      [24, 70],
      [-16, -20],
      [30, 20],
      [-40, 76],
      [6, 44],
    ].map(([x, y], i) => ({
      art: thing('thong-sandal', 64, 60) + line('M44-6H84M40 8H70', '#fff', 4),
      at: [x!, 60 + y!] as const,
      from: 0.08 + i * 0.12,
      to: 0.24 + i * 0.12,
      x: [
        [0.08 + i * 0.12, 50],
        [0.16 + i * 0.12, -14],
      ],
    })),
  },
  disco: {
    duration: 1.8,
    pieces: [
      ...['#ffd9f0', '#c8f0ff', '#fff3b0', '#d8ffc8'].map((color, i) => ({
        art: path('M0 0L-46 300H46Z', color, 'opacity=".5"'),
        at: [0, 330] as const,
        from: 0.25,
        turn: [0, 0.25, 0.5, 0.75, 1, 1.25, 1.5, 1.8].map((t, k): Key => [t, (i - 1.5) * 34 + (k % 2 ? 24 : -24)]),
        alpha: away(1.6, 1.8),
      })),
      {
        art: line('M0-120V-30', '#6b5a7c', 4) + thing('mirror-ball', 76),
        at: [0, 330],
        from: 0,
        y: [
          [0, 160],
          [0.25, 0],
          [1.55, 0],
          [1.8, 160],
        ],
      },
      ...[0, 1, 2, 3].map((i) => ({
        art: thing('musical-note', 44),
        at: [-240 + i * 160, 130 + (i % 2) * 60] as const,
        from: 0.3 + i * 0.12,
        y: [
          [0.3, 0],
          [0.7, 24],
          [1.1, 0],
          [1.5, 24],
          [1.8, 40],
        ] as Key[],
        turn: [
          [0.3, -14],
          [0.7, 14],
          [1.1, -14],
          [1.5, 14],
        ] as Key[],
        alpha: away(1.5, 1.8),
      })),
    ],
  },
  phone: {
    duration: 1.5,
    pieces: [
      { art: thing('telephone', 62), at: [66, 60], from: 0, size: pop(0), turn: [0, 0.1, 0.2, 0.3, 0.4].map((t, i): Key => [t, i % 2 ? 12 : -12]) },
      { art: shout('铃——', 26), at: [70, 112], from: 0.05, to: 0.5, size: pop(0.05) },
      {
        art: thing('telephone-receiver', 56),
        at: [44, 128],
        from: 0.5,
        x: [
          [0.5, 20],
          [0.65, 0],
        ],
        y: [
          [0.5, -60],
          [0.65, 0],
        ],
      },
      { art: advice('瘦了没？'), at: [70, 204], from: 0.7, size: pop(0.7) },
    ],
  },
  magnet: {
    duration: 1.2,
    pieces: [0, 1, 2].map((i) => ({
      art: line('M10-50Q-26 0 10 50', '#ff9a8a', 8),
      at: [70 - i * 10, 90],
      from: i * 0.16,
      x: [
        [i * 0.16, 0],
        [0.9 + i * 0.1, 170],
      ],
      size: [
        [i * 0.16, 1.4],
        [0.9 + i * 0.1, 0.5],
      ],
      alpha: away(0.8, 1.2),
    })),
  },
  guess: {
    duration: 1.5,
    pieces: [
      ...[-70, 70].flatMap((x): ShowPiece[] => [
        {
          art: thing('raised-fist', 66),
          at: [x, 170],
          from: 0,
          to: 1,
          y: [
            [0, 0],
            [0.2, 26],
            [0.35, 0],
            [0.55, 26],
            [0.7, 0],
            [0.9, 34],
            [1, 0],
          ],
        },
        { art: thing(x < 0 ? 'victory-hand' : 'raised-hand', 80), at: [x, 170], from: 1, size: pop(1) },
      ]),
      { art: shout('石头——剪刀——', 26, '#fff6e4'), at: [0, 236], from: 0, to: 0.95 },
      { art: shout('布！', 40), at: [0, 240], from: 1, size: pop(1) },
    ],
  },
  song: {
    duration: 1.4,
    pieces: [
      ...[0, 1, 2].map((i) => ({
        art: line('M16-44Q-20 0 16 44', ['#ffb3c6', '#ffe07a', '#bfe6f7'][i]!, 9),
        at: [i * 30, 0] as const,
        from: i * 0.05,
        size: pop(i * 0.05),
      })),
      { art: shout('啊——', 40), at: [10, 70], from: 0, size: pop(0), turn: [0, 0.1, 0.2, 0.3, 0.4, 0.5].map((t, i): Key => [t, i % 2 ? 7 : -7]) },
    ],
  },
  drum: {
    duration: 1.1,
    pieces: [0, 1, 2].map((i) => ({
      art: shout('咚', 46 + i * 10),
      at: [-50 + i * 50, 130 + i * 30],
      from: 0.2 + i * 0.3,
      to: 0.48 + i * 0.3,
      size: pop(0.2 + i * 0.3),
    })),
  },
  steam: {
    duration: 1.7,
    pieces: [0, 1, 2, 3].map((i) => ({
      art: line('M0 16Q-12 6 0-4T0-24', '#fff', 7),
      at: [-34 + (i % 2) * 20, 130],
      from: i * 0.28,
      to: i * 0.28 + 0.6,
      y: [
        [i * 0.28, 0],
        [i * 0.28 + 0.6, 46],
      ],
      alpha: away(i * 0.28 + 0.2, i * 0.28 + 0.6),
    })),
  },
};

/** Effects in the ring that look the same at all robots. Each plays as the motion `skill01`. */
export const ringSigns: Record<string, Show> = {
  robotSpark: {
    duration: 0.35,
    pieces: [
      {
        art: rays(9, 22, 54) + star(26),
        at: [0, 0],
        from: 0,
        size: [
          [0, 0.3],
          [0.1, 1.2],
          [0.35, 0.9],
        ],
        turn: [
          [0, -20],
          [0.35, 14],
        ],
        alpha: away(0.2, 0.35),
      },
    ],
  },
  /** Light around the feet of a robot that gathers strength. */
  xuli: {
    duration: 1.2,
    pieces: [
      {
        art: oval(0, 0, 90, 22, '#ffe07a', 'opacity=".45"'),
        at: [0, 4],
        from: 0,
        size: [
          [0, 1.4],
          [0.4, 0.7],
          [0.8, 1],
          [1.2, 0.3],
        ],
      },
      ...[-70, -42, -14, 16, 44, 72].map((x, i) => ({
        art: line('M0 20V-26', i % 2 ? '#ffd76a' : '#fff3b0', 8),
        at: [x, 20] as const,
        from: (i * 0.13) % 0.5,
        y: [
          [(i * 0.13) % 0.5, 0],
          [1.1, 120],
        ] as Key[],
        x: [
          [(i * 0.13) % 0.5, 0],
          [1.1, -x],
        ] as Key[],
        alpha: away(0.9, 1.1),
      })),
    ],
  },
  knowledge: {
    duration: 1,
    pieces: [
      {
        art: thing('television', 54),
        at: [0, 0],
        from: 0,
        to: 0.5,
        size: pop(0),
        turn: [0, 0.1, 0.2, 0.3, 0.4].map((t, i): Key => [t, i % 2 ? 9 : -9]),
      },
      {
        art: rays(10, 34, 56),
        at: [0, 4],
        from: 0.5,
        size: pop(0.5),
        turn: [
          [0.5, 0],
          [1, 50],
        ],
      },
      { art: thing('light-bulb', 60), at: [0, 4], from: 0.5, size: pop(0.5) },
    ],
  },
  robotNotes: {
    duration: 1.2,
    pieces: [-50, 0, 50].map((x, i) => ({
      art: thing(i === 1 ? 'musical-notes' : 'musical-note', 40),
      at: [x, 130],
      from: i * 0.15,
      y: [
        [i * 0.15, -20],
        [1.2, 50],
      ],
      turn: [
        [i * 0.15, -20],
        [0.7, 20],
        [1.2, -20],
      ],
      alpha: away(0.9, 1.2),
    })),
  },
};
