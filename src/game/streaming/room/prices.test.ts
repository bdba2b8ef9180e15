/*
 * Checks the sums, the shortened texts and the app's list against fixed tables.
 */
import { expect, it } from 'vitest';
import { entriesOf } from '../entries';
import { billOf, priceText, shortName } from './prices';

// 10 percent of 1005 is 100.5, rounded to 101, which leaves 904. In the last row 4 - 0 - 10 falls
// below zero, so 0 is paid.
it.each([
  [1005, 90, 0, 101, 904],
  [1005, 80, 10, 201, 794],
  [4, 100, 10, 0, 0],
])('on a price of %i, a fan who pays %i percent and has a coupon of %i saves %i and pays %i', (total, percent, coupon, fans, pay) => {
  expect(billOf(total, percent, coupon)).toEqual({ fans, pay });
});

it('long names are cut, and large prices shortened', () => {
  expect(['12345678', '123456789'].map(shortName)).toEqual(['12345678', '12345678...']);
  expect([9999, 10_000, 12_345].map(priceText)).toEqual(['9999', '1.0万', '1.2万']);
});

// Fewer than four anchors are filled up to four entries.
it.each([
  [[1, 2], false, [1, 2, -3, -2]],
  [[1, 2, 3], false, [1, 2, 3, -2]],
  [[1, 2, 3], true, [1, 2, 3, 999]],
  [[1, 2, 3, 4, 5], false, [1, 2, 3, 4, 5]],
])('the app lists %j (own stream: %s) as %j', (anchors, bMine, entries) => {
  expect(entriesOf(anchors, bMine)).toEqual(entries);
});
