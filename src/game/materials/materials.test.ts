import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const GOLD = 2;
const CEMENT = 1;
const CEMENT_BAG = 104003308;

let play: Play;
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const row = () => play.table('building_materials_shop_db')[CEMENT]!;
const begin = mornings({ slot: 1, day: 20, hour: 9, gold: 600 });
beforeEach(async () => {
  play = await begin();
});

it.each([
  [0, 15, 15],
  [-10, 15, 14],
  [7, 15, 17],
])('a change of %i percent on a price of %i gives whole 元', (percent, price, paid) => {
  const { mgrBuildingMaterialsShop: shop } = play.game;
  play.changeRow('building_materials_shop_db', CEMENT, { rollingPrices: [percent, percent], retailPrice: [GOLD, price] });
  shop.tryRefreshShopItem();
  expect(shop.calcItemPrice(CEMENT, true)).toBe(paid);
});

it('sells by the piece and by the cartload, with a limit for each day', async () => {
  const { mgrBuildingMaterialsShop: shop, mgrGameTimer } = play.game;
  play.changeRow('building_materials_shop_db', CEMENT, { rollingPrices: [0, 0], limitAmount: 15 });
  await play.open('vBuildingMaterialsShopDialog');
  const { retailPrice, tradePrice } = row();
  await play.tap('零买');
  await play.step(0.5);
  await play.tap('vBuildingMaterialsShopRetailCountDialog/+');
  await play.tap('搬走');
  await play.tap('收下');
  expect([held(CEMENT_BAG), play.gold]).toEqual([2, 600 - 2 * retailPrice[1]]);
  await play.step(0.5);
  await play.tap('批发');
  await play.step(0.5);
  await play.tap('装车');
  await play.tap('收下');
  const left = 600 - 2 * retailPrice[1] - 10 * tradePrice[1];
  expect([held(CEMENT_BAG), play.gold]).toEqual([12, left]);
  await play.step(0.5);
  await play.tap('批发');
  expect(play.tips.at(-1)).toBe('商品数量不足，明天再来吧');
  expect({
    four: shop.canBuyShopItme(CEMENT, 4, true),
    three: shop.canBuyShopItme(CEMENT, 3, true),
    minusThree: shop.canBuyShopItme(CEMENT, -3, true),
  }).toEqual({ four: false, three: true, minusThree: false });

  shop.loadRecord();
  expect(shop.getShopItemBuyAmount(CEMENT)).toBe(12);
  mgrGameTimer.setDayAndTime(21, 9 * 3600);
  await play.step(2);
  expect(shop.getShopItemBuyAmount(CEMENT)).toBe(0);
});
