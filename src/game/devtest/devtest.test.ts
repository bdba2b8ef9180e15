/*
 * Walks through the testers' tools as a player would, by taps on the visible texts, from the debug
 * dialog to the tools, on to the sounds and back. The steps build on each other, since each tap
 * needs the scene that the one before opened.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { SOUND } from '@/zvframework/sounds';

it("the testers' page leads to the tools and their scenes", async () => {
  const play = await newGame({ slot: 1 });
  const { mgrDirector, mgrItems, mgrSound } = play.game;
  // The scene's class name tells where the player is.
  const here = () => mgrDirector.getCurScene()?.constructor.name;
  await play.open('vDebugInfoDialog');
  await play.tap('vDebugInfoDialog/开发工具');
  await play.until('the tools', () => here() === 'vDevTestScene' && play.shows('vDevTestScene/声音'), 20);

  await play.tap('vDevTestScene/转盘碎片');
  await play.tap('获得滑板碎片2');
  expect(mgrItems.getItemAmount(118)).toBe(1);
  await play.tap('vDevTestScene/残局耗时');
  await play.until('every ending has been thought about', () => play.tips.some((tip) => tip.startsWith('所有残局用时')), 20);

  await play.live({ seconds: 2 });
  await play.tap('vDevTestScene/声音');
  await play.until('the sounds', () => here() === 'TestSound', 20);
  await play.live({ seconds: 2 });
  // Nothing is chosen yet, so this first press must only bring up a hint. The same press after a
  // choice plays the sound.
  await play.tap('播放');
  expect(play.tips).toContain('请先选择一个声音');
  await play.tap('101[2]-按钮');
  await play.tap('播放');
  expect(mgrSound.isSoundPlaying(SOUND.button)).toBe(true);
  await play.tap('返回');
  await play.until('the tools again', () => here() === 'vDevTestScene', 20);
});
