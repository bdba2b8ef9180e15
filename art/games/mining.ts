import { g, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

const stones: readonly (readonly [number, number])[] = [
  [-54, -4],
  [-40, 16],
  [44, 14],
  [56, -8],
  [10, 22],
];
/** A hole in three sizes. */
const pit = (stage: 1 | 2 | 3): Drawing =>
  drawn(
    140,
    64,
    g(
      70,
      34,
      oval(4, 4, 66, 22, C.shade, 'opacity=".18"') +
        path('M-64 6Q-58-18-30-20Q-8-32 16-22Q50-24 62 4Q40 24 0 24T-64 6Z', '#b0805a') +
        oval(0, 0, 22 + stage * 8, 6 + stage * 4, '#6b4a4a') +
        oval(0, 3, 16 + stage * 8, 3 + stage * 3, '#4a3346') +
        stones.map(([x, y], i) => oval(x, y, 7 + (i % 2) * 3, 5 + (i % 2) * 2, i % 2 ? '#c99a70' : '#9a6c4c')).join(''),
    ),
  );
/** White, to take the colour of the best ore. */
const beam = drawn(
  150,
  190,
  `<linearGradient id="b" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#fff" stop-opacity=".85"/></linearGradient>` +
    path('M45 190L0 0H150L105 190Z', 'url(#b)') +
    path('M60 190L40 0H110L90 190Z', 'url(#b)'),
);
/** He lives here. */
const mole = drawn(
  150,
  120,
  g(
    74,
    72,
    path('M-30 34C-40-10-24-42 2-42C30-42 44-10 34 34Q2 46-30 34Z', '#6b5a80') +
      path('M-14 36C-20 8-10-8 4-8C18-8 26 10 20 36Z', '#cbb6d8') +
      line('M-30 6Q-56-4-60-24', '#6b5a80', 12) +
      line('M34 6Q58-6 62-26', '#6b5a80', 12) +
      [-62, 64].map((x) => oval(x, -31, 11, 9, '#ffb9c0')).join('') +
      [-10, 16].map((x) => oval(x, -20, 12, 13, '#33304a') + oval(x, -20, 10, 11, '#fff') + oval(x + 1, -19, 4.5, 5.5, '#2f2a3d')).join('') +
      oval(3, -4, 10, 7, '#ff8fa0') +
      oval(4, 10, 5, 6, '#8e2f2f') +
      path('M-30-34Q-28-62 2-62T34-34Z', '#ffc53a') +
      path('M-36-34H40V-29H-36Z', '#dd9322') +
      oval(2, -46, 8, 8, '#fff6c8') +
      [-14, 18].map((x) => rect(x - 10, 27, 20, 9, '#ff9fb4', 4)).join(''),
  ),
);
export default { pit1: pit(1), pit2: pit(2), pit3: pit(3), beam, mole } satisfies Record<string, Drawing>;
