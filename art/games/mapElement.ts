import { g, oval, path } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

// Holes in the ground, for all features in which the player digs.
const stones: readonly (readonly [number, number])[] = [
  [-54, -4],
  [-40, 16],
  [44, 14],
  [56, -8],
  [10, 22],
];
/** Draws a hole in one of three sizes. */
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
/** The light over a thing that was dug up. White, because the game gives it the colour that suits the thing. */
const beam = drawn(
  150,
  190,
  `<linearGradient id="b" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#fff" stop-opacity=".85"/></linearGradient>` +
    path('M45 190L0 0H150L105 190Z', 'url(#b)') +
    path('M60 190L40 0H110L90 190Z', 'url(#b)'),
);
export default { bury1: pit(1), bury2: pit(2), bury3: pit(3), beam } satisfies Record<string, Drawing>;
