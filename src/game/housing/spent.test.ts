import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('what the evening counts as spent is all that has left the purse: bed, food and goods, and of a stake only what is lost', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 9, gold: 3000 });
  const { mgrHotel, mgrTakeaway, mgrBuildingMaterialsShop, mgrContracter, mgrBag, mgrHouseBuy } = play.game;
  const paid = (pay: () => unknown): number => {
    const before = play.gold;
    pay();
    return before - play.gold;
  };
  const [dish] = Object.keys(play.table('meituan_shop_menu_db')).map(Number);
  const CEMENT = 104_003_308;
  const sums = [paid(() => mgrHotel.book(1)), paid(() => mgrTakeaway.buy([dish!])), paid(() => mgrBuildingMaterialsShop.buyLot([[CEMENT, 3]]))];
  expect(sums.every((sum) => sum > 0)).toBe(true);
  const [STAKE, BACK] = [200, 150];
  mgrBag.addItemAmount(2, -STAKE, '');
  mgrContracter.bringIn(BACK, STAKE, false);
  const spent = sums.reduce((sum, one) => sum + one, STAKE - BACK);
  expect([mgrHouseBuy.moneyOf(20).spent, 3000 - play.gold]).toEqual([Math.round(spent), spent]);
});

it('what is carried to the bank and back is neither spent nor earned, and the evening adds up to the purse', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 9, gold: 3000 });
  const { mgrBank, mgrBag, mgrHouseBuy } = play.game;
  // He woke with it.
  mgrHouseBuy.addDailyIncome(-3000);
  mgrBank.openAccount();
  mgrBank.deposit(2500);
  mgrBag.addItemAmount(2, 40, '');
  mgrBag.addItemAmount(2, -15, '');
  const evening = () => mgrHouseBuy.tellToday();
  expect(evening()).toBe('挣了40块，花了15块，存了2,500块');
  mgrBank.withdraw(2400);
  expect(evening()).toBe('挣了40块，花了15块，存了100块');
  mgrBank.withdraw(100);
  expect([evening(), mgrHouseBuy.sourcesOf([20])]).toEqual(['挣了40块，花了15块', [expect.objectContaining({ sum: 40 })]]);
});
