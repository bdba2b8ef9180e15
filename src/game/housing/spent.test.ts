import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('the evening counts as spent what has left the purse for bed, food and goods, and only the lost part of a stake', async () => {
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

it('money carried to the bank and back is neither spent nor earned', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 9, gold: 3000 });
  const { mgrBank, mgrBag, mgrHouseBuy } = play.game;
  // The first 3000 元 were there in the morning, so they aren't income.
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
