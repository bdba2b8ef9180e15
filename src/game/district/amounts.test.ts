/*
 * Checks the short texts at the borders of their units. 999,999 is divided twice, to 0.999999, and
 * rounds to 1M.
 */
import { expect, it } from 'vitest';
import { perPiece, shortAmount } from './amounts';

it.each([
  [0, '0'],
  [999, '999'],
  [1000, '1K'],
  [1260, '1.3K'],
  [999_999, '1M'],
  [1_234_567, '1.2M'],
])('%i is shortened to %s', (amount, text) => {
  expect(shortAmount(amount)).toBe(text);
});
// The limits themselves belong to the smaller unit: 60 is still minutes and 1440 still hours.
it.each([
  [60, '60.0分/个'],
  [90, '1.5时/个'],
  [1440, '24.0时/个'],
  [2880, '2.0天/个'],
])('one sale in %i minutes is written %s', (minutes, text) => {
  expect(perPiece(minutes)).toBe(text);
});
