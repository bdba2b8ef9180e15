/*
 * Plays the shop in a headless game: first the manager's prices, stock and payments, later the
 * dialog with taps and a drag. Tests that buy without opening the dialog call `getShopItems`
 * first, because `checkOut` doesn't draw the shelves itself and finds a stock of 0 until they are
 * drawn. Several expected numbers rest on the content table, such as the 20 eggs that a day's
 * shelf holds.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { DAY } from '@/zvframework/tools/time';
import { mornings } from '../../../test/sameMorning';
import type { SupermarketShopRow } from './rows';
import { SuperMarketGoodsType } from './SuperMarketGoodsType';

const [EGG, SCALLION, GIFT_BAG] = [1002, 1004, 25];

let play: Play;
const begin = mornings({ slot: 1, day: 3, hour: 9, gold: 100 });
beforeEach(async () => {
  play = await begin();
});
const offers = (): Record<number, SupermarketShopRow> => play.table('supermarket_shop_db');
const checkOut = (shopId: number, amount: number, price: number): boolean => play.game.mgrSuperMarket.checkOut(shopId, amount, price);
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);

it('prices, bargains and stock are drawn once a day, and stay the same when the player comes back', () => {
  const { mgrSuperMarket, mgrGameTimer } = play.game;
  const prices = (): string => JSON.stringify(mgrSuperMarket.getShopItems());
  const before = prices();
  for (const { discountShops } of Object.values(mgrSuperMarket.getShopItems())) expect(discountShops).toHaveLength(2);
  mgrSuperMarket.consumeShopItem(EGG, 3);
  const left = mgrSuperMarket.getShopItemRestNum(EGG);
  // An hour after nine is still the same day, so nothing may be redrawn. Reading the record again
  // proves that `consumeShopItem` saved the smaller stock.
  mgrGameTimer.trySkipTime(3600);
  mgrSuperMarket.loadRecord();
  mgrSuperMarket.getShopItems();
  expect(mgrSuperMarket.getShopItemRestNum(EGG)).toBe(left);

  // From ten o'clock on day 3 to a third of day 4 is less than 24 hours, so the new draw must come
  // from the change of day, not from the time that has passed. The 3 eggs taken are back; should
  // eggs move to or from the bargains, this needs equal limits for both.
  mgrGameTimer.setDayAndTime(4, DAY / 3);
  expect(prices()).not.toBe(before);
  expect(mgrSuperMarket.getShopItemRestNum(EGG)).toBe(left + 3);
});

it('ordinary prices change by a tenth, and bargains fall by a third at most', () => {
  const { mgrSuperMarket } = play.game;
  for (let day = 0; day < 50; day++) {
    // Draws again at once, without waiting for the next day, so that 50 draws are checked.
    mgrSuperMarket.loadShopData();
    for (const { id, basePrice } of Object.values(offers())) {
      const today = mgrSuperMarket.getShopItemPrice(id) / basePrice;
      // A bargain carries the day's change as well: a price that fell to 0.9 and a ratio of 7
      // tenths give 0.63, just above the lower bound. An offer missing from the shelves would have
      // the price 0 and fail too.
      const [least, most] = mgrSuperMarket.isDiscount(id) ? [0.62, 0.9] : [0.89, 1.11];
      expect(today, `offer ${id}`).toBeGreaterThan(least);
      expect(today, `offer ${id}`).toBeLessThan(most);
    }
  }
});

// Each row holds the amount, the price and the player's gold. 21 is one more than the stock of 20,
// and 14 eggs at 1 cost a little more than 13.9. The last two are refused before stock or money is
// looked at.
it.each([
  ['more than is on the shelf', 21, 1, 100],
  ['more than the player can pay for', 14, 1, 13.9],
  ['half an egg', 0.5, 1, 100],
  ['a negative amount', -3, 1, 100],
])("the shop doesn't sell %s", (_, amount, price, gold) => {
  const { mgrSuperMarket } = play.game;
  mgrSuperMarket.getShopItems();
  play.gold = gold;
  const state = () => ({ gold: play.gold, eggs: held(EGG), onShelf: mgrSuperMarket.getShopItemRestNum(EGG) });
  const before = state();
  expect(checkOut(EGG, amount, price)).toBe(false);
  expect(state()).toEqual(before);
});

it('a pack gives all its goods, each with its share of the price and its own shelf life', () => {
  const { mgrBag, mgrSuperMarket } = play.game;
  mgrSuperMarket.getShopItems();
  const price = mgrSuperMarket.getShopItemPrice(GIFT_BAG);
  expect(checkOut(GIFT_BAG, 2, price)).toBe(true);
  expect(play.gold).toBeCloseTo(100 - 2 * price);
  const { itemIds } = offers()[GIFT_BAG]!;
  const stacks = itemIds.map(([itemId]) => mgrBag.getItems(itemId)[0]!);
  expect(stacks.map(({ amount }) => amount)).toEqual([4, 2, 2, 4]);
  // An item with 2 in a pack is noted at half of its share, and two packs give 4 of it, which is
  // twice the share again. Over all items of the pack this adds up to the price of two packs.
  expect(stacks.reduce((sum, { amount, param }) => sum + amount * param!.price!, 0)).toBeCloseTo(2 * price);
  expect(new Set(stacks.map(({ param }) => param!.quatilyGuaranteeDuration)).size).toBeGreaterThan(2);
});

it("an offer with a limit can't be bought more often, however much is on the shelf", () => {
  const { mgrSuperMarket } = play.game;
  mgrSuperMarket.getShopItems();
  // The limit is set in the loaded table, where `getMostToBuy` reads it. Asking for 3 is refused
  // as a whole, not cut down to 2, and doesn't count, so two single purchases still succeed.
  play.changeRow('supermarket_shop_db', SCALLION, { foreverLimit: 2 });
  expect(checkOut(SCALLION, 3, 1)).toBe(false);
  expect({ first: checkOut(SCALLION, 1, 1), second: checkOut(SCALLION, 1, 1), third: checkOut(SCALLION, 1, 1) }).toEqual({
    first: true,
    second: true,
    third: false,
  });
});

it('the player empties a shelf with taps, is told when nothing is left, and turns to the other goods', async () => {
  const { mgrSuperMarket } = play.game;
  mgrSuperMarket.getShopItems();
  // Eggs may have been drawn as a bargain today, and then they stand under the last tab instead of
  // the kitchen's.
  const tab = mgrSuperMarket.isDiscount(EGG) ? '今日特价' : '厨房';
  await play.open('vSuperMarketDialog');
  await play.tap(`vSuperMarketDialog/${tab}`);
  await play.tap('vSuperMarketDialog/鸡蛋');
  await play.step(0.5);
  await play.drag('vSupermarketSelectAmountDialog/picker', { x: 300, y: 0 }, 0.3);
  await play.tap('vSupermarketSelectAmountDialog/买下');
  await play.step(1);
  expect([held(EGG), mgrSuperMarket.getShopItemRestNum(EGG)]).toEqual([20, 0]);
  await play.tap('vSuperMarketDialog/鸡蛋');
  expect(play.tips.at(-1)).toBe('该商品今天已经售罄了，明天再来吧');

  await play.tap('vSuperMarketDialog/厨房');
  // The texts of the first page are kept, so that a new one proves that the shelf has really moved
  // on.
  const seen = new Set(play.texts());
  await play.tap('vSuperMarketDialog/buttonNext');
  expect([play.shows('vSuperMarketDialog/buttonNext'), play.shows('vSuperMarketDialog/buttonPrev')]).toEqual([false, true]);
  expect(play.texts().some((text) => !seen.has(text))).toBe(true);
});

it('a player with exactly the price can pay', () => {
  play.game.mgrSuperMarket.getShopItems();
  // As floating point numbers, 3 * 1.1 is slightly more than 3.3, so a plain comparison would
  // refuse this player.
  play.gold = 3.3;
  expect([checkOut(EGG, 3, 1.1), play.gold]).toEqual([true, 0]);
});

it('a wanted item at the front of the shelf stays there after it was bought', async () => {
  const onSale = play.game.mgrSuperMarket.getShopItems()[SuperMarketGoodsType.daily]!.normalShops;
  // An offer with a condition or a menu could be hidden by the dialog, so those are passed over.
  // Starting from the end makes it unlikely that the offer stands in front by its order alone.
  const { shopId } = onSale.findLast(({ shopId: id }) => !offers()[id]!.Condition && !offers()[id]!.menuId)!;
  const [wanted] = offers()[shopId]!.itemIds[0]!;
  // Must be replaced before the dialog opens, because the dialog notes the wanted items when it is
  // created. Once the item is in the bag it is no longer sought, so it can keep its place only
  // through that note.
  play.game.mgrPlot.getSoughtItems = () => (held(wanted) ? [] : [wanted]);
  await play.open('vSuperMarketDialog');
  const shelf = () => (play.view('vSuperMarketDialog').nodeListFood.getDatas() as { shopId: number }[]).map(({ shopId }) => shopId);
  await play.tap('vSuperMarketDialog/厨房');
  const before = shelf();
  expect(before[0]).toBe(shopId);
  await play.tap(`vSuperMarketDialog/${play.table('item_template_db')[wanted]!.name}`);
  await play.step(0.5);
  await play.tap('vSupermarketSelectAmountDialog/买下');
  await play.step(1);
  expect(held(wanted)).toBeGreaterThan(0);
  expect(shelf()).toEqual(before);
});
