import { expect, it } from 'vitest';
import { cropOf } from '#content/goods/crops';
import { newGame } from '@/headless';

const [CABBAGE, RADISH] = [cropOf('白菜').itemId, cropOf('萝卜').itemId];

it('the drum turns crops into seeds once, even if its dialog is closed meanwhile', async () => {
  const play = await newGame({ slot: 1, day: 118, hour: 10 });
  const { mgrBag } = play.game;
  const has = (itemId: number): number => mgrBag.getItemAmount(itemId);
  mgrBag.addItemAmount(CABBAGE, 7, '');
  mgrBag.addItemAmount(RADISH, 4, '');
  play.game.mgrDirector.openDialog('vCataclysm3SeedSynthesisDialog');
  await play.settle();
  const view = play.view('vCataclysm3SeedSynthesisDialog');
  view.doSynthesis();
  expect(play.tips.at(-1)).toBe('先放入作物吧！');
  view.onClickItem(CABBAGE);
  view.picker.value = 5;
  view.putItem();
  // The bag has only two more cabbages.
  view.putItem();
  view.putItem();
  expect([view.putItemInfos, has(CABBAGE)]).toEqual([[{ itemId: CABBAGE, amount: 7 }], 7]);
  await play.tap('buttonStart');
  view.putItem();
  view.doSynthesis();
  play.closeAll();
  await play.live({ seconds: 3 });
  expect({ cabbages: has(CABBAGE), radishes: has(RADISH), seeds: has(cropOf('白菜').seedId) }).toEqual({ cabbages: 0, radishes: 4, seeds: 3 });
});
