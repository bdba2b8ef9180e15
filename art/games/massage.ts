import { parts } from '../gen/person';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import type { Drawing, Sides } from '../picture';

const drawn = (width: number, height: number, svg: string, bleed?: Sides): Drawing => ({ width, height, svg, ...(bleed && { bleed }) });

// ——— a warm room: its middle is the middle of the screen
const [WIDTH, HEIGHT, FLOOR] = [1640, 672, 380] as const;
const screen = (x: number): string =>
  [0, 1, 2]
    .map((i) =>
      g(
        x + i * 88,
        108,
        rect(0, 0, 84, 268, '#8f5f45', 5) +
          rect(7, 7, 70, 254, '#fff6e2', 3) +
          line('M7 90H77M7 176H77', '#d8b48a', 3) +
          (i === 1
            ? path('M20 230C30 180 26 130 44 96C50 130 60 190 64 230Z', '#c8dfb4') + line('M42 236V104', '#9cc08a', 3)
            : oval(42, 50, 16, 16, i ? '#ffd0c0' : '#f8e0a8')),
      ),
    )
    .join('');
const room = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, FLOOR, '#f8dfc2') +
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, '#b98562') +
    Array.from({ length: 8 }, (_, i) => rect(0, FLOOR + i * 38, WIDTH, 35, i % 2 ? '#c2906c' : '#bb8965')).join('') +
    rect(0, FLOOR - 10, WIDTH, 12, '#8f5f45') +
    screen(60) +
    screen(344) +
    g(
      1012,
      362,
      rect(0, 0, 286, 12, '#a8683a', 4) +
        rect(0, 9, 286, 5, '#7a4a2e', 2) +
        rect(136, -46, 48, 44, '#e8c890', 6) +
        rect(134, -52, 52, 10, '#c8603a', 4) +
        text(160, -16, '艾草', 16, '#5a7a3a'),
    ),
);
const lantern = drawn(
  92,
  200,
  g(
    46,
    90,
    line('M0-90V0', '#8f5f45', 4) +
      rect(-18, -4, 36, 9, '#7a3a2a', 4) +
      path('M-34 8Q-44 36-34 64H34Q44 36 34 8Z', '#e8603a') +
      path('M-14 8Q-20 36-14 64H4Q0 36 4 8Z', '#ff9a6a') +
      rect(-18, 62, 36, 8, '#7a3a2a', 4) +
      line('M-6 72v18M0 72v22M6 72v18', '#ffc53a', 3),
  ),
);

// ——— the bed and who lies on it
const sheet = '#7cc0a8';
const skin = '#ffd2a6';
const bed = drawn(
  760,
  230,
  g(
    -140,
    -310,
    oval(520, 520, 370, 20, C.shade, 'opacity=".24"') +
      [200, 250, 780, 830].map((x, i) => line(`M${x} 440L${x + (i % 2 ? -34 : 34)} 520`, '#8f5f45', 15)).join('') +
      rect(150, 404, 740, 48, dark(sheet, 0.2), 20) +
      rect(150, 396, 740, 44, sheet, 20) +
      rect(176, 402, 690, 7, light(sheet, 0.5), 3.5) +
      oval(874, 386, 15, 17, skin) +
      oval(886, 372, 12, 15, dark(skin, 0.08)) +
      path('M306 402C300 346 338 312 396 314C470 318 520 342 580 346C620 348 660 372 664 402Z', skin) +
      path('M306 402C304 388 306 376 310 366C330 386 420 394 664 394V402Z', dark(skin, 0.1)) +
      line('M404 336Q486 346 566 366', dark(skin, 0.14), 4) +
      path('M560 402C556 362 588 334 640 332C706 330 760 352 864 358Q884 380 870 402Z', '#fffaf0') +
      path('M560 402C559 390 560 382 564 374C640 392 760 390 876 386Q876 396 870 402Z', '#eadbc6') +
      path('M560 402C556 362 588 334 640 332L646 342C600 346 572 366 574 402Z', '#a8dccb') +
      rect(200, 378, 196, 28, '#ffffff', 14) +
      line('M344 366C312 402 250 400 222 388', skin, 29),
  ),
);
const moods = { nor: 'smile', good: 'happy', bad: 'angry', hurt: 'sad' } as const;
const heads = Object.fromEntries(
  (['role', 'role2'] as const).flatMap((who) =>
    Object.entries(moods).map(([mood, face]) => {
      const p = parts(cast[who]!, face);
      return [`${who}${mood}`, drawn(150, 150, g(76, 136, p.head + p.face + p.hair + p.hat, -8, 0.96))];
    }),
  ),
);

/** Large, warm, and each has something to tell: a dragon, a jade ring, a flower. */
const hand = (tone: string, sleeve: string, mark: string): Drawing =>
  drawn(
    84,
    130,
    g(
      42,
      90,
      line('M0-80L0-26', sleeve, 38) +
        line('M0-50L0-22', dark(tone, 0.16), 36) +
        line('M0-50L0-22', tone, 32) +
        oval(0, -4, 25, 19, tone) +
        [-15, -5, 5, 15].map((x, i) => line(`M${x} 2L${x * 1.25} ${16 - Math.abs(i - 1.5) * 3}`, tone, 10)).join('') +
        line('M-10 8v7M0 9v8M10 8v7', dark(tone, 0.2), 2) +
        mark,
    ),
  );
const hands = {
  hand1: hand('#f0b384', '#33304a', line('M-9-44Q8-42 2-33T8-21Q-2-14-8-22', '#4a6a9a', 3.6)),
  hand2: hand('#ffd9b8', '#7a3a6a', rect(-13, -30, 26, 7, '#6fc49a', 3)),
  hand3: hand(
    '#ffdcc0',
    '#ffe066',
    [0, 72, 144, 216, 288].map((turn) => g(0, -34, oval(0, -6, 4, 6, '#ff9fb4'), turn)).join('') + oval(0, -34, 3, 3, C.sun),
  ),
};

// ——— cupping
const jar = drawn(
  56,
  62,
  oval(28, 54, 24, 6, C.shade, 'opacity=".25"') +
    path('M8 52Q2 22 14 12Q28 2 42 12Q54 22 48 52Q28 60 8 52Z', '#bfe6f2', 'opacity=".8"') +
    path('M14 46Q9 24 19 15Q15 30 20 48Z', '#fff', 'opacity=".8"') +
    rect(22, 1, 12, 9, '#c8703a', 4),
);
const ringMark = (color: string, opacity: number): Drawing =>
  drawn(54, 30, oval(27, 15, 25, 13, color, `opacity="${opacity}"`) + oval(27, 15, 17, 8, dark(color, 0.16), `opacity="${opacity}"`));

export default {
  room,
  lantern,
  bed,
  ...heads,
  ...hands,
  jar,
  skin1: ringMark('#ff9a8a', 0.4),
  skin2: ringMark('#f07a6a', 0.7),
  skin3: ringMark('#7a3a5a', 0.75),
} satisfies Record<string, Drawing>;
