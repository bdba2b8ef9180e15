import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { SupermarketShopRow } from './rows';

const GOLD = 2;
const [EGG, SCALLION, GIFT_BAG] = [1002, 1004, 25];
const DAY = 86_400;

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 3, hour: 9, gold: 100 });
});
const offers = (): Record<number, SupermarketShopRow> => play.game.mgrGameRole.allCfg!.supermarket_shop_db as Record<number, SupermarketShopRow>;
const checkOut = (shopId: number, amount: number, price: number): boolean => play.game.mgrSuperMarket.checkOut(shopId, amount, price);
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);

it('draws prices, bargains and stock once a day, also for who comes back after a while', () => {
  const { mgrSuperMarket, mgrGameTimer } = play.game;
  const prices = (): string => JSON.stringify(mgrSuperMarket.getShopItems());
  const before = prices();
  for (const { discountShops } of Object.values(mgrSuperMarket.getShopItems())) expect(discountShops).toHaveLength(2);
  mgrSuperMarket.consumeShopItem(EGG, 3);
  const left = mgrSuperMarket.getShopItemRestNum(EGG);
  mgrGameTimer.trySkipTime(3600);
  mgrSuperMarket.loadRecord();
  mgrSuperMarket.getShopItems();
  expect(mgrSuperMarket.getShopItemRestNum(EGG)).toBe(left);

  mgrGameTimer.setDayAndTime(4, DAY / 3);
  expect(prices()).not.toBe(before);
  expect(mgrSuperMarket.getShopItemRestNum(EGG)).toBe(left + 3);
});

it('lets prices breathe by a twelfth, and bargains fall by a third at most', () => {
  const { mgrSuperMarket } = play.game;
  for (let day = 0; day < 50; day++) {
    mgrSuperMarket.loadShopData();
    for (const { id, basePrice } of Object.values(offers())) {
      const today = mgrSuperMarket.getShopItemPrice(id) / basePrice;
      const [least, most] = mgrSuperMarket.isDiscount(id) ? [0.62, 0.9] : [0.89, 1.11];
      expect(today, `offer ${id}`).toBeGreaterThan(least);
      expect(today, `offer ${id}`).toBeLessThan(most);
    }
  }
});

it.each([
  ['more than stands there', 21, 1, 100],
  ['more than one can pay', 14, 1, 13.9],
  ['half an egg', 0.5, 1, 100],
  ['less than nothing', -3, 1, 100],
])('sells nobody %s', (_, amount, price, gold) => {
  const { mgrBag, mgrSuperMarket } = play.game;
  mgrSuperMarket.getShopItems();
  mgrBag.addItemAmount(GOLD, gold - held(GOLD), '');
  const before = [held(GOLD), held(EGG), mgrSuperMarket.getShopItemRestNum(EGG)];
  expect(checkOut(EGG, amount, price)).toBe(false);
  expect([held(GOLD), held(EGG), mgrSuperMarket.getShopItemRestNum(EGG)]).toEqual(before);
});

it('gives all goods of a pack, each with its share of the price and its own shelf life', () => {
  const { mgrBag, mgrSuperMarket } = play.game;
  mgrSuperMarket.getShopItems();
  const price = mgrSuperMarket.getShopItemPrice(GIFT_BAG);
  expect(checkOut(GIFT_BAG, 2, price)).toBe(true);
  expect(held(GOLD)).toBeCloseTo(100 - 2 * price);
  const { itemIds } = offers()[GIFT_BAG]!;
  const stacks = itemIds.map(([itemId]) => mgrBag.getItems(itemId)[0]!);
  expect(stacks.map(({ amount }) => amount)).toEqual([4, 2, 2, 4]);
  expect(stacks.reduce((sum, { amount, param }) => sum + amount * param!.price!, 0)).toBeCloseTo(2 * price);
  expect(new Set(stacks.map(({ param }) => param!.quatilyGuaranteeDuration)).size).toBeGreaterThan(2);
});

it('sells what one may have only so often not more often, whatever stands there', () => {
  const { mgrSuperMarket } = play.game;
  mgrSuperMarket.getShopItems();
  offers()[SCALLION]!.foreverLimit = 2;
  expect(checkOut(SCALLION, 3, 1)).toBe(false);
  expect([checkOut(SCALLION, 1, 1), checkOut(SCALLION, 1, 1), checkOut(SCALLION, 1, 1)]).toEqual([true, true, false]);
});
