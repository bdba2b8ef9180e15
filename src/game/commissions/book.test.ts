import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const BOOK = 9530;
const BUN = 104_001_002;
const YUAN = 16;
const [KNOWN, TOLD] = [706_004_003, 706_005_003];
const LAST_STEP = 206_003_031;

it('a story of the book opens when its favour is done, and its reward can be taken once', async () => {
  const play = await newGame({ slot: 1, day: 5 });
  const { mgrTrust, mgrTask, mgrPlot, mgrBag, mgrCharacterStory } = play.game;
  mgrBag.addItemAmount(BOOK, 1, '');
  await play.open('vCharacterBookDialog');
  expect([play.shows('buttonLeft'), play.shows('buttonRight')]).toEqual([false, true]);
  await play.tap('vCharacterBookDialog/buttonRight');
  expect(play.texts()).toEqual(expect.arrayContaining(['第3页', '第4页', '苗姐']));
  await play.tap('vCharacterBookDialog/buttonLeft');
  await play.tap('vCharacterBookDialog/袁嫂');
  await play.tap('vCharacterBookDialog/正好三个');
  expect([play.tips.at(-1), play.texts().includes('四点钟的街')]).toEqual(['完成系列任务 袁嫂：卖相不好 即可开始当前传记', true]);
  expect([KNOWN, TOLD].map(mgrCharacterStory.isCharacterStoryClick)).toEqual([true, false]);
  mgrCharacterStory.tryObtainReward(TOLD);
  expect(play.tips.at(-1)).toBe('完成对应任务即可领取风云录奖励');
  await play.closeAll();

  mgrTrust.debugDoAcceptTrust(706_003_003);
  for (const step of [LAST_STEP - 1, LAST_STEP]) {
    mgrTask.finishBaseTask(step + 400_000_000);
    mgrPlot.obtainTaskReward(step);
  }
  await play.appears('vCharacterStoryRewardDialog');
  await play.tap('vGotItemDialog/buttonSure');
  const buns = mgrBag.getItemAmount(BUN);
  await play.tap('vCharacterStoryRewardDialog/buttonReward');
  expect(mgrBag.getItemAmount(BUN) - buns).toBe(6);
  await play.tap('vGotItemDialog/buttonSure');
  await play.tap('vCharacterStoryRewardDialog/buttonOk');

  // An open story stays open when its favour is reset.
  mgrPlot.resetTask(LAST_STEP - 1);
  mgrCharacterStory.tryObtainReward(TOLD);
  expect([mgrBag.getItemAmount(BUN) - buns, play.tips.at(-1)]).toEqual([6, '当前奖励已领取，请勿重复点击']);
  expect(mgrTrust.getTrustNpcFeel(YUAN)).toBe(10);
});
