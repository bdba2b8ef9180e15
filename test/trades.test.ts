import { expect, it } from 'vitest';
import { learnedBy } from './hands';
import { levelAt, trades, usualPay } from './trades';

/** The best work of a day may pay this many times as much as the third, or all others would be in vain. */
const MOST = 2.5;

// Each trade has a test of its own that it pays what `docs/economy.md` says.
it('on no day of a life does one trade make the others pointless', () => {
  const pointless: string[] = [];
  for (let day = 5; day <= 140; day++) {
    const pays = trades
      .filter(({ fromDay }) => fromDay <= day)
      .map((trade) => ({ name: trade.name, pay: usualPay(trade, levelAt(learnedBy(day, trade.fromDay))) }))
      .sort((a, b) => b.pay - a.pay);
    const [best, , third] = pays;
    if (best!.pay > MOST * third!.pay) pointless.push(`day ${day}: ${best!.name} ${Math.round(best!.pay)}, ${third!.name} ${Math.round(third!.pay)}`);
  }
  expect(pointless).toEqual([]);
});
