import { expect, it } from 'vitest';
import { learnedBy } from './hands';
import { levelAt, trades, usualPay } from './trades';

/** The best-paid job of a day may pay at most this many times as much as the third-best. Otherwise no other job would be worth doing. */
const MOST = 2.5;

// That each job pays what `docs/economy.md` says is checked in the tests of that job.
it("on no day does one job pay so well that the others aren't worth doing", () => {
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
