/*
 * Checks levels, prices and totals of privileges in a headless game, once through the window and
 * the hotel and once through `settlement` alone.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

/**
 * Values of `vipId`, and below them the highest level.
 */
const [SELLING, BUYING, SLEEPING] = [2, 3, 5];
const TOP = 5;

it('a video raises a privilege, which makes beds cheaper and is saved with the money that it spared', async () => {
  const play = await newGame({ slot: 1, day: 4, gold: 80 });
  const { mgrGameVip, mgrHotel } = play.game;
  await play.open('vGameVipDialog');
  await play.tap({ x: 854, y: 176 });
  await play.live({ seconds: 2 });
  expect([mgrGameVip.getVipLevel(SLEEPING), play.texts().includes('VIP1')]).toEqual([1, true]);
  // `levelUp` returns false at the top, which ends the loop.
  while (mgrGameVip.levelUp(SLEEPING)) {}
  // The bed costs 72 without the privilege: 20% less is 57.6, which leaves 22.4 of 80 and counts
  // 14.4 as saved.
  expect({ price: mgrHotel.getBookingPrice(4), booked: mgrHotel.book(4), gold: play.gold }).toEqual({ price: 57.6, booked: true, gold: 22.4 });

  // Loads the managers again, so the level and the total must come from the saved record.
  play.game.mgrGameRole.loadRoleManagers();
  expect([mgrGameVip.getVipLevel(SLEEPING), mgrGameVip.getTotalConverse()]).toEqual([TOP, expect.closeTo(14.4)]);
});

// Level 1 changes 100 by 2. A purse of 98 just covers the lower price, while with 97 the price is
// the same but nothing counts as saved.
it.each([
  { what: 'an income', effect: 'SALE_GOODS', value: 100, gold: 0, settled: 102, earned: 2, saved: 0 },
  { what: 'a price', effect: 'BUY_GOODS', value: 100, gold: 98, settled: 98, earned: 0, saved: 2 },
  { what: 'a price that the player cannot pay', effect: 'BUY_GOODS', value: 100, gold: 97, settled: 98, earned: 0, saved: 0 },
] as const)('counts only what privileges really save or earn on $what', async ({ effect, value, gold, settled, earned, saved }) => {
  const { mgrGameVip } = (await newGame({ slot: 1, gold })).game;
  for (const vipId of [SELLING, BUYING]) mgrGameVip.levelUp(vipId);
  expect({ settled: mgrGameVip.settlement(effect, value), earned: mgrGameVip.getTotalMakeMoney(), saved: mgrGameVip.getTotalConverse() }).toEqual({
    settled,
    earned,
    saved,
  });
});
