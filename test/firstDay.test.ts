import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { answerCall, readStory } from './readStory';

/** Plays the opening scene of the sister's life: she hears her aunt sell 小满, her little brother, and objects. */
async function seeHerLeave(play: Play): Promise<void> {
  const tapOn = async () => {
    for (let taps = 0; taps < 60 && !play.shows('buttonConfuse') && play.dialogs().includes('v2GameStartShowDialog'); taps++) {
      await play.tap({ x: 512, y: 300 });
      await play.live({ seconds: 0.3 });
    }
  };
  await play.appears('v2GameStartShowDialog', 30);
  await play.until('the first line', () => play.texts().includes('喂？对，十岁。会喂鸡。'), 10);
  await play.live({ seconds: 20 });
  expect(play.texts(), 'it stays until it has been read').toContain('喂？对，十岁。会喂鸡。');
  await tapOn();
  await play.tap('buttonConfuse');
  expect(play.texts()).toContain('婶婶！小满不是鸡！');
  await tapOn();
  await play.until('the end of it', () => !play.dialogs().includes('v2GameStartShowDialog'), 60);
}

it.each([
  { slot: 1, scene: 'vGameScene' },
  { slot: 2, scene: 'vGameScene2' },
] as const)('life $slot begins on the road and goes on in the town', async ({ slot, scene }) => {
  const play = await newGame();
  await play.tap(`vGameRoleSelectDialog/buttonNewGame${slot}`);
  if (slot === 2) await seeHerLeave(play);
  await readStory(play);
  await play.appears(scene, 60);
  // The player can't leave the van before the guide begins.
  const stop = { ...play.game.mgrGame.getRolePos() };
  await play.key('d', 2);
  expect(play.game.mgrGame.getRolePos()).toEqual(stop);
  await answerCall(play);
  const { mgrGameTimer, mgrGame, mgrBag } = play.game;
  expect(mgrBag.getItemAmount(2)).toBe(slot === 1 ? 50 : 90);
  expect([mgrGameTimer.getCurDayIndex(), Math.floor(mgrGameTimer.getHour())]).toEqual([1, slot === 1 ? 7 : 20]);
  // The town opens, and a guide explains walking.
  await play.appears('vGuideView');
  const { x } = mgrGame.getRolePos();
  await play.key('d', 1.5);
  expect(mgrGame.getRolePos().x).toBeGreaterThan(x + 50);
});
