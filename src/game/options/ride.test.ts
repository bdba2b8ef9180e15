/*
 * Checks when the subway sells a ride to the new district. A fresh morning begins with exactly the
 * fare in the purse, the opening guide is ended, and a `Townsman` walks to the entrance and asks.
 */
import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const FARE = 2;
let play: Play;
/**
 * Straight distance between the player and a place; below 30 counts as arrived.
 */
const far = (place: string): number => {
  const at = play.game.mgrGame.getRolePos();
  const to = play.game.mgrGame.getPathPointData(place)!;
  return Math.hypot(to.x - at.x, to.y - at.y);
};
const begin = mornings({ slot: 1, day: 2, hour: 9, gold: FARE });
beforeEach(async () => {
  play = await begin();
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
});
/**
 * Only the second test calls this, so in the first the district is still closed and the ride must
 * be missing from the list.
 */
const openDistrict = () => Object.assign(play.game.mgrMapBuild, { isOpenNewMap: () => true });

it('the subway offers no ride to a place without a way out', async () => {
  const player = new Townsman(onNoScreen(play));
  await player.walkTo('BuildingSubway2');
  await play.tap('地铁永兴口');
  await play.live({ seconds: 1 });
  expect(await play.texts()).not.toContain('坐到新区[2块]');
});

it("the subway sells a ride for the last coins, but not to a player who doesn't repay a loan", async () => {
  openDistrict();
  const { mgrBag, mgrHouseBuy } = play.game;
  const player = new Townsman(onNoScreen(play));
  mgrHouseBuy.isBreakPromise = () => true;
  await player.ask('BuildingSubway2', '坐到新区[2块]');
  expect([mgrBag.getItemAmount(2), play.tips.at(-1)]).toEqual([FARE, '当前正处于失信状态，无法乘坐地铁！']);
  // The refusal has left the fare untouched, so the same player can now spend it, down to 0.
  mgrHouseBuy.isBreakPromise = () => false;
  await player.ask('BuildingSubway2', '坐到新区[2块]');
  await play.live({ seconds: 4 });
  expect([mgrBag.getItemAmount(2), far('BuildingSubway') < 30]).toEqual([0, true]);
});
