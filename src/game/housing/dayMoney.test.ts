import { expect, it } from 'vitest';
import { addUp, tellMoney } from './dayMoney';

it('several days together are as much as the sums that stand beside the days', () => {
  const days = [458.7, 41.6, 829.8, 1910.6, 3650.7, 21.7].map((spent) => ({ rent: 0, earned: 20.4, spent, lost: 0, family: 0 }));
  expect(days.slice(0, 2).map((day) => tellMoney(day))).toEqual(['挣了20块，花了459块', '挣了20块，花了42块']);
  expect(tellMoney(addUp(days))).toBe('挣了120块，花了6,915块');
});
