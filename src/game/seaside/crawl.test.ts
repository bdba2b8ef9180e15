import { expect, it } from 'vitest';
import { turnTo } from './crawl';

it.each([
  ['normal', [-1, 0], 0, 90],
  ['normal', [-1, 0], -200, -270],
  ['horizontal', [-1, 0], 0, 0],
  ['horizontal', [-1, 1], 0, -45],
  ['flip', [1, 1], 30, 0],
] as const)('a %s creature that goes to %j turns from %i to %i degrees', (type, [x, y], now, then) => {
  expect(turnTo(type, { x, y }, now)).toBeCloseTo(then);
});
