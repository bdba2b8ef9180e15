/*
 * Places hidden things around a player at the origin and checks which phase `detect` derives from
 * distance and walking direction together.
 */
import { expect, it } from 'vitest';
import { detect } from './detection';

const R = 600;
const right = { x: 1, y: 0 };

// Walking past at 100 gives (1 − 100/600) × (1 − 90/180) ≈ 0.42, hence phase2. In the
// left-and-down row the raw angles differ by about 349°, which must count as 11°.
it.each([
  { who: 'walks straight at it, near by', at: { x: 100, y: 0 }, going: right, feels: 'phase3' },
  { who: 'walks past it', at: { x: 0, y: 100 }, going: right, feels: 'phase2' },
  { who: 'walks straight at it, from afar', at: { x: 500, y: 0 }, going: right, feels: 'phase1' },
  { who: 'walks straight away', at: { x: -100, y: 0 }, going: right, feels: 'none' },
  { who: 'walks left and down, and it lies left and up', at: { x: -100, y: 10 }, going: { x: -1, y: -0.1 }, feels: 'phase3' },
  { who: 'stands on it', at: { x: 0, y: 0 }, going: { x: -1, y: 0 }, feels: 'phase3' },
  { who: 'is too far away', at: { x: 601, y: 0 }, going: right, feels: 'none' },
  { who: 'has not moved yet', at: { x: 10, y: 0 }, going: null, feels: 'none' },
])('a player who $who feels $feels', ({ at, going, feels }) => {
  expect(detect({ x: 0, y: 0 }, going, [at], R)).toBe(feels);
});

// The nearer thing lies directly behind, so its 180° bring the strength to 0, and the one ahead
// doesn't make up for it.
it('a detector feels the nearest of several things', () => {
  const behind = { x: -100, y: 0 };
  expect(detect({ x: 0, y: 0 }, right, [{ x: 200, y: 0 }, behind], R)).toBe('none');
});
