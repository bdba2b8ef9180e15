import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const [FLOUR, EGG, SCALLION] = [1001, 1002, 1004];
const EGG_CAKE = 110002010;

let play: Play;
const begin = mornings({ slot: 1, day: 3, hour: 9, gold: 30 });
beforeEach(async () => {
  play = await begin();
});
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const shop = (times: number): void => {
  for (const [itemId, amount] of [
    [FLOUR, 2],
    [EGG, 3],
    [SCALLION, 2],
  ] as const)
    play.game.mgrBag.addItemAmount(itemId, amount * times, '');
};

it('cooking takes the ingredients and twenty minutes, and takes nothing if an ingredient is missing', () => {
  const { mgrICook, mgrGameTimer, mgrBag } = play.game;
  shop(1);
  const hour = mgrGameTimer.getHour();
  expect(mgrICook.makeFood(EGG_CAKE)).toBe(true);
  expect({ flour: held(FLOUR), egg: held(EGG), scallion: held(SCALLION), eggCake: held(EGG_CAKE) }).toEqual({
    flour: 0,
    egg: 0,
    scallion: 0,
    eggCake: 1,
  });
  expect(mgrGameTimer.getHour() - hour).toBeCloseTo(1 / 3);
  expect(mgrBag.getItems(EGG_CAKE)[0]!.param).toMatchObject({ dateOfManufacture: 3, quatilyGuaranteeDuration: 2 });

  mgrBag.addItemAmount(EGG, 2, '');
  expect({ cooked: mgrICook.makeFood(EGG_CAKE), egg: held(EGG), eggCake: held(EGG_CAKE) }).toEqual({ cooked: false, egg: 2, eggCake: 1 });
});

it('the roaring fire makes two to four dishes at once', () => {
  const { mgrICook } = play.game;
  shop(4);
  mgrICook.addAdFireCount();
  expect(play.tips.at(-1)).toBe('已获得3次火力全开效果!');
  const batches = Array.from({ length: 4 }, () => {
    const before = held(EGG_CAKE);
    mgrICook.makeFood(EGG_CAKE);
    return held(EGG_CAKE) - before;
  });
  expect(batches.slice(0, 3).every((batch) => batch >= 2 && batch <= 4)).toBe(true);
  expect([batches[3], mgrICook.getAdFireCount()]).toEqual([1, 0]);
});

it('practice unlocks new dishes, and counts only up to a limit for each dish', () => {
  const { mgrICook } = play.game;
  const known = mgrICook.getFoodIds().length;
  mgrICook.addProficiency(EGG_CAKE, 100);
  expect([mgrICook.getProficiency(EGG_CAKE), mgrICook.isProficiencyFull(EGG_CAKE)]).toEqual([20, true]);
  expect(mgrICook.getFoodIds().length).toBeGreaterThan(known);
  mgrICook.loadRecord();
  expect(mgrICook.getTotalProficiency()).toBe(20);
});

it('the player sells all dishes of a kind at the raised price, and exchanges vegetables for flour', async () => {
  const { mgrBag, mgrBuff, mgrICook } = play.game;
  const CABBAGE = 111002001;
  /** Id of the buff that raises all selling prices by 2 %. */
  const MERCHANT = 704002203;
  mgrBag.addItemAmount(EGG_CAKE, 5, '');
  mgrBuff.addBuff(MERCHANT);
  await play.open('vCookSellDialog');
  await play.tap('vCookSellDialog/鸡蛋饼');
  await play.tap('一键出售');
  expect(held(EGG_CAKE)).toBe(0);
  expect(play.gold).toBe(30 + Math.round(5 * 13 * 1.02));
  expect(mgrICook.getFoodIds(true)).toEqual([]);
  play.closeAll();

  mgrBag.addItemAmount(CABBAGE, 2, '');
  await play.open('vFoodChangeDialog');
  await play.tap('vFoodChangeDialog/白菜');
  await play.tap('一键出售');
  expect({ cabbage: held(CABBAGE), flour: held(FLOUR), tip: play.tips.at(-1) }).toEqual({ cabbage: 0, flour: 6, tip: '售出白菜x2，获得面粉x6' });
});
