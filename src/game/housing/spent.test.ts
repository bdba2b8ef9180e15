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
