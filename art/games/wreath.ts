import { g, oval, path } from '../gen/svg';
import { type Drawing, drawn } from '../picture';

const petals = (size: number, color: string, heart: string): string =>
  [0, 72, 144, 216, 288].map((a) => oval(0, -size * 0.9, size * 0.72, size * 0.86, color, `transform="rotate(${a})"`)).join('') +
  oval(0, 0, size * 0.55, size * 0.55, heart);
const leaf = path('M0 0C4-10 14-12 20-8C16 0 8 4 0 0Z', '#6fbf4f');

/** Places of the flowers on a girlfriend's head. */
const round = [
  [8, 50],
  [24, 28],
  [46, 14],
  [70, 10],
  [94, 16],
  [114, 32],
  [126, 54],
] as const;

export default {
  garland: drawn(
    134,
    66,
    round.map(([x, y], i) => g(x, y, leaf, 50 * i - 160)).join('') +
      round.map(([x, y], i) => g(x, y, petals(i % 2 ? 8 : 9.5, i % 2 ? '#fffaf4' : '#ff9fb4', '#ffe066'))).join(''),
    [15, 9, 10, 8],
  ),
  sakura: drawn(44, 40, g(16, 24, leaf, 150) + g(17, 19, petals(10, '#ffc0d4', '#e8728a')) + g(33, 28, petals(6, '#ffd9e4', '#e8728a'))),
} satisfies Record<string, Drawing>;
