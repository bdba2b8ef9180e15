/*
 * Checks how a day's money is rounded and told. Some cases pass finished parts straight to
 * tellMoney, while others start from a flow and run through sortDay, where the parts are fitted to
 * the change of the purse.
 */
import { expect, it } from 'vitest';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { addUp, sortDay, tellMoney } from './dayMoney';
import { noFlow } from './houseRecord';

it('the total of several days is the sum of their rounded amounts', () => {
  const days = [458.7, 41.6, 829.8, 1910.6, 3650.7, 21.7].map((spent) => ({
    rent: 0,
    earned: 20.4,
    spent,
    lost: 0,
    family: 0,
    saved: 0,
    returned: 0,
    stake: 0,
  }));
  expect(days.slice(0, 2).map((day) => tellMoney(day))).toEqual(['挣了20块，花了459块', '挣了20块，花了42块']);
  // Spending adds up as 459 + 42 + 830 + 1,911 + 3,651 + 22 = 6,915, while the raw amounts would
  // give 6,913. Likewise 6 × 20 is 120, not 122.
  expect(tellMoney(addUp(days))).toBe('挣了120块，花了6,915块');
});

it("the evening text names the family's money as its bill does, even after a supper for 11.2 元", () => {
  const [WOKE, SUPPER, FAMILY] = [60_154, 11.2, 59];
  const before = { ...noFlow(), expend: SUPPER };
  const after = { ...before, income: FAMILY, family: FAMILY };
  // The purse falls from 60,154 to 60,142.8 and is read as 60,142, so 12 must be told although
  // 11.2 rounds to 11. In the second text the supper again takes the missing 1, because it is the
  // only part that wasn't whole, and the family keeps its 59.
  expect([tellMoney(sortDay(before, WOKE - SUPPER, true)), tellMoney(sortDay(after, WOKE - SUPPER + FAMILY, true))]).toEqual([
    '花了12块',
    '花了12块，家里添了59块',
  ]);
});

it.each([
  { spent: 77, says: '挣了34块，花了77块，其中带队搬砖亏了65块' },
  { spent: 65, says: '挣了34块，带队搬砖亏了65块' },
])('money lost with the crew is named, also beside other spending', ({ spent, says }) => {
  // If the loss equals all spending, as with 65, it stands alone. With 77 the total comes first
  // and the loss is named as a part of it.
  expect(tellMoney({ rent: 0, earned: 34, spent, lost: 65, family: 0, saved: 0, returned: 0, stake: 0 })).toBe(says);
});

it.each([
  { day: { earned: 34 }, says: '挣了34块' },
  { day: { spent: 18 }, says: '花了18块' },
  { day: { rent: 60, family: 33 }, says: '早上老屋的房客交租60块，家里添了33块' },
  { day: { returned: 83 }, says: '退回83块' },
  { day: { saved: 500 }, says: '存了500块' },
  { day: { saved: -24_000, spent: 10 }, says: '取了24,000块存款，花了10块' },
  { day: {}, says: '' },
])('the evening text leaves out parts that are 0: “$says”', ({ day, says }) => {
  // The case is spread last, so it replaces just the zeros it names.
  expect(tellMoney({ rent: 0, earned: 0, spent: 0, lost: 0, family: 0, saved: 0, returned: 0, stake: 0, ...day })).toBe(says);
});

it.each([
  { put: 600, back: 600, says: '' },
  { put: 600, back: 580, says: '花了20块' },
  { put: 600, back: 3600, says: '收回本钱3,000块' },
])('of $put 元 put into a trade and $back 元 taken out on the same day only the difference is told', ({ put, back, says }) => {
  // For 600 put in and 3,600 taken out, 600 cancels on both sides: nothing is spent and 3,000 is
  // left as stake. With 580 back, 580 cancels and 20 stays spent.
  const flow = { ...noFlow(), expend: put, staked: put, income: back, from: { [ITEM_REASON_DB_ID.investmentReturned]: back } };
  expect(tellMoney(sortDay(flow, 5000 + back - put, true))).toBe(says);
});
