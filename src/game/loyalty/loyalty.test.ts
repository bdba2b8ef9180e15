/*
 * Plays the loyalty shop through a headless game: points come from a daily visit, a sale or a
 * video, and go into offers. Most checks read the bag, where the points lie as an ordinary item.
 * Each test starts afresh from the same morning in slot 1, so balances do not carry over from one
 * test to the next.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { DAY_MS } from '@/zvframework/tools/time';
import { mornings } from '../../../test/sameMorning';

const POINTS = 112000001;
const TICKET = 105000001;
const HAMMER = 104003001;
const SUNGLASSES = 104002213;

let play: Play;
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const begin = mornings({ slot: 1, day: 7, hour: 9 });
beforeEach(async () => {
  play = await begin();
});

it('a daily visit brings points, and each turn of the shop sells three tickets for them', async () => {
  const { mgrBag, mgrLoyalty } = play.game;
  await play.open('vLoyaltyDialog');
  await play.tap('vLoyaltyLoginDialog/buttonOk');
  expect([held(POINTS), mgrLoyalty.isHaveLoginReward()]).toEqual([10, false]);
  mgrBag.addItemAmount(POINTS, 140, '', true);
  // Tickets are counted from what the player holds already, so the checks depend only on the
  // purchases. With 150 points and a price of 40, the balance goes 110, 70, 30.
  const tickets = held(TICKET);
  for (let i = 1; i <= 3; i++) {
    await play.tap('vLoyaltyDialog/免广告券');
    await play.tap('vLoyaltyConfirmDialog/buttonExchange');
    expect([held(TICKET) - tickets, held(POINTS)]).toEqual([i, 150 - 40 * i]);
    await play.tap('收下');
    await play.step(0.5);
  }
  // The 30 points left would not pay for a fourth ticket anyway. With 130 the price is covered, so
  // the refusal can only come from the limit of the turn.
  mgrBag.addItemAmount(POINTS, 100, '', true);
  expect([mgrLoyalty.exchange(1), held(POINTS)]).toEqual([false, 130]);

  // A turn lasts three real days, so this moves on by exactly one turn, wherever in a turn the
  // test began. The daily visit is open again, and so is the limit.
  play.machine.setDate(play.machine.now() + 3 * DAY_MS);
  expect({ hasLoginReward: mgrLoyalty.isHaveLoginReward(), exchanged: mgrLoyalty.exchange(1), points: held(POINTS) }).toEqual({
    hasLoginReward: true,
    exchanged: true,
    points: 90,
  });
  // A refused offer must leave the points as they were.
  expect([mgrLoyalty.exchange(3), held(POINTS)]).toEqual([false, 90]);
});

it('the shop buys back old items for points, but nothing that the player wears', async () => {
  const { mgrBag, mgrGame } = play.game;
  mgrBag.addItemAmount(HAMMER, 3, '', true);
  mgrBag.addItemAmount(SUNGLASSES, 1, '', true);
  // The only pair is on the player's head, so its name must be missing from the list of things to
  // sell.
  mgrGame.setHeadwearId(SUNGLASSES);
  await play.open('vLoyaltySellDialog');
  expect(play.texts()).not.toContain(play.table('item_template_db')[SUNGLASSES]!.name);
  await play.tap('vLoyaltySellDialog/锤子');
  await play.tap('一键出售');
  expect([held(HAMMER), held(POINTS)]).toEqual([0, 27]);
});

// The wheel knows nothing of loyalty: the points come from the manager's listener for finished
// videos, beside the wheel's own score.
it('every video brings points, whatever it was for', async () => {
  await play.open('vTurntableDialog');
  await play.tap('vTurntableDialog/buttonAd');
  await play.live({ seconds: 2 });
  expect([held(POINTS), play.game.mgrTurnTable.getTurntableScore()]).toEqual([10, 300]);
});

it.each([
  { slot: 1, bFounds: true },
  { slot: 2, bFounds: false },
] as const)('the shop sells the voucher for a help group in life $slot: $bFounds', async ({ slot, bFounds }) => {
  // Replaces the game from `beforeEach`, which is always in slot 1. The 200 points are enough in
  // slot 1, so in slot 2 the refusal is due to the life, not to the price.
  play = await newGame({ slot, day: 7, hour: 9 });
  const { mgrLoyalty, mgrBag } = play.game;
  const VOUCHER = 10000411;
  mgrBag.addItemAmount(POINTS, 200, '', true);
  const { id } = Object.values(play.table('loyalty_shop_db')).find(({ itemId }) => itemId === VOUCHER)!;
  expect([mgrLoyalty.exchange(id), held(VOUCHER) > 0]).toEqual([bFounds, bFounds]);
});
