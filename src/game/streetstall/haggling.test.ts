import { expect, it } from 'vitest';
import goods from '#content/tables/onlineShop/stall_item_db';
import customers from '#content/tables/streetstall/stall_customer_db';
import titles from '#content/tables/streetstall/stall_title_level_db';
import { WHOLESALE } from '@/game/onlineShop/prices';
import type { StallItemRow } from '@/game/onlineShop/rows';
import { LAST_ROUND, raiseChance, raiseOf, stayChance, type Talk } from './haggling';
import type { StallCustomerRow, StallTitleLevelRow } from './rows';

const EACH = 12;
/** Returns the average profit of a talk in 元, if the vendor asks for more as long as `asks` returns true. */
function worth(talk: Talk, asks: (talk: Talk) => boolean): number {
  const profit = talk.price - talk.cost;
  if (!asks(talk)) return profit;
  const more = talk.round < LAST_ROUND ? Math.max(0, Math.min(1, raiseChance(talk))) : 0;
  const raised = more > 0 ? worth({ ...talk, price: talk.price + raiseOf(talk), round: talk.round + 1 }, asks) : 0;
  return more * raised + (1 - more) * Math.min(1, stayChance(talk)) * profit;
}

/** A customer whose habits the vendor doesn't know, so that only the cost on the cardboard helps. */
const stranger = { raisePricesInfo: [], detainmentInfo: [] } as unknown as StallCustomerRow;
const isWorthIt = (talk: Talk): boolean => {
  const more = Math.min(1, raiseChance(talk));
  return talk.round < LAST_ROUND && more * raiseOf(talk) > (1 - more) * (1 - Math.min(1, stayChance(talk))) * (talk.price - talk.cost);
};

it.each([titles.rows.at(0), titles.rows.at(-1)] as StallTitleLevelRow[])(
  '$name: asking by cost pays, knowing the customer pays more, and always asking costs',
  (title) => {
    const sum = { takes: 0, reads: 0, knows: 0, asksAlways: 0 };
    for (const who of customers.rows as StallCustomerRow[])
      for (const { id: itemId, minPrice, maxPrice } of goods.rows as StallItemRow[])
        for (let i = 0; i < EACH; i++) {
          const usual = (minPrice + maxPrice) / 2;
          const price = minPrice + ((maxPrice - minPrice) * i) / (EACH - 1);
          const cost = Math.ceil(usual * (WHOLESALE[0] + ((WHOLESALE[1] - WHOLESALE[0]) * ((i * 5) % EACH)) / EACH));
          const talk: Talk = { title, who, itemId, cost, firstPrice: price, price, round: 1, bNew: false };
          // Expensive goods count as much as cheap ones.
          sum.takes += worth(talk, () => false) / usual;
          sum.reads += worth(talk, (now) => isWorthIt({ ...now, who: stranger })) / usual;
          sum.knows += worth(talk, isWorthIt) / usual;
          sum.asksAlways += worth(talk, () => true) / usual;
        }
    expect(sum.reads / sum.takes).toBeGreaterThan(1.2);
    expect(sum.knows / sum.reads).toBeGreaterThan(1.01);
    expect(sum.knows / sum.takes).toBeLessThan(1.6);
    expect(sum.asksAlways / sum.takes).toBeLessThan(1);
  },
);
