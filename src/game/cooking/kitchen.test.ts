/*
 * Plays the cooking dialog by taps and compares the bag, the clock and the fires afterwards.
 * `enter`, `light` and `cook` are the stages of one dish and have to run in that order, because
 * `cook` reads a track that `light` has started. The tests then vary the ending: success, a dead
 * fire, a kitchen closed early, nightfall, and a roaring fire.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const [FLOUR, EGG, SCALLION] = [1001, 1002, 1004];
const EGG_CAKE = 110002010;

let play: Play;
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const kitchen = () => play.view('vCookDialog');
const begin = mornings({ slot: 1, day: 3, hour: 9, gold: 30 });
// One egg cake takes 2 flour and 3 eggs, so this stock lasts for exactly two. The expected amounts
// below rest on that.
beforeEach(async () => {
  play = await begin();
  for (const [itemId, amount] of [
    [FLOUR, 4],
    [EGG, 6],
    [SCALLION, 4],
  ] as const)
    play.game.mgrBag.addItemAmount(itemId, amount, '');
});
const enter = async (): Promise<void> => {
  await play.open('vCookDialog');
  // The explanation does not have to appear, so both cases must lead to the same open kitchen.
  // Leaving it takes two taps.
  if (play.shows('vCookExplainDialog')) {
    await play.tap('vCookExplainDialog/buttonRight');
    await play.tap('vCookExplainDialog/buttonOk');
    await play.step(0.5);
  }
};
const light = async (): Promise<void> => {
  await play.tap('vICookMenuItem/鸡蛋饼');
  await play.tap('vCookDialog/buttonStartCook');
  await play.step(1);
};
/** Puts in every ingredient at the right moment. */
const cook = async (): Promise<void> => {
  const { track } = kitchen();
  // After the last ingredient there is no next zone and `getCurJudgeItemInfo` returns undefined.
  // Checking `isFull` first keeps the `!` below valid.
  while (!track.isFull) {
    await play.until('the fire is there', () => Math.abs(track.x - track.getCurJudgeItemInfo()!.posX) < 25, 20);
    await play.tap('vCookDialog/buttonPut');
    await play.step(1);
  }
};

it('a dish needs only taps: choose it, light the fire, put in three ingredients at the right moment', async () => {
  await enter();
  await light();
  await cook();
  await play.step(2.5);
  expect({ eggCake: held(EGG_CAKE), flour: held(FLOUR), egg: held(EGG) }).toEqual({ eggCake: 1, flour: 2, egg: 3 });
  await play.tap('收下');
  await play.step(1);
  // A second dish proves that the track starts afresh: three ingredients again, not the full track
  // left by the first.
  await light();
  expect(kitchen().track.itemIds).toHaveLength(3);
});

it('too many misses put the fire out, and all ingredients are kept', async () => {
  await enter();
  await light();
  const { track } = kitchen();
  // The fires end this loop, as misses and turns at the ends of the track both use them up. The
  // limit of 12 only stops a test in which no fire is ever lost.
  for (let i = 0; i < 12 && track.fireNum > 0; i++) {
    // More than 40 from the middle is well outside the zone, which ends at 30, so the tap surely
    // misses.
    await play.until('it is the wrong moment', () => Math.abs(track.x - (track.getCurJudgeItemInfo()?.posX ?? 0)) > 40, 5);
    await play.tap('vCookDialog/buttonPut');
  }
  await play.step(4);
  // Ingredients are taken when the dish is made, not when the fire is lit, so a failure leaves the
  // bag as it was.
  expect({ eggCake: held(EGG_CAKE), flour: held(FLOUR), egg: held(EGG) }).toEqual({ eggCake: 0, flour: 4, egg: 6 });
  await light();
  await cook();
  await play.step(2.5);
  expect(held(EGG_CAKE)).toBe(1);
});

it('a dish that is already being tossed is in the bag even if the kitchen is closed', async () => {
  await enter();
  await light();
  await cook();
  // Closes the kitchen right after the last ingredient, while the pan is still being tossed and
  // before anybody has accepted the dish.
  play.closeAll();
  await play.step(3);
  expect([held(EGG_CAKE), held(FLOUR)]).toEqual([1, 2]);
});

it('cooking past nine turns off the light, and the night begins only when the player has left the kitchen', async () => {
  const { mgrGameTimer, mgrDay } = play.game;
  await enter();
  // 20.9 hours is 20:54, so cooking needs to take only a little over six minutes to pass nine.
  mgrGameTimer.setDayAndTime(3, 20.9 * 3600);
  play.game.mgrHotel.setTodaySelectType(1);
  await light();
  await cook();
  await play.step(2.5);
  expect(mgrGameTimer.getHour()).toBeGreaterThan(21);
  await play.tap('收下');
  await play.appears('vPromptDialog', 3);
  // The light is still off while the prompt is open. It comes back only after the player has
  // confirmed and the kitchen is gone.
  expect(mgrDay.bInLight).toBe(false);
  await play.tap('好的');
  await play.step(1.5);
  expect([play.dialogs().includes('vCookDialog'), mgrDay.bInLight]).toEqual([false, true]);
});

it('the description of an ingredient closes at a tap, or by itself', async () => {
  await enter();
  const isTold = () => play.shows('vItemGeneralDesc');
  await play.tap('vICookMenuItem/nodeMaterial1');
  expect(isTold()).toBe(true);
  await play.tap('vItemGeneralDesc');
  expect(isTold()).toBe(false);
  await play.tap('vICookMenuItem/nodeMaterial1');
  // Two spans of two seconds bracket the timeout: the description is still there after the first
  // and gone after the second.
  await play.live({ seconds: 2 });
  expect(isTold()).toBe(true);
  await play.live({ seconds: 2 });
  expect(isTold()).toBe(false);
});

it('a video makes the fire roar, and a mastered dish can be cooked with one button', async () => {
  const { mgrICook } = play.game;
  await enter();
  await play.tap('vCookDialog/buttonAdFire');
  await play.live({ seconds: 2 });
  expect([mgrICook.getAdFireCount(), play.shows('vCookDialog/buttonAdFire')]).toEqual([3, false]);
  await light();
  await cook();
  await play.step(2.5);
  // The roaring fire gives two to four cakes at random, so the test checks bounds. The whole batch
  // uses up one fire, from 3 to 2.
  expect({ moreThanOne: held(EGG_CAKE) > 1, fewerThanFive: held(EGG_CAKE) < 5, fires: mgrICook.getAdFireCount() }).toEqual({
    moreThanOne: true,
    fewerThanFive: true,
    fires: 2,
  });
  expect(play.texts()).toContain(`火力全开，多出${held(EGG_CAKE) - 1}份！`);
  await play.tap('收下');
  await play.step(1.5);

  // Practice is capped at what the dish demands, so a generous 20 masters it without overshooting.
  mgrICook.addProficiency(EGG_CAKE, 20);
  await play.tap('vICookMenuItem/鸡蛋饼');
  const before = held(EGG_CAKE);
  await play.tap('vCookDialog/一键出锅');
  // The second dish uses the last 2 flour, and the roaring fire burns for the one-button way too:
  // 2 fires become 1.
  expect({ cooked: held(EGG_CAKE) > before, flour: held(FLOUR), fires: mgrICook.getAdFireCount() }).toEqual({ cooked: true, flour: 0, fires: 1 });
  await play.tap('收下');
  // Nothing is left for a third dish, so this tap must end in a tip instead of a dish.
  await play.tap('vCookDialog/一键出锅');
  expect(play.tips.at(-1)).toBe('制作材料不足，不能开始烹饪');
});
