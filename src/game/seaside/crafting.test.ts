import { expect, it } from 'vitest';
import { ratiosOf } from './crafting';

it.each([
  [
    [1, 1, 1],
    ['33.3', '33.3', '33.3'],
  ],
  [
    [0, 90, 10],
    ['0.0', '90.0', '10.0'],
  ],
] as const)('odds of %j are shown as %j', (odds, shown) => {
  expect(ratiosOf(odds).map((part) => part.toFixed(1))).toEqual(shown);
});
